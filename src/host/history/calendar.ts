import { getDayEndTS, getDayStartTS } from '../../base/time/boundaries';

/** All times here are in epoch seconds. */
export const now = () => Math.floor(Date.now() / 1000);

/** From the midnight before a time to the one after it. */
export const dayAround = (time = now()) => ({
  from: getDayStartTS(time * 1000) / 1000,
  to: Math.ceil(getDayEndTS(time * 1000) / 1000),
});

/** The first second of each day that has a part between two times. */
export function daysBetween(from: number, to: number): number[] {
  const starts = [];
  for (let day = dayAround(from); day.from < to; day = dayAround(day.to)) starts.push(day.from);
  return starts;
}
