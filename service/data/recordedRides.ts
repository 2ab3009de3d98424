import { motionOf } from '../motion';
import { calendarOf } from './calendar';
import type { Journey } from './journeys';

/** Seconds, latitude, longitude, km/h, lean angle, and whether it goes on from here. */
export type Point = [
  ts: number,
  lat: number,
  lng: number,
  spd: number,
  ang: number,
  goesOn: boolean,
];

/** What the phones of the demonstration have recorded in the days before the service starts. */
const WAYS: readonly (Omit<Journey, 'every'> & { uid: number; days: number; tag: string })[] = [
  {
    vid: 2005,
    uid: 1001,
    days: 4,
    tag: 'Cycle',
    route: 'C-Scheme round',
    cruise: 18,
    lights: { 3: 20 },
    rest: 600,
    leans: false,
  },
  {
    vid: 2206,
    uid: 1003,
    days: 12,
    tag: 'Friend’s vehicle',
    route: 'Vaishali Nagar – Jal Mahal',
    cruise: 42,
    lights: { 5: 35, 14: 30 },
    rest: 300,
    leans: false,
  },
];

const STEP = 5;
const DAY = 86_400;
const rounded = (value: number, places: number) => Number(value.toFixed(places));

/** Cuts what a vehicle did into the rides that its rider has recorded. */
function tracksOf(way: (typeof WAYS)[number], started: number): Point[][] {
  const at = calendarOf(started);
  const { at: momentAt, restsUntil } = motionOf(way, started);
  const [from, to] = [at(-way.days) / 1000, at(0) / 1000];
  const tracks: Point[][] = [];
  let track: Point[] | undefined;
  for (let ts = from; ts < to; ts += STEP) {
    const { lat, lng, spd, ignition } = momentAt(ts);
    if (ignition || track) {
      if (!track) {
        track = [];
        tracks.push(track);
      }
      track.push([ts, rounded(lat, 6), rounded(lng, 6), rounded(spd, 1), 0, ignition]);
    }
    if (ignition) continue;
    track = undefined;
    ts += Math.max(0, Math.floor((Math.min(restsUntil(ts), ts + DAY) - ts) / STEP) - 1) * STEP;
  }
  return tracks.filter(({ length }) => length > 2);
}

const ridesBefore = (started: number) =>
  WAYS.flatMap((way) =>
    tracksOf(way, started).map((track) => ({ uid: way.uid, vid: way.vid, tag: way.tag, track })),
  );

/** By the midnight before the start; they are the same whenever a service is started on a day. */
const known = new Map<number, ReturnType<typeof ridesBefore>>();

export function recordedRides(started: number) {
  const midnight = calendarOf(started)(0);
  const rides = known.get(midnight) ?? ridesBefore(started);
  known.set(midnight, rides);
  return rides;
}
