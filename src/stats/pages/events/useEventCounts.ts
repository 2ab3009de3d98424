import { useEffect, useState } from 'react';
import { useEvents } from '../../../base/bus';
import { CL } from '../../../base/services';
import type { EventCounts } from '../../days/events';
import type { GraphPoint } from '../../figures/series';
import type { Vehicle } from '../../figures/sources';
import type { Flavour } from '../../range/flavours';
import type { Span } from '../../range/ranges';
import { Stats } from '../../Stats';
import type { EventKey } from './rules';

type Points = readonly GraphPoint<EventCounts>[];

/**
 * How often something has happened in each part of a span; undefined while that is on its way. As long
 * as nobody knows of any, it is asked for again on the next connection.
 */
export function useEventCounts(
  key: EventKey,
  vehicle: Vehicle | undefined,
  { frTs, toTs }: Span,
  flavour: Flavour,
): Points | undefined {
  const [points, setPoints] = useState<Points>();
  const [attempt, setAttempt] = useState(0);
  const isEmpty = points?.every(({ y }) => !y[key]);
  useEvents({ WS_ONLINE_STATE: (isOnline) => isOnline && isEmpty && setAttempt(attempt + 1) });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt asks once more
  useEffect(() => {
    let isWanted = true;
    const show = (found: Points) => isWanted && setPoints(found);
    if (!vehicle) show([]);
    else {
      Stats.instance
        .eventCounts(vehicle, { frTs, toTs }, flavour)
        .then(show)
        .catch((error) => {
          CL.logException('driving events', error);
          show([]);
        });
    }
    return () => {
      isWanted = false;
    };
  }, [vehicle, frTs, toTs, flavour, attempt]);
  return points;
}
