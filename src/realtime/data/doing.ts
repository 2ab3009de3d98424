import type { VehiclePing } from '../../base/bus';
import { ran } from '../../base/motion';
import { RDH } from '../../base/services';

/**
 * What a vehicle does. It is lost when it was on the road when last heard, and the phone, without a
 * connection, can't hear how it went on.
 */
export type Doing = 'underWay' | 'resting' | 'lost';

interface Known {
  latest?: VehiclePing;
  isUnderWay?: boolean;
  isOnline: boolean;
}

export function doingOf({ latest, isUnderWay, isOnline }: Known): Doing {
  if (isUnderWay) return 'underWay';
  return !isOnline && latest && ran(latest) ? 'lost' : 'resting';
}

export const doingNow = (vid: number, isOnline: boolean): Doing =>
  doingOf({
    latest: RDH.computedDataMap[vid]?.ride.latestEvt,
    isUnderWay: RDH.isRideOngoingMap[vid],
    isOnline,
  });
