import { RDH } from '../../base/services';
import type { Sighting } from './TrackedVehicle';

/** Where a vehicle was last seen, in the state that its last message tells. */
export function lastSighting(vid: number): Sighting | undefined {
  const seen = RDH.lastSeenMap[vid];
  const latest = RDH.computedDataMap[vid]?.ride.latestEvt;
  if (!seen || !latest || latest.ts === seen.ts) return seen;
  const { ignition, motion, mainPower, spd } = latest;
  return { ...seen, ignition, motion, mainPower, spd };
}
