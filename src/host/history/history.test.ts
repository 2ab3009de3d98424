import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { acknowledgeAt } from '../notifications';
import { forgetTracks, history, type TimelineEntry } from '.';
import { ridesOf, type TrackPoint } from './timeline';

const KM = 1000 / ((Math.PI / 180) * 6_371_000);

/** A point of a drive to the north at 60 km/h. */
const at = (ts: number, more: Partial<TrackPoint> = {}): TrackPoint => ({
  ts,
  lat: 26 + (ts / 60) * KM,
  lng: 75,
  spd: 60,
  ang: 0,
  ignition: true,
  ...more,
});
const drive = (from: number, to: number) => {
  const points = [];
  for (let ts = from; ts < to; ts += 10) points.push(at(ts));
  return [...points, at(to, { ignition: false, spd: 0 })];
};
const summary = (rides: readonly TimelineEntry[]) =>
  rides.map(({ fromTs, toTs, dur, dst }) => [fromTs, toTs, dur, Math.round(dst)]);

it.each([
  ['one ride', drive(0, 600), [[0, 600, 600, 10_000]]],
  ['a short pause', [...drive(0, 60), ...drive(160, 220)], [[0, 220, 120, 2000]]],
  [
    'a long one',
    [...drive(0, 60), ...drive(200, 260)],
    [
      [0, 60, 60, 1000],
      [200, 260, 60, 1000],
    ],
  ],
  ['a tracker without a network', [at(0), at(10), at(100), at(110)], [[0, 110, 20, 333]]],
  [
    'a vehicle that is carried away',
    [at(0, { ignition: false, spd: 6 }), at(10)],
    [[0, 10, 10, 167]],
  ],
  ['a parked vehicle', [at(0, { ignition: false, spd: 5 }), at(10, { ignition: false })], []],
])('finds the rides in a track: %s', (_case, track, expected) => {
  expect(summary(ridesOf(track))).toEqual(expected);
});

/** The spans that the server was asked for. */
let asked: string[];
let track: TrackPoint[];
beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000 });
  forgetTracks();
  acknowledgeAt('http://server/gl/users/timeline/setlatestreceivedwts');
  asked = [];
  track = drive(400, 700);
  vi.stubGlobal('fetch', async (address: string) => {
    const { pathname, searchParams } = new URL(address);
    const [from, to] = [Number(searchParams.get('from')), Number(searchParams.get('to'))];
    asked.push(`${pathname.split('/').at(-1)} ${from}-${to}`);
    const data = track
      .filter(({ ts }) => ts >= from && ts < to)
      .map(({ ts, lat, lng, spd, ang, ignition }) => [ts, lat, lng, spd, ang, ignition]);
    return { ok: true, json: async () => ({ data }) };
  });
});
afterEach(() => vi.useRealTimers());

const fetchRides = (from: number, to: number) =>
  new Promise<TimelineEntry[]>((resolve) => history.fetchTimelineData(7, from, to, resolve));

it('asks the server for each part of a track once, and keeps it without a network', async () => {
  await fetchRides(500, 600);
  const [whole] = await Promise.all([fetchRides(300, 800), fetchRides(300, 800)]);
  expect(asked).toEqual(['track 500-600', 'track 300-500', 'track 600-800']);
  expect(summary(whole)).toEqual([[400, 700, 300, 5000]]);

  vi.stubGlobal('fetch', () => Promise.reject(new Error('offline')));
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(summary(await fetchRides(300, 900))).toEqual(summary(whole));
});

it('sums up a day, and says of a vehicle that stood that there is nothing', async () => {
  const days = await new Promise<Record<string, unknown>>((resolve) =>
    history.fetchRideHistory([{ vid: 7, remFuelTs: 550 }], 300, resolve),
  );
  expect(days[7]).toMatchObject({ vid: 7, sdt: 400, rideStartTs: 400, dur: 300, tps: 60 });
  track = [];
  forgetTracks();
  history.fetchRideHistory([{ vid: 7, remFuelTs: 0 }], 300, (empty) =>
    expect(empty).toEqual({ 7: null }),
  );
  await vi.advanceTimersByTimeAsync(0);
  expect.assertions(2);
});
