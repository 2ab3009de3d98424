/*
 * Checks India's derived fields, the order of the other names and that no `gid` repeats, since the
 * set would then be shorter than the list.
 */
import { expect, test } from 'vitest';
import { getCountries } from './countries';

test('India stands first and the others follow by name', () => {
  const [india, ...others] = getCountries();
  expect(india).toEqual({
    nm: 'India',
    isd: '+91',
    gid: 1269750,
    ctrc: 'IN',
    isdNm: '(+91) India',
    flag: '🇮🇳',
  });
  const names = others.map(({ nm }) => nm);
  expect(names).toEqual([...names].sort());
  expect(new Set(getCountries().map(({ gid }) => gid)).size).toBe(getCountries().length);
});
