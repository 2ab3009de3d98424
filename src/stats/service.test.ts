/*
 * Runs the statistics against a test service, with the phone's own sources replaced. One vehicle
 * is stored, a year of its days is brought, and rows, totals and event counts are compared with
 * one another. Then the service takes days back, and the same rows must return. The steps share
 * one store, so their order matters.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { getDayStartTS } from '../base/time/boundaries';
import { NativeBL } from '../host';
import { DynamicData } from '../net';
import { connectToService, PATIENCE } from '../net/testing';
import { Realm } from '../store';
import { Stats } from '.';

const VID = 2001;
const DAY = 86_400_000;

let connection: Awaited<ReturnType<typeof connectToService>>;
beforeAll(async () => {
  connection = await connectToService();
  Realm.write(() => Realm.create('Bikes', { idx: VID, uid: 1, typ: 1, prod: 1, did: 1, hwtyp: 1 }));
  vi.spyOn(NativeBL, 'fetchTimelineData').mockImplementation((_vid, _from, to, tell) => {
    // The ride hangs on the end of the span asked for: it lasts 900 - 300 = 600, as dur says, and
    // 6000 / 600 * 3.6 gives the 36 of avs.
    const ride = {
      fromTs: to - 900,
      toTs: to - 300,
      dst: 6000,
      dur: 600,
      tps: 50,
      avs: 36,
      mang: 9,
    };
    tell([ride]);
  });
  vi.spyOn(NativeBL, 'getRidewiseStatsDevice').mockResolvedValue([]);
  DynamicData.startInstance();
  Stats.startInstance();
}, PATIENCE);
afterAll(() => connection.stop());

const days = () => Realm.objects('DailyRides').filtered('vid == $0 AND dummy != true', VID);
/**
 * The end is left out, so a ride that starts at midnight counts for one day, not two.
 */
const rides = (from: number, to: number) =>
  Realm.objects('RideStats').filtered('fromTs >= $0 AND fromTs < $1', from, to);

it('knows a year of days, each with its rides, events and score', {
  timeout: PATIENCE,
}, async () => {
  const vehicle = Realm.objectForPrimaryKey('Bikes', VID)!.toJSON();
  const year = { frTs: Date.now() - 365 * DAY, toTs: Date.now() };
  expect(await Stats.instance.bring(vehicle, year)).toBe(true);
  expect(days().length).toBeGreaterThan(250);
  for (const { ts, dst, rideScore } of [...days()].slice(-9)) {
    expect(rides(ts, ts + DAY).sum('dst')).toBeCloseTo(dst, 0);
    expect(rideScore).toBeGreaterThan(10);
  }
  const totals = Stats.instance.totals(vehicle, year);
  expect(totals.distance / 1000).toBeGreaterThan(4000);

  const counts = await Stats.instance.eventCounts(vehicle, year, 'month');
  const brakes = counts.reduce((sum, { y }) => sum + y.SUDDEN_BRAKE, 0);
  expect(brakes).toBeGreaterThan(10);

  // What the servers take back is there again at once.
  const [first, last] = [days().min('ts')!, getDayStartTS() - 9 * DAY];
  const before = days().length;
  connection.service.control.tell({
    action: 'reFetchStats',
    data: [{ vid: VID, fromTs: first, toTs: last }],
  });
  // The spy still runs the real delete; it only shows when the old rows go.
  const stored = vi.spyOn(Realm, 'delete');
  await vi.waitUntil(() => stored.mock.calls.length > 0, PATIENCE);
  // Nothing waits between the delete and this count, so the new rows must be in place by the time
  // the poll notices.
  expect(days().length).toBe(before);
});
