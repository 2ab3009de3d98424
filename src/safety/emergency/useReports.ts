import { useEffect, useRef, useState } from 'react';
import { useEvents } from '../../base/bus';
import { hasPosition } from '../../base/geo';
import { checkLocationServicePerm, showLMAlert } from '../../platform';
import { unwatchPhone, watchPhone } from '../../platform/phonePositions';
import { LM_STATUS } from '../../store/constants';
import { updateMobileLocation } from './api';
import type { Place } from './people';

/** After so many positions the servers are told the next one. */
const EVERY = 5;
/**
 * The search for a position may itself have failed: after so long, in ms, it begins anew. Sooner, that
 * would cut off a phone that is just finding its first satellites.
 */
const PAUSE = 60_000;

interface Reports {
  watcher: 'victim' | 'helper';
  /** The first position goes out in another way. */
  skipsFirst?: boolean;
  /** The phone may tell where it is. */
  onReady?: () => void;
  onPlace?: (place: Place) => void;
  /** The phone may not tell; the user knows why. */
  onLost: () => void;
}

/**
 * Where the phone is, which the servers are told as long as the page is open. Finding that out may take
 * long, in a cellar or between high walls.
 */
export function useReports(reports: Reports): Place | undefined {
  const latest = useRef(reports);
  latest.current = reports;
  const [place, setPlace] = useState<Place>();
  const count = useRef(reports.skipsFirst ? -1 : 0);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    const { watcher } = latest.current;
    let isLeft = false;
    checkLocationServicePerm({ isPatient: true }).then((isUsable) => {
      if (isLeft) return;
      if (!isUsable) return latest.current.onLost();
      watchPhone(watcher);
      latest.current.onReady?.();
    });
    return () => {
      isLeft = true;
      clearTimeout(pause.current);
      unwatchPhone(watcher);
    };
  }, []);
  useEvents({
    USER_LOC(news) {
      if (news === LM_STATUS.STARTED) return;
      clearTimeout(pause.current);
      const lookAgain = () => watchPhone(latest.current.watcher);
      if (news === LM_STATUS.PERM_DENIED || news === LM_STATUS.SERVICE_DISBALED) {
        latest.current.onLost();
        showLMAlert(news);
        // Below a map, or while a call waits for its connection, the page stays.
        pause.current = setTimeout(lookAgain, PAUSE);
        return;
      }
      if (typeof news === 'number') {
        pause.current = setTimeout(lookAgain, PAUSE);
        return;
      }
      if (!hasPosition(news)) return;
      const here = [news.lat, news.lng] as const;
      setPlace(here);
      latest.current.onPlace?.(here);
      count.current++;
      if (count.current < EVERY) return;
      count.current = 0;
      void updateMobileLocation(here);
    },
  });
  return place;
}
