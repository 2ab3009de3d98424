import { useCallback, useEffect, useRef, useState } from 'react';
import { useEvents } from '../base/bus';
import { hasPosition, type Position } from '../base/geo';
import { platform } from '../host';
import { LM_STATUS } from '../store/constants';
import {
  androidAskLocPermission,
  checkLocationServicePerm,
  showLMAlert,
} from './locationPermission';
import { unwatchPhone, type Watcher, watchPhone } from './phonePositions';

/** In a building a phone may look for its position without end; in ms. */
const PATIENCE = 15_000;

interface Search {
  /** Absent while the user is asked for the permission. */
  patience?: ReturnType<typeof setTimeout>;
}

interface Answers {
  onFound: (place: Position, error: number) => void;
  /** The phone may not tell, or does not know; the user has read why. */
  onUnknown?: () => void;
}

/** Finds out where the phone is, once for each time that it is asked, unless its page is left. */
export function usePhonePlace(watcher: Watcher, answers: Answers) {
  const [isLooking, setLooking] = useState(false);
  const running = useRef<Search>(undefined);
  const latest = useRef(answers);
  latest.current = answers;

  const stop = useCallback(() => {
    const { patience } = running.current ?? {};
    running.current = undefined;
    if (patience === undefined) return;
    clearTimeout(patience);
    unwatchPhone(watcher);
    setLooking(false);
  }, [watcher]);
  useEffect(() => stop, [stop]);

  const giveUp = (reason: number) => {
    stop();
    showLMAlert(reason);
    latest.current.onUnknown?.();
  };
  useEvents({
    USER_LOC(news) {
      if (running.current?.patience === undefined) return;
      if (typeof news === 'number') {
        // The lower states say that the search goes on.
        if (news >= LM_STATUS.PERM_DENIED) giveUp(news);
      } else if (hasPosition(news)) {
        stop();
        latest.current.onFound({ lat: news.lat, lng: news.lng }, news.hepe ?? 0);
      }
    },
  });

  const find = async () => {
    if (running.current) return;
    const search: Search = {};
    running.current = search;
    const isAllowed = await (platform.isAndroid
      ? androidAskLocPermission()
      : checkLocationServicePerm());
    if (running.current !== search) return;
    if (!isAllowed) {
      running.current = undefined;
      latest.current.onUnknown?.();
      return;
    }
    search.patience = setTimeout(giveUp, PATIENCE, LM_STATUS.UNAVAILABLE);
    setLooking(true);
    watchPhone(watcher);
  };
  return { isLooking, find, stop };
}
