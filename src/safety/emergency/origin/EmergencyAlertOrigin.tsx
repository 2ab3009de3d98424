import { useEffect, useMemo, useState } from 'react';
import { CL } from '../../../base/services';
import { didWork, failureText } from '../../../net';
import { getLabel } from '../../../store';
import { useNavigation, useParams } from '../../../ui/navigation';
import { useTheme } from '../../../ui/theme';
import { isRefused, refuseResponder } from '../api';
import { Emergency } from '../Emergency';
import { EmergencyPage } from '../EmergencyPage';
import { FootButton } from '../FootButton';
import { type Helper, nameOf, pointAt } from '../people';
import type { Call } from '../rules';
import { useAwayLog } from '../useAwayLog';
import { useReports } from '../useReports';
import { useScreenOn } from '../useScreenOn';
import { useSituation } from '../useSituation';
import { Helpers } from './Helpers';
import { LOOKS, stageOf } from './look';
import { askForRating } from './rating';
import { SearchProgress } from './SearchProgress';

const HELPER = 'responder_';

const NOBODY: readonly Helper[] = [];

/** The user's own call. It begins as its page opens, unless the user returns to it. */
function useCall(): Call {
  const { skipInit = false } = useParams<'EmergencyAlertOrigin'>();
  const [isNew] = useState(!skipInit);
  const [hasBegun, setBegun] = useState(false);
  useEffect(() => {
    setBegun(true);
    const close = Emergency.instance.open();
    if (isNew) Emergency.instance.call();
    else Emergency.instance.resume();
    return close;
  }, [isNew]);
  const situation = useSituation();
  if (situation?.kind === 'call') return situation;
  // Whoever has turned to somebody else's call since returns to the end of the own one.
  return { kind: 'call', ts: 0, ...(hasBegun ? { end: 'over' } : { isOut: false }) };
}

/** The user's own call for help: whether it has gone out, who is coming, and how it ends. */
export function EmergencyAlertOrigin() {
  const { theme } = useTheme();
  const { goBack } = useNavigation();
  const { skipInit = false } = useParams<'EmergencyAlertOrigin'>();
  const call = useCall();
  const { helpers = NOBODY, place, end } = call;
  const [refused, setRefused] = useState<string>();
  /** Whoever the user has refused stays in the list until the servers send another one. */
  const [unwanted, setUnwanted] = useState<readonly Helper[]>([]);
  const events = CL.analyticsEvents.button_click;
  useAwayLog('inactive_event_origin');
  useScreenOn(!call.isOut && !end);
  const here = useReports({
    watcher: 'victim',
    skipsFirst: !skipInit,
    onPlace: (place) => Emergency.instance.onPlace(place),
    // A call with a known place waits for its connection, not for the next place.
    onLost: () => {
      if (!place || end) goBack();
    },
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it ends once
  useEffect(() => {
    if (end !== 'ended') return;
    askForRating();
    goBack();
  }, [end]);

  const people = useMemo(
    () => [
      ...(here ? [pointAt('self', getLabel('YOU_ARE_HERE'), here)] : []),
      ...helpers.flatMap((helper) =>
        helper.coord ? [pointAt(HELPER + helper.cmob, nameOf(helper), helper.coord)] : [],
      ),
    ],
    [here, helpers],
  );

  const refuse = async (helper: Helper) => {
    CL.logCustom(events.refuse_responder_origin);
    setUnwanted([...unwanted, helper]);
    const outcome = await refuseResponder(helper.uid);
    if (outcome.ok) return;
    setUnwanted((all) => all.filter((one) => one !== helper));
    if (isRefused(outcome)) setRefused(failureText(outcome));
    else didWork(outcome);
  };
  const leave = () => {
    CL.logCustom(events.back_event_origin);
    goBack();
  };
  const stage = stageOf(call);
  const { header, status, button } = LOOKS[stage];
  const isHelped = stage === 'helped';
  const isOpen = button !== 'CLOSE';
  const isEnding = isOpen && call.wish === 'end';
  const stop = () => {
    CL.logCustom(isHelped ? events.close_emergency_origin : events.cancel_emergency_origin);
    Emergency.instance.stop();
  };
  const statusText = () => {
    if (isEnding) return getLabel(isHelped ? 'EMER_END' : 'EMR_ALT_CAN');
    const words = stage === 'refused' ? call.refusal : isOpen ? refused : undefined;
    if (!words && isHelped && call.areHelpersUnsure) return getLabel('EMER_ASK_HELPERS');
    return words ?? status.map((key) => getLabel(key)).join(' ');
  };
  return (
    <EmergencyPage
      title={getLabel(header ?? (call.wasAlone ? 'EMER_ALERT_NO_RES' : 'EMR_ALERT_PRGS'))}
      isGood={isHelped && !call.areHelpersUnsure}
      onBack={leave}
      status={statusText()}
      people={people}
      buttons={
        <FootButton
          title={getLabel(button)}
          color={isOpen ? theme.Success : undefined}
          disabled={isEnding}
          onPress={isOpen ? stop : leave}
        />
      }
    >
      {isHelped && <Helpers helpers={helpers} unwanted={unwanted} onRefuse={refuse} />}
      {isOpen && !isHelped && <SearchProgress since={call.since} />}
    </EmergencyPage>
  );
}
