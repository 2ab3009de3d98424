import { ONE_DAY_MS } from '../../base/time/boundaries';
import { getLabel } from '../../store/labels';

/**
 * Whole days between two times. A started day counts when `a` is the earlier one, unless
 * `ceilWhenEarlier` asks for the days that have passed.
 */
export function timeDiffInDays(a: number, b: number, ceilWhenEarlier = false): number {
  const days = (a - b) / ONE_DAY_MS;
  return Math.abs(a < b && ceilWhenEarlier ? Math.ceil(days) : Math.floor(days));
}

const counted = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'}`;

export function getTimeElapsed(from: number, to: number): string {
  if (Math.abs(to - from) < ONE_DAY_MS) return getLabel('TODAY');
  const days = timeDiffInDays(from, to);
  const months = Math.floor(days / 30);
  const years = Math.floor(months / 12);
  if (years > 0) return counted(years, 'year');
  return months > 0 ? counted(months, 'month') : counted(days, 'day');
}

/** How long ago a time in seconds was. The short form counts in minutes, however long it was. */
export function returnConventionalTime(seconds: number | null | undefined, long = false): string {
  if (typeof seconds !== 'number' || Number.isNaN(seconds)) return '';
  const passed = Math.round(Date.now() / 1000 - seconds);
  const minutes = Math.floor(passed / 60);
  const hours = Math.floor(passed / 3600);
  if (passed < 5) return getLabel('JUST_NOW');
  if (passed < 60) return getLabel('SEC_AGO', passed);
  if (minutes === 1) return getLabel('MIN_AGO', minutes);
  if (minutes < 5) return getLabel('MINUTES_AGO', minutes);
  if (!long) return getLabel('MINS_AGO', minutes);
  if (hours === 0) return getLabel('MINUTES_AGO', minutes);
  if (hours === 1) return getLabel('HOUR_AGO');
  if (hours <= 24) return getLabel('HOURS_AGO', hours);
  return getTimeElapsed(seconds * 1000, Date.now());
}
