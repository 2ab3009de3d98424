/*
 * Checks which statistics accompany distance and duration, what electric driving saves per
 * kilometre, and the moment from which riding scores exist.
 */
import { expect, test } from 'vitest';
import { getEVStatMap } from './electricSavings';
import { getStatsListByType, RIDE_SCORE_START_TS } from './statistics';

test.each([
  [
    'petrol when the fuel is unknown',
    undefined,
    1,
    ['fuelConsumptionInLts', 'fuelConsumptionInRs'],
  ],
  ['electricity', 3, 1, ['emissionSaved', 'fcSaving']],
  ['gas', 4, 2, []],
  ['public transport, whatever its fuel', 3, 6, []],
])('distance and duration are shown with what belongs to %s', (_, fuel, vehicle, added) => {
  const lists = getStatsListByType(fuel, vehicle);
  expect(lists.distance).toEqual(['distance', 'duration', ...added]);
  expect(lists.duration).toEqual(['duration', 'distance', ...added]);
});

test('electricity saves the difference of the running costs', () => {
  expect(getEVStatMap(1)).toEqual({
    carbonEmissionPerKm: 0.432,
    fuelSavedPerKm: 1.75,
    fuelCostPerKm: 2,
    evCostPerKm: 0.25,
  });
  // Fuel cost less electric cost, by the rows in vehicleTypes.ts: 5 - 0.65 = 4.35, 3 - 0.4 = 2.6
  // and 15 - 2 = 13.
  expect([2, 3, 4].map((type) => getEVStatMap(type).fuelSavedPerKm)).toEqual([4.35, 2.6, 13]);
  expect(getEVStatMap(7)).toMatchObject({ fuelSavedPerKm: 0, carbonEmissionPerKm: 0.432 });
});

test('riding scores begin with a day in India', () => {
  // Midnight at +05:30 is 18:30 UTC of the day before, which in a leap year is 29 February.
  expect(RIDE_SCORE_START_TS).toBe(Date.parse('2024-03-01T00:00:00+05:30'));
});
