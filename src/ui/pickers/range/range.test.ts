/*
 * Checks how ranges are proposed and bounded, with the clock held at 10 March 2026, 14:00, so that
 * "today" is fixed.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { daysFor, firstRange, wholeDays } from './rules';

const at = (day: number, hour = 0) => new Date(2026, 2, day, hour).getTime();
/**
 * Whole seconds without milliseconds, as wholeDays sets them.
 */
const endOf = (day: number) => new Date(2026, 2, day, 23, 59, 59).getTime();

beforeEach(() => void vi.useFakeTimers({ now: at(10, 14) }));
afterEach(() => vi.useRealTimers());

it('proposes the days of an option, as far as there is anything in them', () => {
  const limits = { minDate: at(2, 9), maxDate: at(8, 17) };
  expect(firstRange(at(5), {})).toEqual({ from: at(5), to: endOf(10) });
  // A start of 0 counts as none, so the proposal is today alone.
  expect(firstRange(0, {})).toEqual({ from: at(10), to: endOf(10) });
  expect(firstRange(at(1), limits)).toEqual({ from: at(2), to: endOf(8) });
  // Both ends are now, which lies past the upper limit, so both fall back to 8 March.
  expect(firstRange(0, limits)).toEqual({ from: at(8), to: endOf(8) });
});

it('lets neither end pass the other, nor the range pass today or what there is', () => {
  const range = wholeDays({ from: at(4, 15), to: at(6, 8) });
  expect(daysFor('from', range, {})).toEqual({ from: 0, to: endOf(6) });
  expect(daysFor('to', range, {})).toEqual({ from: at(4), to: at(10) });
  const limits = { minDate: at(5, 9), maxDate: at(5, 17) };
  // Limits are passed on with their hours, not widened to whole days.
  expect(daysFor('from', range, limits)).toEqual({ from: at(5, 9), to: at(5, 17) });
  expect(daysFor('to', range, limits)).toEqual({ from: at(5, 9), to: at(5, 17) });
});
