/*
 * Checks how a range picks its rows, how the sentence is worded, and which speed limit each kind
 * of vehicle gets.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { explain, flavourOf, sentenceOf } from './rules';

const at = (year: number, month: number, day: number) => new Date(year, month - 1, day).getTime();
const span = (frTs: number, toTs: number) => ({ frTs, toTs });

// The clock stands still in June 2026, so the wording does not depend on the day of the run: dates
// in 2025 name their year, June 19 does not.
beforeEach(() => void vi.useFakeTimers({ now: at(2026, 6, 20) }));
afterEach(() => void vi.useRealTimers());

it.each([
  ['a day by its rides', span(at(2026, 6, 19), at(2026, 6, 20)), 'ride'],
  ['a month by its days', span(at(2026, 5, 1), at(2026, 6, 1)), 'day'],
  ['a week across the end of a month by months', span(at(2026, 5, 29), at(2026, 6, 5)), 'month'],
])('lists %s', (_, range, flavour) => expect(flavourOf(range)).toBe(flavour));

it('tells in a sentence how often something has happened', () => {
  expect(sentenceOf('SUDDEN_BRAKE', 1, 1_234_400, span(at(2025, 3, 1), at(2025, 4, 1)))).toBe(
    'Between March 1, 2025 and March 31, 2025, over 1,234 km, you braked suddenly once.',
  );
  // 9600 m round to 10 km, and a span of a single day reads "On" instead of "Between".
  expect(sentenceOf('OVERSPEED', 0, 9600, span(at(2026, 6, 19), at(2026, 6, 20)))).toBe(
    'On June 19, over 10 km, you went too fast 0 times.',
  );
});

it('knows from which speed on a vehicle is too fast', () => {
  expect(explain('OVERSPEED', true).description).toContain('80kmph');
  expect(explain('OVERSPEED', false).description).toContain('100kmph');
});
