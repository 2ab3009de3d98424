import { sphericalCosinus } from '../../base/geo';
import { RUNNING_FROM_KMH, ran, SILENCE } from '../../base/motion';
import { getDayEndTS } from '../../base/time/boundaries';
import type { TimelineEntry } from './types';

/** Where a vehicle was at a second, with its speed in km/h and its lean angle in degrees. */
export interface TrackPoint {
  ts: number;
  lat: number;
  lng: number;
  spd: number;
  ang: number;
  ignition: boolean;
}

/** After so many seconds without movement the next ride begins. */
const PAUSE = 120;

/** Whether a vehicle has gone on unseen, as through a tunnel; in a basement it has stood. */
const wentOn = (from: TrackPoint, to: TrackPoint, metres: number) =>
  ran(from) && ran(to) && (metres / (to.ts - from.ts)) * 3.6 > RUNNING_FROM_KMH;

/**
 * Cuts a track into its rides, none of which lasts over midnight. All figures about the past are sums
 * of what these say.
 */
export function ridesOf(track: readonly TrackPoint[], pause = PAUSE): TimelineEntry[] {
  const rides: TimelineEntry[] = [];
  let ride: TimelineEntry | undefined;
  let dayEnd = -Infinity;
  for (const [i, point] of track.entries()) {
    const before = track[i - 1];
    if (point.ts > dayEnd) {
      dayEnd = getDayEndTS(point.ts * 1000) / 1000;
      ride = undefined;
      continue;
    }
    if (!before || !ran(before)) continue;
    const dur = point.ts - before.ts;
    const dst = sphericalCosinus(before.lat, before.lng, point.lat, point.lng);
    if (dur > SILENCE && !wentOn(before, point, dst)) continue;
    if (!ride || before.ts - ride.toTs > pause) {
      ride = { fromTs: before.ts, toTs: before.ts, dst: 0, dur: 0, tps: 0, avs: 0, mang: 0 };
      rides.push(ride);
    }
    ride.toTs = point.ts;
    ride.dur += dur;
    ride.dst += dst;
    ride.tps = Math.max(ride.tps, before.spd, point.spd);
    ride.mang = Math.max(ride.mang, before.ang, point.ang);
  }
  for (const one of rides) one.avs = (one.dst / one.dur) * 3.6;
  return rides;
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
