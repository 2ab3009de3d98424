/*
 * Checks the number, speed and radius formatters by exact result, mostly at the values where their
 * output changes form.
 */
import { expect, test } from 'vitest';
import {
  getCommaSeperatedVal,
  getDigits,
  getNearest,
  getSixDigitOdo,
  getTimeInMinsAndSecs,
} from './numbers';
import { getFilteredSpeed, getRadiusInMAndKM } from './units';

// Each row calls its function while the table is built. With 347, two digits mean a step of 10 and
// so 350; by default the step is 100, which gives 300, or 400 when rounding up.
test.each([
  [getCommaSeperatedVal(999), '999'],
  [getCommaSeperatedVal(1000), '1,000'],
  [getCommaSeperatedVal(100_000), '1,00,000'],
  [getCommaSeperatedVal(1_234_567), '12,34,567'],
  [getCommaSeperatedVal(1_234_567.891), '12,34,567.89'],
  [getCommaSeperatedVal(-100.5), '-100.50'],
  [getSixDigitOdo(812.9), '000812'],
  [getSixDigitOdo(1_234_567), '1234567'],
  [getFilteredSpeed(42), '42.0'],
  [getFilteredSpeed(312), '250'],
  [getRadiusInMAndKM(0), '0.00'],
  [getRadiusInMAndKM(1000), '1000m'],
  [getRadiusInMAndKM(1000.4), '1.0km'],
  [getTimeInMinsAndSecs(3_725_900), '62:05'],
  [getTimeInMinsAndSecs(Number.NaN), ''],
  [getDigits(0.5), 0],
  [getDigits(1000), 4],
  [getNearest(347), 300],
  [getNearest(347, undefined, true), 400],
  [getNearest(347, 2), 350],
])('%s is %s', (written, expected) => expect(written).toBe(expected));
