/*
 * Checks the texts and numbers of the dashboard against a clock that stands still at noon. The
 * first part covers pure functions: the line that tells when a vehicle was heard, and the bars of
 * the fuel gauge. The rest covers the day of an own vehicle, read from a faked data map, and the
 * ride of somebody else's, added up message by message.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { provide, type RealTimeData } from '../../base/services';
import { startTestStore } from '../../store/testing';
import type { Doing } from '../data/doing';
import { getElapsedTime, litBars, ownFigures, WatchedRide } from './figures';

/**
 * Local time, with June as month 5, so the expected clock texts hold in whatever time zone the
 * tests run.
 */
const NOON = new Date(2026, 5, 10, 12).getTime();
const seconds = (ms = Date.now()) => ms / 1000;

beforeEach(() => {
  vi.useFakeTimers({ now: NOON });
  startTestStore();
});
afterEach(() => vi.useRealTimers());

// The numbers are ages in seconds, so a negative one lies ahead. The limit of 120 is met exactly:
// at 120 the vehicle was last seen, at 121 it is parked. A newer hbtTs replaces ts, a time ahead
// is cut to now, and a lost vehicle is not called parked.
it.each([
  ['two minutes', { ts: 120 }, 'Last seen: 11:58 AM, Today'],
  ['longer', { ts: 121 }, 'Parked since: 11:57 AM, Today'],
  ['longer, but a sign of life since', { ts: 9000, hbtTs: 60 }, 'Last seen: 11:59 AM, Today'],
  ['since yesterday', { ts: 86_400 }, 'Parked since: 12:00 PM, 9 Jun'],
  ['tomorrow, by a wrong clock', { ts: -86_400 }, 'Last seen: 12:00 PM, Today'],
  ['longer, on the road', { ts: 3600, doing: 'lost' }, 'Last seen: 11:00 AM, Today'],
])(
  'says when a vehicle was heard: %s ago',
  (_case, { ts, hbtTs, doing }: { ts: number; hbtTs?: number; doing?: string }, text) => {
    // An absent hbtTs must stay undefined; subtracting it would give NaN.
    const ping = { vid: 1, ts: seconds() - ts, hbtTs: hbtTs && seconds() - hbtTs };
    expect(getElapsedTime(ping, (doing ?? 'resting') as Doing)).toBe(text);
  },
);

// A started bar counts as lit: 6 of 12 litres make 2.5 bars, so 3. With 13 litres the result would
// be 6 and is cut to 5.
it.each([
  ['half a tank', 6, 12, 3],
  ['a full one', 12, 12, 5],
  ['an empty one', 0, 12, 0],
  ['more than fits', 13, 12, 5],
  ['a tank of unknown size', 6, null, undefined],
])('lights the bars of the gauge: %s', (_case, litres, capacity, lit) => {
  expect(litBars(litres, capacity)).toBe(lit);
});

it('shows no speed of a vehicle that stands, but its day', () => {
  const latestEvt = { vid: 7, ts: 1, spd: 41.6 };
  const ride = { sdt: 1, dst: 12_340, dur: 600, avs: 40.4, tps: 61.5, mang: 0, latestEvt };
  // Only the map that ownFigures reads is filled in, hence the cast. Vehicle 8 is left out and
  // gets the zero figures.
  provide({ RDH: { computedDataMap: { 7: { ride } } } as unknown as RealTimeData });
  const day = { avs: 40, tps: 62, dur: 600, ignOnDist: 12.34 };
  expect(ownFigures(7, 'underWay')).toEqual({ ...day, spd: 42 });
  expect(ownFigures(7, 'resting')).toEqual({ ...day, spd: 0 });
  expect(ownFigures(8, 'resting')).toMatchObject({ spd: 0, ignOnDist: 0 });
});

// The first message counts at once and becomes the last one. If its date a day ahead were kept, no
// later message would be newer and the speed would stay at 77.
it('goes on after a message of somebody else’s vehicle that was dated ahead', () => {
  const now = Math.floor(Date.now() / 1000);
  const at = (ts: number, spd: number) => ({ vid: 9, ts, spd, lat: 26, lng: 75, ignition: true });
  const ride = new WatchedRide(at(now + 86_400, 77));
  ride.add(at(now, 30));
  expect(ride.figures.spd).toBe(30);
});

it('adds up somebody else’s ride from the moment it is watched, without what was missed', () => {
  const at = (ts: number, spd: number, lat: number, ignition = true) => {
    return { vid: 9, ts, spd, lat, lng: 75, ignition };
  };
  // The first message counts even with the engine off, as a speed of 0. The gap of 5000 seconds to
  // the next is too long a silence, so the jump from latitude 20 to 26 adds neither way nor time.
  const ride = new WatchedRide(at(0, 0, 20, false));
  ride.add(at(5000, 40, 26));
  // It comes again whenever something else is told of the vehicle.
  for (let i = 0; i < 3; i++) ride.add(at(5010, 50, 26.001));
  // Older than the last message, so its 90 never becomes the top speed. The next one has the
  // engine off and is passed over, which leaves the speed at 50.
  ride.add(at(5004, 90, 26));
  ride.add(at(5020, 5, 26.001, false));
  // Three messages have counted: (0 + 40 + 50) / 3 is 30. Only the step from 5000 to 5010 adds
  // time, and its 0.001 degrees of latitude are about 111 metres.
  expect(ride.figures).toMatchObject({ spd: 50, tps: 50, avs: 30, dur: 10 });
  expect(ride.figures.ignOnDist).toBeCloseTo(0.111, 3);
});
