/*
 * Checks the calculations behind the pickers and the digit entry of the odometer, without
 * rendering a component.
 */
import { expect, it } from 'vitest';
import { enterDigits } from '../kit/OdometerFields';
import { fromFieldText, toFieldText } from './fieldText';
import { timeOfDay } from './timeOfDay';
import { entryAt, offsetOf } from './wheel';

// Twelve counts as hour 0 of its half of the day, so 12:15 AM is 15 × 60,000 = 900,000 ms.
it.each([
  [{ hr: 12, min: 15, mer: 'AM' }, 900_000, '12:15 AM'],
  [{ hr: 12, min: 0, mer: 'PM' }, 43_200_000, '12:00 PM'],
  [{ hr: 5, min: 30, mer: 'PM' }, 63_000_000, '05:30 PM'],
] as const)('%j is %i ms after midnight', (time, ms, text) => {
  expect(timeOfDay(time)).toEqual({ ms, text });
});

it('reports entries of a wheel alone, however far it is turned', () => {
  // The offset is 7 × 45 = 315, and floor(382.5 / 45) - 1 gives 7 again.
  expect(entryAt(offsetOf(7, 45), 45, 12)).toBe(7);
  expect(entryAt(-200, 45, 12)).toBe(0);
  expect(entryAt(5000, 45, 12)).toBe(11);
});

it('reads back the day and the time that a field shows', () => {
  const base = new Date(2026, 1, 28, 13, 5);
  expect(toFieldText('date', base)).toBe('2026-02-28');
  // A date field holds no hour, so 13:05 comes from the base.
  expect(fromFieldText('date', '2024-02-29', base)).toEqual(new Date(2024, 1, 29, 13, 5));
  expect(fromFieldText('time', '07:45', base)).toEqual(new Date(2026, 1, 28, 7, 45));
  // An empty text splits into a single part; the second is undefined, so nothing is picked.
  expect(fromFieldText('date', '', base)).toBeUndefined();
});

// Text longer than one digit runs on into the next boxes, and what goes beyond six digits is
// dropped.
it.each([
  ['', 0, '4', '4'],
  ['12', 2, '3', '123'],
  ['000123', 5, '', '00012'],
  ['00', 2, '123456', '123456'],
  ['1', 1, '23456789', '123456'],
])('an odometer of "%s" whose box %i gets "%s" reads "%s"', (digits, box, text, expected) => {
  expect(enterDigits(digits, box, text)).toBe(expected);
});
