import { getDayStartTS } from '../../../base/time/boundaries';

/** Times in epoch milliseconds. */
export interface Range {
  from: number;
  to: number;
}

/** The earliest and the latest moment of what is looked at, as far as they are known. */
export interface Limits {
  minDate?: number;
  maxDate?: number;
}

/** The days of a range from their beginning to their end, as people choose them. */
export const wholeDays = ({ from, to }: Range): Range => ({
  from: getDayStartTS(from),
  to: new Date(to).setHours(23, 59, 59, 0),
});

const within = (time: number, min: number, max: number) => Math.min(max, Math.max(min, time));

/** What is proposed at first: from the beginning of an option, if it has one, up to today. */
export const firstRange = (fromTs: number | undefined, limits: Limits): Range =>
  rangeWithin({ from: fromTs || Date.now(), to: Date.now() }, limits);

/** The whole days of a range, as far as there is anything in them. */
export function rangeWithin({ from, to }: Range, { minDate, maxDate }: Limits): Range {
  if (minDate === undefined || maxDate === undefined) return wholeDays({ from, to });
  return wholeDays({ from: within(from, minDate, maxDate), to: within(to, minDate, maxDate) });
}

export type Side = keyof Range;

/** The days that can begin or end a range: neither side passes the other, and none is yet to come. */
export const daysFor = (
  side: Side,
  { from, to }: Range,
  { minDate = 0, maxDate = Number.POSITIVE_INFINITY }: Limits,
): Range =>
  side === 'from'
    ? { from: minDate, to: Math.min(maxDate, to) }
    : { from: Math.max(minDate, from), to: Math.min(maxDate, getDayStartTS()) };
