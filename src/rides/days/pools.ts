import type { VehicleSpan } from '../../base/bus';
import { type DayStart, getSDTfromTS } from '../../base/time/dates';

const NOW = -1;
const DAY = 86_400;

/** A span that is open to the past has its last day alone, and one that is open to now ends today. */
export function daysOfPool({ fromTs, toTs }: VehicleSpan): { from: DayStart; to: DayStart } {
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

/** All days from one to another, the latest first; none without a first one. */
export function daysFrom(first: DayStart, last: number): DayStart[] {
  const days: DayStart[] = [];
  if (!Number.isFinite(first)) return days;
  // Some days have an hour more or less.
  for (let day = first; day <= last; day = getSDTfromTS(day + 1.5 * DAY)) days.unshift(day);
  return days;
}
