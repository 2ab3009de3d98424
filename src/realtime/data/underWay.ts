import type { VehiclePing } from '../../base/bus';

/** So many seconds after its last message a vehicle is no longer under way. */
export const SILENCE = 60;
const RUNNING_FROM_KMH = 5;

/**
 * Whether a vehicle is under way, by its last message with a position and its last one at all. A
 * message without a position counts when it is the newer one and the ignition is on.
 */
export function isUnderWay(
  seen: VehiclePing | undefined,
  ping: VehiclePing | undefined,
  now: number,
): boolean {
  if (ping && (!seen || ping.ts > seen.ts)) return now - ping.ts <= SILENCE && !!ping.ignition;
  if (!seen || (ping && ping.ts < seen.ts)) return false;
  return now - seen.ts <= SILENCE && ((seen.spd ?? 0) > RUNNING_FROM_KMH || !!seen.ignition);
}
