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

interface Reports {
  watcher: 'victim' | 'helper';
  /** The first position goes out in another way. */
  skipsFirst?: boolean;
  /** The phone may tell where it is. */
  onReady?: () => void;
  onPlace?: (place: Place) => void;
  /** The phone cannot tell; the user knows why. */
  onLost: () => void;
}

/** Where the phone is, which the servers are told as long as the page is open. */
export function useReports(reports: Reports): Place | undefined {
  const latest = useRef(reports);
  latest.current = reports;
  const [place, setPlace] = useState<Place>();
  const count = useRef(reports.skipsFirst ? -1 : 0);
  useEffect(() => {
    const { watcher } = latest.current;
    let isLeft = false;
    checkLocationServicePerm().then((isUsable) => {
      if (isLeft) return;
      if (!isUsable) return latest.current.onLost();
      watchPhone(watcher);
      latest.current.onReady?.();
    });
    return () => {
      isLeft = true;
      unwatchPhone(watcher);
    };
  }, []);
  useEvents({
    USER_LOC(news) {
      if (news === LM_STATUS.STARTED) return;
      if (typeof news === 'number') {
        latest.current.onLost();
        showLMAlert(news);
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
