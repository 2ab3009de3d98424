/*
 * Asks for permission, watches the phone's position and stops at the first usable answer. `waits`
 * ties the steps together: news counts only while it is true.
 */
import { useEffect, useRef } from 'react';
import { useEvents } from '../../base/bus';
import { hasPosition, type Position } from '../../base/geo';
import { platform } from '../../host';
import { androidAskLocPermission, checkLocationServicePerm, showLMAlert } from '../../platform';
import { unwatchPhone, watchPhone } from '../../platform/phonePositions';
import { LM_STATUS } from '../../store/constants';

interface Answers {
  onFound: (place: Position, error: number) => void;
  /** The phone may not tell, or does not know. */
  onUnknown?: () => void;
}

/** Finds out where the phone is, once for each time that it is asked. */
export function usePhonePlace(watcher: Parameters<typeof watchPhone>[0], answers: Answers) {
  const waits = useRef(false);
  // The ref keeps the function of the first render, and with it the first `watcher`. As it never
  // changes, the effect's cleanup runs only on unmount.
  const stop = useRef(() => {
    if (waits.current) unwatchPhone(watcher);
    waits.current = false;
  }).current;
  useEffect(() => stop, [stop]);
  useEvents({
    USER_LOC(news) {
      if (!waits.current) return;
      // A number is a status, anything else a position. News without a position, or a status below
      // `PERM_DENIED`, leaves the search waiting.
      if (typeof news !== 'number') {
        if (!hasPosition(news)) return;
        stop();
        answers.onFound({ lat: news.lat, lng: news.lng }, news.hepe ?? 0);
      } else if (news >= LM_STATUS.PERM_DENIED) {
        stop();
        showLMAlert(news);
        answers.onUnknown?.();
      }
    },
  });
  const find = async () => {
    waits.current = true;
    const isAllowed = await (platform.isAndroid
      ? androidAskLocPermission()
      : checkLocationServicePerm());
    // `stop` may have been called while the permission was being asked for; then no watch may
    // begin.
    if (!waits.current) return;
    if (isAllowed) {
      watchPhone(watcher);
      return;
    }
    waits.current = false;
    answers.onUnknown?.();
  };
  return { find, stop };
}
