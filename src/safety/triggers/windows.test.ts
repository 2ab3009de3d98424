/*
 * Tests the daily windows of schedules: when a turn runs, how long to skip it, when its start is
 * announced and how its end is stored. All times are built from one fixed local midnight, so 25
 * hours means one o'clock on the following day.
 */
import { describe, expect, it } from 'vitest';
import { runningTurn, skipUntil, startsSoon, withEndAfterStart } from './windows';

const HOUR = 3_600_000;
/** A time of the third of May, or with more than 24 hours of the days after. */
const at = (hours: number, ms = 0) => new Date(2026, 4, 3).getTime() + hours * HOUR + ms;

const day = { sts: 9 * HOUR, ets: 18 * HOUR };
const night = { sts: 22 * HOUR, ets: 30 * HOUR };
const morning = { sts: 0, ets: 6 * HOUR };

// Both ends are exclusive. A turn is skipped by when it began: at 25 hours the night turn of 22 is
// still left out by a `skipTill` of 24.
it.each([
  ['at the very start', day, at(9), false],
  ['just after it', day, at(9, 1), true],
  ['at the very end', day, at(18), false],
  ['before midnight', night, at(23), true],
  ['after midnight', night, at(1), true],
  ['after its end', night, at(6), false],
  ['that is skipped today', { ...day, skipTill: at(24) }, at(12), false],
  ['that was skipped yesterday', { ...day, skipTill: at(0) }, at(12), true],
  ['whose skipped turn runs over midnight', { ...night, skipTill: at(24) }, at(25), false],
  ['without length', { sts: 9 * HOUR, ets: 9 * HOUR }, at(9), false],
])('a window %s', (_when, window, now, runs) => {
  expect(runningTurn(window, now) !== undefined).toBe(runs);
});

// A window from midnight to 6 has to be skipped until 6, not 24: the next turn begins exactly at
// 24 and would be left out too.
describe('skipping a turn', () => {
  it.each([
    ['by day', day, at(12), at(24)],
    ['before midnight', night, at(23), at(24)],
    ['after midnight', night, at(1), at(6)],
    ['that begins at midnight', morning, at(1), at(6)],
  ])('%s leaves the next one alone', (_when, window, now, until) => {
    const skipped = { ...window, skipTill: skipUntil(window, now) };
    expect(skipped.skipTill).toBe(until);
    expect(runningTurn(skipped, now)).toBeUndefined();
    expect(runningTurn(skipped, now + 24 * HOUR)).toBeDefined();
  });
});

it.each([
  [at(8), undefined],
  [at(8, 1), at(9)],
  [at(9, -1), at(9)],
  [at(9), undefined],
])('announces a start within the hour only', (now, start) => {
  expect(startsSoon(day, now)).toBe(start);
});

// The end is first cut to one day: 30 becomes 6, which stays after a start at 5, while 24 becomes
// 0 and is moved behind 22 again.
it.each([
  [22, 6, 30],
  [5, 30, 6],
  [22, 24, 24],
  [9, 9, 9],
])('a window from %i to %i ends at %i', (start, end, stored) => {
  expect(withEndAfterStart(start * HOUR, end * HOUR)).toBe(stored * HOUR);
});
