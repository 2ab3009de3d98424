import { geo, getCoordinateBounds, sphericalCosinus } from '../../../base/geo';
import { ridesOf, type TrackPoint } from '../../history/timeline';
import type { Position } from '../types';
import type { StretchFigures } from './types';

/** A point of the track with what has come together on the way to it. */
export interface Moment extends Position {
  ts: number;
  spd: number;
  ang: number;
  /** The direction from which it was reached. */
  bearing: number;
  /** The number of its ride, and of its section in the whole track. */
  ride: number;
  section: number;
  /** Metres, seconds of rides, and seconds in motion. */
  dst: number;
  dur: number;
  runningTime: number;
  /** What playback has passed: seconds or metres. */
  passed: number;
}

const SUMS = ['dst', 'dur', 'runningTime', 'passed'] as const;
const BETWEEN = ['latitude', 'longitude', 'ts', 'spd', ...SUMS] as const;

const MOVES_FROM_KMH = 2;
/** In degrees: somewhat more than a street is wide. */
const LEAST_VIEW = 0.002;

export const wayBetween = (first: Moment, last: Moment) => ({
  dst: last.dst - first.dst,
  dur: last.dur - first.dur,
  runningTime: last.runningTime - first.runningTime,
});

interface TrackOptions {
  /** Seconds without a ride after which the next section begins. */
  pause: number;
  byDistance: boolean;
}

/** The moments of some rides, one after another, so that any stretch and any place are known at once. */
export class Track {
  readonly moments: Moment[] = [];
  /** How many moments the sections up to each one have. */
  readonly ends: number[] = [];

  constructor(
    rides: readonly (readonly TrackPoint[])[],
    private readonly options: TrackOptions,
  ) {
    for (const [ride, points] of rides.entries()) this.addRide(ride, points);
  }

  get last(): number {
    return this.moments.length - 1;
  }

  /** How the sections are told. */
  get sections() {
    const { length } = this.moments;
    return { ecArr: this.ends, ec: length, timelineEc: length };
  }

  /** Takes what the history counts as ridden: its unbroken parts, without what lies between them. */
  private addRide(ride: number, points: readonly TrackPoint[]) {
    let next = 0;
    let end: number | undefined;
    for (const { fromTs, toTs } of ridesOf(points, 0)) {
      if (end === undefined || fromTs - end > this.options.pause)
        this.ends.push(this.moments.length);
      while (points[next]!.ts < fromTs) next++;
      for (let isRidden = false; points[next] && points[next]!.ts <= toTs; isRidden = true) {
        this.add(ride, points[next++]!, isRidden);
      }
      end = toTs;
    }
  }

  private add(ride: number, { ts, lat, lng, spd, ang }: TrackPoint, isRidden: boolean) {
    const { moments, ends, options } = this;
    const section = ends.length - 1;
    const moment: Moment = {
      latitude: lat,
      longitude: lng,
      ts,
      spd,
      ang,
      ride,
      section,
      bearing: 0,
      dst: 0,
      dur: 0,
      runningTime: 0,
      passed: 0,
    };
    const before = moments.at(-1);
    moments.push(moment);
    ends[section] = moments.length;
    if (!before) return;
    for (const sum of SUMS) moment[sum] = before[sum];
    if (before.section !== section) return;

    const time = ts - before.ts;
    const way = sphericalCosinus(before.latitude, before.longitude, lat, lng);
    // Who stands looks where they went.
    moment.bearing = way
      ? geo.bearing(before.latitude, before.longitude, lat, lng)
      : before.bearing;
    moment.passed += options.byDistance ? way : time;
    if (!isRidden) return;
    moment.dst += way;
    moment.dur += time;
    if (Math.max(before.spd, spd) > MOVES_FROM_KMH) moment.runningTime += time;
  }

  /** What is at a place between two moments, as from 2.5, half-way from the third to the fourth. */
  at(place: number): Moment {
    const before = this.moments[Math.floor(place)]!;
    const next = this.moments[Math.floor(place) + 1];
    // Nobody drove from one section to the next.
    if (!next || next.section !== before.section) return before;
    const moment = { ...before, bearing: next.bearing };
    for (const field of BETWEEN) moment[field] += (next[field] - before[field]) * (place % 1);
    return moment;
  }

  /** The place at which so much has been passed. */
  placeAt(passed: number): number {
    const { moments } = this;
    let low = 0;
    let high = this.last;
    while (low < high) {
      const middle = Math.ceil((low + high) / 2);
      if (moments[middle]!.passed <= passed) low = middle;
      else high = middle - 1;
    }
    const before = moments[low]!;
    const next = moments[low + 1];
    return next ? low + (passed - before.passed) / (next.passed - before.passed) : low;
  }

  /** The place of the highest value between two others. */
  topOf(field: 'spd' | 'ang', from: number, to: number): number {
    let top = from;
    for (let i = from + 1; i <= to; i++) {
      if (this.moments[i]![field] > this.moments[top]![field]) top = i;
    }
    return top;
  }

  figures(from: number, to: number): Omit<StretchFigures, 'avs'> {
    const [first, last] = [this.moments[from]!, this.moments[to]!];
    return {
      ...wayBetween(first, last),
      tps: this.moments[this.topOf('spd', from, to)]!.spd,
      mang: this.moments[this.topOf('ang', from, to)]!.ang,
      sdt: first.ts,
      edt: last.ts,
    };
  }

  /** The box around a stretch: south, west, north and east. */
  bounds(from: number, to: number): readonly [number, number, number, number] {
    const { minLat, maxLat, minLng, maxLng } = getCoordinateBounds(
      this.moments
        .slice(from, to + 1)
        .map(({ latitude, longitude }) => ({ lat: latitude, lng: longitude })),
    );
    const up = Math.max(0, LEAST_VIEW - (maxLat - minLat)) / 2;
    const aside = Math.max(0, LEAST_VIEW - (maxLng - minLng)) / 2;
    return [minLat - up, minLng - aside, maxLat + up, maxLng + aside];
  }
}
