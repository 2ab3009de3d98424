import { getDayEndTS } from '../../base/time/boundaries';
import { type DayStart, getSDTfromTS } from '../../base/time/dates';

/** All times here are in epoch seconds. */
export const now = () => Math.floor(Date.now() / 1000);

/** From the midnight before a time to the one after it. */
export const dayAround = (time = now()) => ({
  from: getSDTfromTS(time),
  to: Math.ceil(getDayEndTS(time * 1000) / 1000),
});

/** In another time zone days begin at another second of the world's day. */
export const midnightHere = (): number => dayAround().from % 86_400;

/** The days that have a part between two times. */
export function daysBetween(from: number, to: number): DayStart[] {
  const starts = [];
  for (let day = dayAround(from); day.from < to; day = dayAround(day.to)) starts.push(day.from);
  return starts;
}
