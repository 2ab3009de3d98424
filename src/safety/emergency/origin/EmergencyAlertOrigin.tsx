import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { CL } from '../../../base/services';
import { showToast } from '../../../host';
import { failureText } from '../../../net';
import { getLabel } from '../../../store';
import { useNavigation, useParams } from '../../../ui/navigation';
import { useTheme } from '../../../ui/theme';
import { isRefused, refuseResponder } from '../api';
import { EmergencyPage } from '../EmergencyPage';
import { FootButton } from '../FootButton';
import { type Helper, nameOf, pointAt } from '../people';
import { type OwnCall, ownCall } from '../progress';
import { useAwayLog } from '../useAwayLog';
import { useReports } from '../useReports';
import { Helpers } from './Helpers';
import { OwnAlert } from './OwnAlert';
import { askForRating } from './rating';
import { LOOKS } from './road';
import { SearchProgress } from './SearchProgress';

const HELPER = 'responder_';

/** Whoever returns to a call that was left never begins another one by that. */
const returnedTo = (): OwnCall => ownCall() ?? { isVictim: true, ts: Date.now(), isUnsure: true };

/** The user's own call for help: whether it has gone out, who is coming, and how it ends. */
export function EmergencyAlertOrigin() {
  const { theme } = useTheme();
  const { goBack } = useNavigation();
  const { skipInit = false } = useParams<'EmergencyAlertOrigin'>();
  const [alert] = useState(() => new OwnAlert(skipInit ? returnedTo() : undefined));
  const view = useSyncExternalStore(alert.view.subscribe, alert.view.get);
  const [refused, setRefused] = useState<string>();
  const { stage, helpers, isEnding } = view;
  const events = CL.analyticsEvents.button_click;
  useEffect(() => alert.start(), [alert]);
  useAwayLog('inactive_event_origin');
  const here = useReports({
    watcher: 'victim',
    skipsFirst: !skipInit,
    onPlace: (place) => alert.onPlace(place),
    // A call with a known place waits for its connection, not for the next place.
    onLost: () => {
      if (!alert.isGoingOut) goBack();
    },
  });

  const people = useMemo(
    () => [
      ...(here ? [pointAt('self', here)] : []),
      ...helpers.flatMap(({ cmob, coord }) => (coord ? [pointAt(HELPER + cmob, coord)] : [])),
    ],
    [here, helpers],
  );
  const titleOf = (key: string) => {
    const helper = helpers.find(({ cmob }) => HELPER + cmob === key);
    return helper ? nameOf(helper) : getLabel('YOU_ARE_HERE');
  };

  const refuse = async ({ uid }: Helper) => {
    CL.logCustom(events.refuse_responder_origin);
    const outcome = await refuseResponder(uid);
    if (isRefused(outcome)) setRefused(failureText(outcome));
    else if (!outcome.ok) showToast(failureText(outcome), true);
  };
  const leave = () => {
    CL.logCustom(events.back_event_origin);
    goBack();
  };
  const end = async () => {
    const isHelped = stage === 'helped';
    CL.logCustom(isHelped ? events.close_emergency_origin : events.cancel_emergency_origin);
    if (!(await alert.end())) return;
    askForRating();
    goBack();
  };

  const { status, button } = LOOKS[stage];
  const statusText = () => {
    if (isEnding) return getLabel(stage === 'helped' ? 'EMER_END' : 'EMR_ALT_CAN');
    if (view.hasNotEnded) return getLabel('EMER_NOT_ENDED');
    return refused ?? view.refusal ?? status.map((key) => getLabel(key)).join(' ');
  };
  const isOpen = button !== 'CLOSE';
  return (
    <EmergencyPage
      title={getLabel(view.header)}
      isGood={stage === 'helped'}
      onBack={leave}
      status={statusText()}
      people={people}
      nameOf={titleOf}
      buttons={
        <FootButton
          title={getLabel(button)}
          color={isOpen ? theme.Success : undefined}
          disabled={isEnding}
          onPress={isOpen ? end : leave}
        />
      }
    >
      {stage === 'helped' && <Helpers helpers={helpers} onRefuse={refuse} />}
      {isOpen && stage !== 'helped' && <SearchProgress since={view.since} />}
    </EmergencyPage>
  );
}
