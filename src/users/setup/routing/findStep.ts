import { EVENT_TYPES, listen } from '../../../base/bus';
import { CL, EE, provide, WS } from '../../../base/services';
import { answerOf } from '../../../net';
import { Realm, type Row } from '../../../store';
import { getLabel } from '../../../store/labels';
import { currentUser } from '../../../store/selected';
import { closeDialog, showQuestion } from '../../../ui/dialogs';
import { Users } from '../../account';
import { setupNeeds } from '../needs';
import { fetchSettings } from './api';
import { adoptPlaceholders } from './placeholders';
import { nextStep, type Step } from './rules';

/** Changes that follow each other closely lead to one decision. */
const SETTLE_MS = 200;
/** How long the user waits for the vehicles before we say something. */
const PATIENCE_MS = 30_000;
const TROUBLE = 'LoadVehicle';

/** Carries a text for the user. */
class Refused extends Error {}

/** The account's settings may be missing from what came at sign-in. */
async function completeSettings(user: Row<'User'>): Promise<void> {
  if (Realm.objectForPrimaryKey('UserSettings', user.idx)) return;
  const answer = await answerOf(fetchSettings(), 'UNABLE_TO_CONNECT');
  if (!answer.ok) throw new Refused(answer.text);
  if (!answer.data || Number(answer.data.uid) !== user.idx)
    throw new Error('These settings are another user’s');
  Users.instance.saveUserSettings(answer.data);
}

/**
 * Works out the user's next step as soon as the vehicles are known, and again whenever they change.
 * Returns what ends it.
 */
export function findStep(
  areVehiclesKnown: boolean,
  onStep: (step: Step) => void,
  chosen?: number,
): () => void {
  let soon: ReturnType<typeof setTimeout>;
  let patience: ReturnType<typeof setTimeout>;
  let latest = {};

  const decide = async (user: Row<'User'>): Promise<Step> => {
    await completeSettings(user);
    const step = nextStep(user, chosen);
    if ('vehicle' in step && step.vehicle.idx !== user.selVeh) {
      Realm.write(() => {
        user.selVeh = step.vehicle.idx;
      });
    }
    if (step.to === 'resume installation') await setupNeeds.get('loadInstallation')?.(step.vehicle);
    return step;
  };

  const run = async () => {
    adoptPlaceholders();
    const user = currentUser();
    if (!user?.isCurr) return;
    const attempt = {};
    latest = attempt;
    try {
      const step = await decide(user);
      if (attempt === latest) onStep(step);
    } catch (error) {
      if (attempt !== latest) return;
      CL.logException('The next step after sign-in', error);
      tell(error instanceof Refused ? error.message : getLabel('SOMETHING_WRONG'), plan);
    }
  };
  const plan = () => {
    provide({ newLogin: false });
    clearTimeout(soon);
    clearTimeout(patience);
    closeDialog(TROUBLE);
    soon = setTimeout(run, SETTLE_MS);
  };
  const wait = () => {
    clearTimeout(patience);
    patience = setTimeout(() => tell(getLabel('VEHICLES_ARE_LATE'), askAgain), PATIENCE_MS);
  };
  const askAgain = () => {
    WS.sendJson('fetchData');
    wait();
  };
  /** Whoever thinks better of it is back on a page that still waits. */
  const logOut = () => {
    EE.emitEvent(EVENT_TYPES.LOGOUT);
    wait();
  };
  /** There is no other way on, so nothing else closes the dialog. */
  const tell = (text: string, tryAgain: () => void) =>
    showQuestion({
      mkey: TROUBLE,
      title: getLabel('NOTE_LABEL'),
      text,
      dismissable: false,
      backPressNoDismiss: true,
      no: getLabel('LOGOUT_BUTTON'),
      onNo: logOut,
      yes: getLabel('TRY_AGAIN'),
      onYes: tryAgain,
    });

  const stopListening = listen({ REFRESH_BIKES: plan, STATIC_DATA_FETCHED: plan });
  if (areVehiclesKnown) plan();
  else wait();
  return () => {
    stopListening();
    clearTimeout(soon);
    clearTimeout(patience);
    latest = {};
    closeDialog(TROUBLE);
  };
}
