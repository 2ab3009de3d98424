/*
 * Plays rides second by second on a fake clock and checks the figures of the resulting track.
 * `position.watch` is replaced, and its report function, caught in `tell`, lets `hear` speak as
 * the phone. Each test starts with two points, 20 m and one second apart, at 20 m/s, which is 72
 * km/h.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { onTheWay } from '../position/onTheWay';
import { position } from '../position/position';
import { figuresOf } from './finalRide';
import { Recorder } from './Recorder';
import { recordings } from './recordings';

/** A degree to the north is so many metres long. */
const DEGREE = 111_195;

let tell: Parameters<typeof position.watch>[1];
let recorder: Recorder;

const hear = (metres: number, spd: number, hepe = 10) =>
  tell({ lat: 26 + metres / DEGREE, lng: 75, spd, hepe });
const pass = (seconds: number) => vi.advanceTimersByTime(seconds * 1000);
const figures = () => {
  const { dst, dur, ec, tps } = figuresOf(recorder.track);
  return { dst: Math.round(dst), dur, ec, tps: Math.round(tps) };
};
const begin = () => {
  recorder = new Recorder({ no: Date.now(), rid: -1, vid: 7, typ: 0 }, [], () => {});
  recorder.start();
};

beforeEach(() => {
  vi.useFakeTimers({ now: Date.UTC(2026, 5, 3, 9) });
  vi.spyOn(position, 'watch').mockImplementation((_interval, report) => {
    tell = report;
    return () => {};
  });
  begin();
  hear(0, 20);
  pass(1);
  hear(20, 20);
});
afterEach(async () => {
  await recorder.stop();
  vi.useRealTimers();
});

// 5000 m in 300 s is about 17 m/s, below `TOO_FAST`, so the far position is believed. The rough
// ones lie 1480 m off, less than their `hepe` of 4000, and leave the track where it was.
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
  // 5000 m in one second can't be, so this point is left out; the next is measured from 20 m
  // again.
  hear(5020, 20);
  pass(1);
  hear(60, 20);
  for (const wobble of [4, -4, 3]) {
    pass(1);
    hear(60 + wobble, 0);
  }
  expect(figures()).toEqual({ dst: 60, dur: 6, ec: 6, tps: 72 });
  pass(40);
  expect(figures()).toMatchObject({ dst: 60 });
  expect(figures().dur).toBeGreaterThanOrEqual(36);
});

it('begins where the phone is found at last, and takes no error of a position for speed', async () => {
  await recorder.stop();
  pass(10);
  begin();
  for (const metres of [40, 45]) {
    hear(metres, 0, 60);
    pass(1);
  }
  // The error of 8 m is at most half of the first 60, and 40 m is within twice that, so the points
  // kept so far move here and no way is counted.
  for (const metres of [0, 2]) {
    hear(metres, 0, 8);
    pass(1);
  }
  expect(figures()).toEqual({ dst: 0, dur: 3, ec: 4, tps: 0 });
  await vi.waitFor(async () => expect(await recordings.track(recorder.ride)).toHaveLength(4));
  expect(await recordings.track(recorder.ride)).toEqual(recorder.track);
  // Where networks find the phone it seems to be elsewhere for a moment.
  hear(75, 0, 60);
  // Of 75 m the doubts of 8 and 60 leave 7, spread over at least 10 s: about 2.5 km/h.
  expect(figures().tps).toBeLessThan(5);
});

it('works out the speed where only places are told, also after a tunnel', () => {
  for (let metres = 40; metres <= 400; metres += 20) {
    pass(1);
    hear(metres, 0);
  }
  // The mean reaches back ten positions: 200 m less twice 10 m of doubt, in 10 s, is 64.8 km/h.
  const { spd } = recorder.track.at(-1)!;
  expect([spd > 60, spd <= 72]).toEqual([true, true]);
  for (let i = 0; i < 60; i++) {
    pass(1);
    hear(900, 0, 1000);
  }
  pass(1);
  // The tunnel left a doubt of 500 + 1000 m, more than these 1200 m: the way counts, but the speed
  // is 0.
  hear(1600, 0);
  expect(figures()).toMatchObject({ dst: 1600, tps: 72 });
});

const hearLate = (metres: number, age: number) =>
  onTheWay.tell([
    { lat: 26 + metres / DEGREE, lng: 75, spd: 20, hepe: 10, at: Date.now() - age * 1000 },
  ]);

// A clock set back gives a `lag` of 3600 s. The position ahead is moved to now, a second that has
// its point already; the old one is past `FRESH`, so it sets no `lag` and adds nothing.
it.each([
  ['the clock is set back', () => vi.setSystemTime(Date.now() - 3_600_000)],
  ['a position lies ahead', () => hearLate(20, -3600)],
  ['an old position comes late', () => hearLate(0, 60)],
])('goes on without a gap when %s', (_case, happen) => {
  happen();
  for (let metres = 40; metres <= 200; metres += 20) {
    pass(1);
    hear(metres, 20);
  }
  expect(figures()).toEqual({ dst: 200, dur: 10, ec: 11, tps: 72 });
  const { ts } = recorder.track.at(-1)!;
  expect(ts - recorder.track[0]!.ts).toBe(10);
});
