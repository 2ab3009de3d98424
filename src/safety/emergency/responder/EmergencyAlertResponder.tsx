import { useEffect, useMemo } from 'react';
import { CL } from '../../../base/services';
import { openDialer } from '../../../platform';
import { getLabel } from '../../../store';
import { Button } from '../../../ui/kit';
import { useNavigation, useParams } from '../../../ui/navigation';
import { Emergency } from '../Emergency';
import { EmergencyPage } from '../EmergencyPage';
import { FootButton, ROOMY } from '../FootButton';
import { Person } from '../Person';
import { pointAt, type Victim, victimIn } from '../people';
import { type Request as Going, isDone } from '../rules';
import { useAwayLog } from '../useAwayLog';
import { useReports } from '../useReports';
import { useSituation } from '../useSituation';

interface RequestProps {
  asking: Victim;
  wasAccepted: boolean;
}

/** How things stand with this victim; nothing before the phone may tell where it is. */
function useRequest({ uid }: Victim): Going | undefined {
  const situation = useSituation();
  return situation?.kind === 'request' && situation.victim.uid === uid ? situation : undefined;
}

function Request({ asking, wasAccepted }: RequestProps) {
  const { goBack } = useNavigation();
  const request = useRequest(asking);
  const { victim = asking, isExpected, isAnswering, words } = request ?? {};
  const isAccepted = isExpected ? isExpected === 'yes' : wasAccepted;
  const isOver = isDone(request);
  const events = CL.analyticsEvents.button_click;
  useEffect(() => Emergency.instance.open(), []);
  useAwayLog('inactive_event_responder');
  const here = useReports({
    watcher: 'helper',
    onReady: () => Emergency.instance.ask(asking, wasAccepted),
    onLost: goBack,
  });
  const people = useMemo(
    () => [
      ...(here ? [pointAt('self', getLabel('YOU_ARE_HERE'), here)] : []),
      ...(victim.coord ? [pointAt('victim', victim.nm, victim.coord)] : []),
    ],
    [here, victim],
  );

  const call = () => {
    CL.logCustom(events.call_victim_responder);
    openDialer(victim.cmob);
  };
  const accept = () => {
    CL.logCustom(events.accept_emergency_responder);
    void Emergency.instance.accept(victim);
  };
  const decline = () => {
    Emergency.instance.decline(victim);
    CL.logCustom(isAccepted ? events.abort_emergency_responder : events.reject_emergency_responder);
    goBack();
  };
  const first = isAccepted ? (
    <Button title={`${getLabel('CALL')} ${victim.nm}`} style={ROOMY} onPress={call} />
  ) : (
    <Button
      title={getLabel('EMER_YES_HELP')}
      style={ROOMY}
      disable={!request || isAnswering}
      onPress={accept}
    />
  );
  return (
    <EmergencyPage
      title={getLabel('TARVO_EMER_ALERT')}
      onBack={() => {
        CL.logCustom(events.back_event_responder);
        goBack();
      }}
      status={words ?? (isOver ? getLabel('EMR_ALERT_CANCEL') : undefined)}
      people={people}
      buttons={
        isOver ? (
          <FootButton title={getLabel('CLOSE')} onPress={goBack} />
        ) : (
          <>
            {first}
            <FootButton title={getLabel('EMER_ALT_CANT_HELP')} onPress={decline} />
          </>
        )
      }
    >
      <Person name={victim.nm} note={getLabel('EMER_ALERT_REQUEST')} />
    </EmergencyPage>
  );
}

/** Leaves at once: nobody asks for help. */
function Nobody() {
  const { goBack } = useNavigation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(goBack, []);
  return null;
}

/** Somebody near needs help, and the user is asked to come. */
export function EmergencyAlertResponder() {
  const { victim, isRequestAccepted = false } = useParams<'EmergencyAlertResponder'>();
  const asking = victimIn(victim);
  // The next request comes to the same page.
  return asking ? (
    <Request key={asking.uid} asking={asking} wasAccepted={isRequestAccepted} />
  ) : (
    <Nobody />
  );
}
