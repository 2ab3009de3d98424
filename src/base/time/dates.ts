import { getDayStartTS, ONE_DAY_MS } from './boundaries';

export function dateDiff(from: number | Date, to: number | Date, up = false): number {
  const days = (Number(to) - Number(from)) / ONE_DAY_MS;
  return up ? Math.ceil(days) : days;
}

declare const isDay: unique symbol;

/** A day where the phone is, named by its first second. Only the functions below make one. */
export type DayStart = number & { readonly [isDay]: true };

/** The day of a time in epoch seconds. */
export const getSDTfromTS = (seconds: number): DayStart =>
  (getDayStartTS(seconds * 1000) / 1000) as DayStart;

/**
 * The day that was kept under a second. In another time zone days have begun at other seconds: it counts
 * as the one that holds its noon.
 */
export const dayKeptAs = (start: number): DayStart => getSDTfromTS(start + ONE_DAY_MS / 2000);
