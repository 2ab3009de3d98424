import { useEffect, useRef, useState } from 'react';
import { useEvents } from '../../../base/bus';
import { failureText } from '../../../net';
import { getLabel } from '../../../store';
import * as api from '../api';
import { type Victim, victimIn } from '../people';
import { emergencyInProgress, forgetRequest, keepRequest } from '../progress';

/** Somebody asks for help: whether the user comes, and whether that is still wanted. */
export function useRequest(asking: Victim, wasAccepted: boolean) {
  const [victim, setVictim] = useState(asking);
  const [isAccepted, setAccepted] = useState(wasAccepted);
  const [isOver, setOver] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const [text, setText] = useState<string>();
  const { uid } = asking;
  const isLeft = useRef(false);
  /** What late answers have to know: the request is over, or the user does not come. */
  const isKnownOver = useRef(false);
  const hasDeclined = useRef(false);
  /** The victim may count on the user: an acceptance has gone out, and no refusal has come. */
  const isExpected = useRef(wasAccepted);

  const finish = (reason: string) => {
    isKnownOver.current = true;
    if (isLeft.current) forgetRequest(uid);
    setOver(true);
    setText(reason);
  };
  useEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
      if (isKnownOver.current) forgetRequest(uid);
    };
  }, [uid]);

  const check = async () => {
    const outcome = await api.isEmergencyActive(uid);
    if (isLeft.current || isKnownOver.current) return;
    if (outcome.ok && !outcome.data) {
      forgetRequest(uid);
      finish(getLabel('EMR_ALERT_CANCEL'));
    } else if (api.isRefused(outcome)) setText(failureText(outcome));
  };
  const begin = () => {
    if (!wasAccepted) keepRequest({ victim: asking });
    else if (!emergencyInProgress()) keepRequest({ victim: asking, isRequestAccepted: true });
    void check();
  };

  useEvents({
    EMERGENCY_VICTIM(news) {
      const moved = victimIn(news);
      if (moved?.uid === uid) setVictim(moved);
    },
    TERMINATE_EMERGENCY(victimId) {
      if (victimId === uid) finish(getLabel('EMR_ALERT_CANCEL'));
    },
    // The end may have been missed.
    WS_ONLINE_STATE: (isOnline) => isOnline && check(),
  });

  const accept = async () => {
    setBusy(true);
    setText(undefined);
    isExpected.current = true;
    const outcome = await api.acceptRequest(uid);
    setBusy(false);
    if (outcome.outcome === 'not sent' || api.isRefused(outcome)) isExpected.current = false;
    if (isKnownOver.current || hasDeclined.current) return;
    if (outcome.ok) {
      setAccepted(true);
      keepRequest({ victim, isRequestAccepted: true });
    } else if (api.isRefused(outcome)) finish(failureText(outcome));
    else setText(failureText(outcome));
  };

  /** True when the victim does not count on the user. */
  const decline = async (): Promise<boolean> => {
    if (isExpected.current) {
      setBusy(true);
      const outcome = await (isAccepted ? api.abortRequest(uid) : api.rejectRequest(uid));
      const check = outcome.ok ? undefined : await api.isEmergencyActive(uid);
      setBusy(false);
      if (check && !(check.ok && !check.data)) {
        setText(getLabel('EMER_STILL_EXPECTED'));
        return false;
      }
    } else void api.rejectRequest(uid);
    hasDeclined.current = true;
    forgetRequest(uid);
    return true;
  };

  return { victim, isAccepted, isOver, isBusy, text, begin, accept, decline };
}
