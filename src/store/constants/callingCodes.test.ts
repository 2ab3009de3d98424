/*
 * Checks how a number splits and that the lookup by `ctrc` yields the very record that opens the
 * dual-auth list.
 */
import { expect, test } from 'vitest';
import { getCountriesWithDualAuth, getCountryFromCountries, getNumAndIsd } from './callingCodes';

test('a number is split after the calling code that it begins with', () => {
  expect(getNumAndIsd('+919876543210')).toEqual({ num: '9876543210', isd: '+91' });
  // No `isd` can match without the leading plus.
  expect(getNumAndIsd('9876543210')).toBeNull();
  expect(getNumAndIsd(null)).toBeNull();
  expect(getCountryFromCountries('ctrc', 'IN')).toBe(getCountriesWithDualAuth()[0]);
});
