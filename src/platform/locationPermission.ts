import { isPrecise, type LocationState, NativeBL, platform } from '../host';
import { LM_STATUS } from '../store/constants';
import { getLabel } from '../store/labels';
import { askTogether, isHeld } from './askPermission';
import { confirm, explainRefusal, notice, openPermissionSettings } from './permissionDialogs';

interface LocationNeed {
  /** False: the answer comes without a question or a notice. */
  showAlerts?: boolean;
  /** A phone that is still looking for its position will do. */
  isPatient?: boolean;
  /** Also while the application is closed. */
  background?: boolean;
  /** What the background is needed for, as the user is told. */
  feature?: string;
}

const FINE = 'android.permission.ACCESS_FINE_LOCATION';
const COARSE = 'android.permission.ACCESS_COARSE_LOCATION';
const BACKGROUND = 'android.permission.ACCESS_BACKGROUND_LOCATION';

/** The first version of Android that grants location in the background apart, in its settings. */
const BACKGROUND_APART = 30;

const stateFrom = (ask: (answer: (state: LocationState) => void) => void) =>
  new Promise<LocationState>(ask);
const currentState = () => stateFrom((answer) => NativeBL.getLMStatus(answer));

export const checkLocationStatus = async () => (await currentState()) === LM_STATUS.STARTED;

/**
 * Whether the phone can be asked for its place unbidden. One that may tell it, and has its location off,
 * does so once that is on; iPhones ask their user by themselves.
 */
export const mayWatchPhone = async () =>
  !platform.isAndroid || (await currentState()) !== LM_STATUS.PERM_DENIED;

/** A phone on the move may lose its position again and again. */
const STATE_NOTICE = 'locationState';

/** Says why there is no position. Takes all that arrives in place of one, and says nothing else. */
export function showLMAlert(state: unknown): void {
  if (state === LM_STATUS.PERM_DENIED) {
    const settings = { title: getLabel('GOTO_SETTINGS'), onPress: openPermissionSettings };
    const buttons = [
      { title: getLabel('OK_BUTTON'), positive: true },
      ...(platform.isAndroid ? [settings] : []),
    ];
    notice(getLabel('LOC_PERM_DENIED_T'), getLabel('LOC_PERM_DENIED'), buttons, STATE_NOTICE);
  } else if (state === LM_STATUS.SERVICE_DISBALED) {
    const text = platform.isAndroid ? 'LOCATION_DISABLED' : 'LOCATION_DISABLED_IOS';
    notice(getLabel('LOCATION_DISABLED_T'), getLabel(text), undefined, STATE_NOTICE);
  } else if (state === LM_STATUS.UNAVAILABLE) {
    const text = getLabel('LOC_SERVICES_UNAVAILABLE');
    notice(getLabel('NOTE_LABEL'), text, undefined, STATE_NOTICE);
  }
}

async function askWhileInUse(showAlerts: boolean): Promise<boolean> {
  const [answer] = await askTogether(FINE, COARSE);
  if (answer === 'granted') return true;
  if (showAlerts) explainRefusal(answer, 'LOC_PERM_DENIED', 'LOC_PERM_NEVER_ASK_AGAIN');
  return false;
}

/** Asks for Android's permission; whether location is switched on is another matter. */
export async function androidAskLocPermission({
  showAlerts = true,
  background = false,
  feature = getLabel('RECORDING_AND_SHARING'),
}: LocationNeed = {}): Promise<boolean> {
  if (!background) return askWhileInUse(showAlerts);
  const isApart = platform.version >= BACKGROUND_APART;
  // It may be allowed all the time, and only roughly: such a way would be off by kilometres.
  if (await isHeld(isApart ? BACKGROUND : FINE))
    return (await isHeld(FINE)) || askWhileInUse(showAlerts);
  const agreed = await confirm(
    getLabel('BACKGROUND_LOCATION_T'),
    getLabel('BACKGROUND_LOCATION', feature),
    getLabel('DENY'),
    getLabel('ALLOW'),
  );
  if (!agreed) return false;
  if (!isApart) return askWhileInUse(showAlerts);
  openPermissionSettings();
  return false;
}

/** Whether location can be used, after asking for what is missing. */
export async function checkLocationServicePerm(need: LocationNeed = {}): Promise<boolean> {
  const { showAlerts = true, isPatient = false, background = false } = need;
  let state = await currentState();
  if (background || state === LM_STATUS.PERM_DENIED) {
    if (!showAlerts) return false;
    if (platform.isAndroid && !(await androidAskLocPermission(need))) return false;
    state = await stateFrom((answer) =>
      platform.isAndroid ? NativeBL.enableLocation(answer) : NativeBL.askLocationPermission(answer),
    );
  }
  // From roughly where the phone is, a way would be off by kilometres.
  if (background && !platform.isAndroid && state === LM_STATUS.STARTED && !(await isPrecise())) {
    explainRefusal('never_ask_again', 'LOC_IMPRECISE', 'LOC_IMPRECISE');
    return false;
  }
  if (isPatient && state === LM_STATUS.UNAVAILABLE) return true;
  if (showAlerts) showLMAlert(state);
  return state === LM_STATUS.STARTED;
}
