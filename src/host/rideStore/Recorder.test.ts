import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { position } from '../position/position';
import { figuresOf } from './finalRide';
import { Recorder } from './Recorder';

/** A degree to the north is so many metres long. */
const DEGREE = 111_195;

let tell: Parameters<typeof position.watch>[1];
let recorder: Recorder;

const hear = (metres: number, spd: number, hepe = 10) =>
  tell({ lat: 26 + metres / DEGREE, lng: 75, spd, hepe });
const pass = (seconds: number) => vi.advanceTimersByTime(seconds * 1000);
const figures = () => {
  const { dst, dur, ec } = figuresOf(recorder.track);
  return { dst: Math.round(dst), dur, ec };
};

beforeEach(() => {
  vi.useFakeTimers({ now: Date.UTC(2026, 5, 3, 9) });
  vi.spyOn(position, 'watch').mockImplementation((_interval, report) => {
    tell = report;
    return () => {};
  });
  recorder = new Recorder({ no: Date.now(), rid: -1, vid: 7, typ: 0 }, [], () => {});
  recorder.start();
  hear(0, 20);
  pass(1);
  hear(20, 20);
});
afterEach(async () => {
  await recorder.stop();
  vi.useRealTimers();
});

it.each([
  ['unseen', () => pass(299)],
  [
    'where the phone knows the place only roughly',
    () => {
      for (let i = 0; i < 299; i++) {
        pass(1);
        hear(1500, 0, 4000);
      }
    },
  ],
])('counts the straight way of what was driven %s', (_case, drive) => {
  drive();
  pass(1);
  hear(5020, 20);
  pass(1);
  hear(5040, 20);
  expect(figures()).toMatchObject({ dst: 5040, dur: 302 });
});

it('leaves out where nobody can have got, and counts standing as time only', () => {
  pass(1);
  hear(5020, 20);
  pass(1);
  hear(60, 20);
  for (const wobble of [4, -4, 3]) {
    pass(1);
    hear(60 + wobble, 0);
  }
  expect(figures()).toEqual({ dst: 60, dur: 6, ec: 6 });
  pass(40);
  expect(figures()).toMatchObject({ dst: 60 });
  expect(figures().dur).toBeGreaterThanOrEqual(36);
});
