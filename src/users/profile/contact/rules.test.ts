/*
 * Checks which contacts may replace a stored one and how a number is put together for the server.
 */
import { expect, it } from 'vitest';
import { getCountryFromCountries } from '../../../store/constants/callingCodes';
import { type Contact, findMistake, recordOf } from './rules';

const [india, nepal] = (['IN', 'NP'] as const).map(
  (code) => getCountryFromCountries('ctrc', code)!,
) as [never, never];

// The last row becomes `+977+919000000001`, as just the chosen country's calling code is removed;
// the second plus sign makes it no number.
it.each<[Contact, string, string | undefined]>([
  [{ eml: 'a@b.in' }, 'c@d.in', undefined],
  [{ eml: 'a@b' }, 'c@d.in', 'INVALID_EML_MSG'],
  [{ eml: 'a@b.in' }, 'a@b.in', 'PLEASE_CHANGE_VALUE_TO_EDIT'],
  [{ num: ' ', country: india }, '+919000000001', 'EMPTY_MOB_MSG'],
  [{ num: '90000 00001', country: india }, '+919000000001', 'PLEASE_CHANGE_VALUE_TO_EDIT'],
  [{ num: '900000001', country: india }, '+919000000001', 'MOBILE_ERROR'],
  [{ num: '9000000001', country: nepal }, '+919000000001', undefined],
  [{ num: '+91 90000 00001', country: nepal }, '+9779000000001', 'MOBILE_ERROR'],
])('%j in place of %s', (contact, stored, mistake) => {
  expect(findMistake(contact, stored)).toBe(mistake);
});

// `+91 90000-00001` loses its space and dash, then its `+91`, and gets that back in front once.
it.each(['90000 00001', '+91 90000-00001'])('sends %s with its calling code, once', (num) => {
  expect(recordOf({ num, country: india })).toEqual({
    ...{ isd: '+91', iso: 'IN', cmob: '+919000000001' },
  });
});
