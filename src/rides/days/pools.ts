import type { VehicleSpan } from '../../base/bus';
import { getSDTfromTS } from '../../base/time/dates';

const NOW = -1;
const DAY = 86_400;

/** A span that is open to the past has its last day alone, and one that is open to now ends today. */
export function daysOfPool({ fromTs, toTs }: VehicleSpan): { from: number; to: number } {
  const to = getSDTfromTS(toTs === NOW ? Date.now() / 1000 : toTs);
  return { from: fromTs ? getSDTfromTS(fromTs) : to, to };
}

/** One span of days for each vehicle, which covers all that came meanwhile. */
export function compactPools(pools: readonly VehicleSpan[]): VehicleSpan[] {
  const spans = new Map<number, VehicleSpan>();
  for (const pool of pools) {
    const { from, to } = daysOfPool(pool);
    const { fromTs = from, toTs = to } = spans.get(pool.vid) ?? {};
    spans.set(pool.vid, {
      vid: pool.vid,
      fromTs: Math.min(fromTs, from),
      toTs: Math.max(toTs, from, to),
    });
  }
  return [...spans.values()].sort((a, b) => a.vid - b.vid);
}

/** The first seconds of all days from one to another, the latest first; none without a first one. */
export function daysFrom(first: number, last: number): number[] {
  const days: number[] = [];
  if (!Number.isFinite(first)) return days;
  // Some days have an hour more or less.
  for (let day = first; day <= last; day = getSDTfromTS(day + 1.5 * DAY)) days.unshift(day);
  return days;
}
