import { getDayStartTS, ONE_DAY_MS } from './boundaries';
import { type DateChange, moveDate } from './moveDate';

interface SingularDateChange extends Omit<DateChange, 'years' | 'months'> {
  year?: number;
  month?: number;
}

/** Like its namesake of `dateTime`, but a date that is given is moved itself, and a date comes back. */
export function manipulateDate(
  change: SingularDateChange | null | undefined,
  base: Date | number = Date.now(),
): Date | null {
  if (!change) return null;
  const { year, month, ...others } = change;
  const date = typeof base === 'number' ? new Date(base) : base;
  return moveDate(date, { years: year, months: month, ...others });
}

export function dateDiff(from: number | Date, to: number | Date, up = false): number {
  const days = (Number(to) - Number(from)) / ONE_DAY_MS;
  return up ? Math.ceil(days) : days;
}

/** The day key of a ride: local midnight, in seconds like the time it is made from. */
export const getSDTfromTS = (seconds: number): number => getDayStartTS(seconds * 1000) / 1000;
