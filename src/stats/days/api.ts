import { list, map, maybe, number, record } from '../../base/shapes';
import { request } from '../../net';
import { modelOf } from '../../store/trackers';

/** What statistics have to know of a vehicle. */
export interface Tracked {
  idx: number;
  hwtyp?: number | null;
}

const ofTracker = (vehicle: Tracked) => ({ vid: vehicle.idx, hwtyp: modelOf(vehicle) });

const counts = map(number);

/** A vehicle's day with its rides. The day is in ms, the rides are in seconds. */
const day = record(
  { vid: number, ts: number, dst: number, dur: number },
  {
    mdt: maybe(number),
    mang: maybe(number),
    tps: maybe(number),
    rideScore: maybe(number),
    rides: list(record({ fromTs: number, toTs: number })),
  },
);
const days = list(day);
export type ServerDay = typeof day extends (value: unknown) => value is infer D ? D : never;

/** The days of a vehicle that have changed since a time in ms. */
export const askForChanges = (vid: number, since: number) =>
  request({
    method: 'POST',
    path: '/gl/users/timeline/getStatsByMdt',
    body: { vids: [vid], mdt: Math.round(since / 1000) },
    shape: days,
  });

/** The days of a vehicle from one time to another in ms, both included. */
export const askForDays = (vid: number, from: number, to: number) =>
  request({
    method: 'POST',
    path: '/gl/users/timeline/getstatsbytime',
    body: { vids: [vid], from, to },
    shape: record({ dailyRidesStats: days }),
  });

/** The score of the day that begins at a time in ms, by that time. */
export const askForScore = (vehicle: Tracked, dst: number, dayStart: number) =>
  request({
    path: '/gl/users/timeline/getRidingScore',
    query: { ...ofTracker(vehicle), dst, sdt: dayStart },
    shape: map(record({ score: maybe(number) }, { counts })),
  });

/** Times asked for are in ms, those of the events in seconds. */
export const askForEvents = (vehicle: Tracked, frTs: number, toTs: number) =>
  request({
    role: 'qemHost',
    path: '/crm/timeline/timeline/getDrivingEvents',
    query: { ...ofTracker(vehicle), frTs, toTs },
    shape: list(record({ ts: number, typ: number }, { lat: number, lng: number })),
  });
