import { beforeEach, expect, it, vi } from 'vitest';
import { Realm } from '../../../store';
import { startWithVehicle } from '../../../store/testing';
import { praiseOf } from './praise';

const day = (date: string, km: number) => {
  const ts = new Date(`${date}T00:00`).getTime();
  const row = { vid_ts: `7_${ts}`, vid: 7, ts, dur: 3600, dst: km * 1000, rids: [] };
  Realm.write(() => Realm.create('DailyRides', row));
};
const SHOWN = new Date('2026-03-20T00:00').getTime() / 1000;

beforeEach(() => {
  vi.setSystemTime(new Date('2026-03-21T12:00'));
  startWithVehicle({});
  day('2026-03-20', 50);
});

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
