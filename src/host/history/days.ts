import { getDayEndTS, getDayStartTS } from '../../base/time/boundaries';
import { ridesOf } from './timeline';
import { trackOf } from './tracks';
import type { TimelineEntry } from './types';

const DAY = 86_400;

/** So many days are looked through for the latest ride: the last ones first, which mostly have it. */
const LOOK_BACK = [1, 7, 30, 90];

export const now = () => Math.floor(Date.now() / 1000);

/** From the midnight before a time to the one after it. */
export const dayAround = (time = now()) => ({
  from: getDayStartTS(time * 1000) / 1000,
  to: Math.ceil(getDayEndTS(time * 1000) / 1000),
});

/** The rides of the latest days, at least one when there is any. */
export async function latestRides(vid: number): Promise<TimelineEntry[]> {
  for (const days of LOOK_BACK) {
    const { points } = await trackOf(vid, dayAround(now() - days * DAY).from, now());
    const rides = ridesOf(points);
    if (rides.length) return rides;
  }
  return [];
}

const sum = (rides: readonly TimelineEntry[], field: 'dst' | 'dur') =>
  rides.reduce((total, ride) => total + ride[field], 0);
const max = (rides: readonly TimelineEntry[], field: 'tps' | 'mang') =>
  rides.reduce((greatest, ride) => Math.max(greatest, ride[field]), 0);

export const totalOf = (rides: readonly TimelineEntry[]) => ({
  dst: sum(rides, 'dst'),
  dur: sum(rides, 'dur'),
  tps: max(rides, 'tps'),
  mang: max(rides, 'mang'),
});
