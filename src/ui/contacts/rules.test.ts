/*
 * Checks how written numbers are reduced to ten digits, how people become sorted rows, and how a
 * search keeps the places of the whole list.
 */
import { expect, it, test } from 'vitest';
import { contactRows, formatNumber, found } from './rules';

// The escapes are invisible direction marks, a no-break space and non-breaking hyphens. The eleven
// digits have no leading 0 to drop, so they are refused.
test.each([
  ['+91 98290-12345', '9829012345'],
  ['098290 12345', '9829012345'],
  ['(98290) 12345', '9829012345'],
  ['\u202a+91 98290\u00a012345\u202c', '9829012345'],
  ['+91\u201198290\u201112345', '9829012345'],
  ['2829012345', undefined],
  ['98290123456', undefined],
  ['', undefined],
])('the number %j is taken for %j', (written, number) => {
  expect(formatNumber(written)).toBe(number);
});

it('lists each mobile number of a person once, by initials', () => {
  const numbers = ['9829012345'];
  const rows = contactRows([
    { givenName: 'Bina', familyName: '', numbers },
    { givenName: 'Asha', familyName: 'bose', numbers: ['+91 98290 12345', '098290-12345', '2'] },
    { givenName: 'Anil', familyName: '', numbers },
    { givenName: '', familyName: 'Sharma', numbers },
    { givenName: 'Nobody', familyName: '', numbers: ['0141 123'] },
  ]);
  // Asha's first two numbers both become 9829012345 and give one row, while "2" is dropped.
  expect(rows.map(({ initials, fullName, number }) => [initials, fullName, number])).toEqual([
    ['A', 'Anil', '9829012345'],
    ['AB', 'Asha bose', '9829012345'],
    ['B', 'Bina', '9829012345'],
    ['S', 'Sharma', '9829012345'],
  ]);
});

it('finds names by any part, and knows their places in the whole list', () => {
  // The spaces around the searched text are trimmed and case is ignored, so places 1 and 2 match.
  const people = ['Rahul', 'Sriram', 'RAMESH'].map((fullName) => ({ fullName }));
  expect(found(people, ' ram ', 'fullName').map(({ index }) => index)).toEqual([1, 2]);
  expect(found(people, '', 'fullName')).toHaveLength(3);
});
