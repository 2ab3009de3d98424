/*
 * Checks what praiseOf says of a day and which figures it marks, against longer days in the store
 * and against limits of speed. Each test starts with one stored day of 50 km for vehicle 7, the
 * one that is shown; the tests add what it is compared with.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EventEmitter } from '../../../base/bus';
import { provide } from '../../../base/services';
import { Stats } from '../../../stats';
import { Realm } from '../../../store';
import { startWithVehicle } from '../../../store/testing';
import { praiseOf } from './praise';

/**
 * Without a zone the time is local midnight. The rows hold milliseconds and metres, while SHOWN is
 * in seconds.
 */
const day = (date: string, km: number) => {
  const ts = new Date(`${date}T00:00`).getTime();
  const row = { vid_ts: `7_${ts}`, vid: 7, ts, dur: 3600, dst: km * 1000, rids: [] };
  Realm.write(() => Realm.create('DailyRides', row));
};
const SHOWN = new Date('2026-03-20T00:00').getTime() / 1000;

beforeEach(() => {
  // The clock stands one day after the shown one, so that "this month" and "this year" hold
  // whenever the test runs.
  vi.setSystemTime(new Date('2026-03-21T12:00'));
  provide({ EE: new EventEmitter() });
  startWithVehicle({});
  Stats.startInstance();
  day('2026-03-20', 50);
});

// The added days have 90 km and beat the 50: one in February leaves the month to be praised, one
// in March leaves nothing. The speeds lie at the limits: 104 is praised and 103.9 is not.
it.each([
  ['the longest of all', [], {}, /longest ride of this year/, ['distance']],
  ['the longest of the month', ['2026-02-10'], {}, /this month/, ['distance']],
  ['nothing', ['2026-03-10'], {}, undefined, []],
  ['an even speed', ['2026-03-10'], { avgSpeed: 60 }, /constant speed/, ['avgSpeed']],
  ['speed above all', [], { topSpeed: 104, avgSpeed: 50 }, /speediest/, ['topSpeed']],
  ['no speed that falls short', ['2026-03-10'], { topSpeed: 103.9, avgSpeed: 49.9 }, undefined, []],
] as const)('praises %s', (_what, longerDays, figures, text, praised) => {
  for (const date of longerDays) day(date, 90);
  const { text: said, ...marks } = praiseOf(
    { distance: 50_000, topSpeed: 70, avgSpeed: 40, ...figures },
    SHOWN,
  );
  if (text) expect(said).toMatch(text);
  else expect(said).toBeUndefined();
  expect(Object.entries(marks).flatMap(([name, is]) => (is ? name : []))).toEqual(praised);
});

const praiseFor = (isYearHere?: boolean) =>
  praiseOf({ distance: 50_000, topSpeed: 70, avgSpeed: 40 }, SHOWN, {}, isYearHere).text;

it('compares with rides by phone, day by day, and says nothing while days are missing', () => {
  expect(praiseFor(false)).toBeUndefined();
  const ride = {
    vid: 8,
    isa: true,
    rdy: true,
    visible: true,
    ec: 5,
    dur: 60,
    dst: 30_000,
    tps: 40,
  };
  const at = (time: string) => new Date(`2026-03-${time}`).getTime() / 1000;
  Realm.write(() => {
    Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, prod: 2 });
    for (const [idx, time] of ['10T09:00', '11T09:00'].entries())
      Realm.create('Rides', { ...ride, idx, sdt: at(time), edt: at(time) + 60 });
  });
  expect(praiseFor()).toMatch(/longest ride of this year/);
  // The third ride brings the 11th to 60 km, more than the 50 of the shown day, though each ride
  // alone has only 30.
  Realm.write(() =>
    Realm.create('Rides', { ...ride, idx: 9, sdt: at('11T19:00'), edt: at('11T20:00') }),
  );
  expect(praiseFor()).toBeUndefined();
});
