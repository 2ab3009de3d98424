import type { VehiclePing } from '../../base/bus';
import { ran, SILENCE } from '../../base/motion';

/**
 * Whether a vehicle is under way, by its last message with a position and its last one at all. A
 * position that is newer than the last message has been stored without one, and says nothing.
 */
export function isUnderWay(
  seen: VehiclePing | undefined,
  ping: VehiclePing | undefined,
  now: number,
): boolean {
  if (seen && ping && seen.ts > ping.ts) return false;
  const last = ping && ping.ts !== seen?.ts ? ping : seen;
  return last !== undefined && now - last.ts <= SILENCE && ran(last);
}

/**
 * A message whose clock ran ahead would keep out all that follow: it counts as sent so long before the
 * next one that nothing can be said about the time between them.
 */
export function corrected<Ping extends VehiclePing>(
  known: Ping | undefined,
  next: VehiclePing,
): Ping | undefined {
  if (!known || known.ts <= next.ts || known.ts <= Date.now() / 1000 + SILENCE) return known;
  return { ...known, ts: next.ts - SILENCE - 1 };
}
