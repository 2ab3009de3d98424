/*
 * Checks the long and short text of each kind of statistic, the options of `getStatLabel`, and the
 * sample axis for empty graphs.
 */
import { describe, expect, it, test } from 'vitest';
import { getDummyYAxisPoints, getStatLabel } from './statLabels';

// Columns are the statistic, the raw value, the long text and the short one. Raw values are in
// metres, seconds and km/h, and a null ride score reads as full.
test.each([
  ['distance', 12_345, '12.35 km', '12 km'],
  ['distance', 150_000_000, '150000.00 km', '1.5L km'],
  ['duration', 65, '1 min', '1m 5s'],
  ['duration', 3725, '1 hr 2 min', '1h 2m'],
  ['duration', 0, '0 min', '0m 0s'],
  ['topSpeed', 249.4, '249 km/h', '249 km/h'],
  ['topSpeed', 260, '250 km/h', '250 km/h'],
  ['fuelConsumption', 1, '1.00 litre', '1.00 L'],
  ['fuelConsumption', 2, '2.00 litres', '2.00 L'],
  ['fuelSpending', 200_000, '₹200000', '₹2L'],
  ['fCostPerKM', 2.345, '₹2.35', '₹2.3'],
  ['emissionSaved', 1.26, '1.3 kg', '1 kg'],
  ['batteryStatus', 80, '80%', '80%'],
  ['rideScore', null, '100%', '100%'],
  ['rideScore', 'New', 'New', 'New'],
  ['anything else', 7.6, '8', '8'],
])('%s %s', (type, value, text, short) => {
  expect(getStatLabel(value, type)).toBe(text);
  // Undefined decimals leave each writer its own default, which may differ between the two forms.
  expect(getStatLabel(value, type, undefined, false, true)).toBe(short);
});

describe('a caller', () => {
  it('chooses the decimals, and whether a zero shows', () => {
    expect(getStatLabel(1234, 'distance', 1)).toBe('1.2 km');
    expect(getStatLabel(0, 'distance')).toBe('0.00 km');
    expect(getStatLabel(0, 'distance', undefined, true)).toBe('');
  });

  it('gets an axis for a graph without values', () => {
    // Marks are multiples of 1800 seconds, from one to five steps.
    expect(getDummyYAxisPoints('duration')).toEqual({
      100: '30m 0s',
      200: '1h 0m',
      300: '1h 30m',
      400: '2h 0m',
      500: '2h 30m',
    });
    // No sample step exists for this statistic, so it has no marks.
    expect(getDummyYAxisPoints('rideScore')).toEqual({});
  });
});
