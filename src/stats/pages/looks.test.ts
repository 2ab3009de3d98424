/*
 * Checks the plain functions that turn statistics into what the screens show: the cards a vehicle
 * gets, the band of a score, changes in percent, and the texts of figures and ranges. Nothing is
 * rendered; each case calls a function and compares its result. Before each test the store is
 * started anew and the clock is set, since the range texts depend on today's date.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { FUEL_TYPES, vehConventions } from '../../store/constants';
import { startTestStore } from '../../store/testing';
import type { ThemePalette } from '../../ui/theme';
import { daysText, rangeText } from '../range/texts';
import { getRidingScoreData } from './bands';
import { getStatCards, type ShownStat } from './cards';
import { changeOf, type ShownTotals } from './change';
import { figurePieces } from './home/figureTexts';
import '../labels';
import '../../texts/labels';

// Noon on 20 June 2026 in local time, as months count from 0 here. The cases below rely on that
// year: a day in 2026 is written without its year, one in 2025 with it.
beforeEach(() => {
  startTestStore();
  vi.useFakeTimers({ now: new Date(2026, 5, 20, 12) });
});
afterEach(() => void vi.useRealTimers());

it.each([
  ['petrol', {}, 'JOURNEY SPEED FUEL'],
  ['electric', { ftyp: FUEL_TYPES.ELECTRIC }, 'JOURNEY SPEED ENERGY'],
  ['gas', { ftyp: FUEL_TYPES.CNG }, 'JOURNEY SPEED'],
  ['a bus', { typ: vehConventions.publicTransport }, 'JOURNEY SPEED'],
  ['a cycle', { typ: vehConventions.cycle }, 'JOURNEY SPEED'],
  ['any object', { typ: vehConventions.other }, 'JOURNEY SPEED FUEL'],
])('cards for %s', (_, vehicle, keys) => {
  expect(getStatCards(vehicle).map(({ key }) => key)).toEqual(keys.split(' '));
});

// The upper limit belongs to the lower band: 90 is still GOOD, 90.5 is EXCELLENT. Zero has a title
// of its own, while null lands in the lowest band.
it.each([
  [0, '-'],
  [40, 'POOR'],
  [70, 'AVERAGE'],
  [90, 'GOOD'],
  [90.5, 'EXCELLENT'],
  [null, 'POOR'],
])('a score of %s is %s', (score, title) => {
  expect(getRidingScoreData(score, {} as ThemePalette).title).toBe(title);
});

// From 10 to 15 is +50 percent and from 4 to 3 is -25. A rise from zero is Infinity, zero to zero
// is no change, and without earlier totals the change is null.
it('compares each figure with the time before', () => {
  const totals = (distance: number, duration: number, topSpeed: number) =>
    ({ distance, duration, topSpeed, rideScoreCounts: {} }) as unknown as ShownTotals;
  expect(changeOf(totals(15, 3, 5), totals(10, 4, 0))).toEqual({
    distance: 50,
    duration: -25,
    topSpeed: Infinity,
  });
  expect(changeOf(totals(0, 1, 1), totals(0, 1, 1)).distance).toBe(0);
  expect(changeOf(totals(1, 1, 1), undefined).distance).toBeNull();
});

// Distances go in as metres and durations as seconds. Seconds are dropped once there are hours.
it.each<[ShownStat, number, string]>([
  ['distance', 31_449, '31.4 km'],
  ['duration', 0, '0 m 0 s'],
  ['duration', 59, '0 m 59 s'],
  ['duration', 3600, '1 h 0 m'],
  ['topSpeed', 260, '260.0 km/h'],
  ['fuelSpending', 92, '₹ 92.0'],
])('writes a %s of %s as %s', (stat, value, text) => {
  expect(
    figurePieces(stat, value)
      .map((piece) => piece.text)
      .join(' '),
  ).toBe(text);
});

describe('the days of a range', () => {
  // Takes months from 1, so `at(6, 3)` is midnight on 3 June.
  const at = (month: number, day: number, year = 2026) => new Date(year, month - 1, day).getTime();
  const range = (frTs: number, toTs: number, more = {}) =>
    ({ label: 'CUSTOM', custom: true, frTs, toTs, ...more }) as const;
  // The end of a range is exclusive: from 14 June to 21 June reads as Jun 14 - Jun 20.
  it.each([
    [range(at(6, 3), at(6, 4)), 'June 3'],
    [range(at(6, 3, 2025), at(6, 4, 2025)), 'June 3 2025'],
    [
      range(at(6, 14), at(6, 21), { label: 'LAST_N_DAYS', prop: 7, custom: undefined }),
      'Jun 14 - Jun 20 (Last 7 days)',
    ],
    [range(at(12, 1, 2025), at(2, 1)), 'Dec 1 2025 - Jan 31 2026'],
  ])('%o', (chosen, text) => {
    expect(rangeText(chosen)).toBe(text);
  });
  it('are told with the weekday when there is but one', () => {
    expect(daysText(range(at(6, 20), at(6, 21)))).toBe('Saturday, June 20');
  });
});
