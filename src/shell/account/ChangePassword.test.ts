/*
 * Checks findFault with at least one row for each label it can return, and one for passwords that
 * may be sent.
 */
import { expect, it } from 'vitest';
import { findFault } from './ChangePassword';

// 'Longest' and 'Longer' differ from their partners only in case, which must count.
it.each([
  ['', 'longer', 'longer', 'MANDATORY_FIELD_ERROR'],
  ['short', 'longer', 'longer', 'STRONG_PWD_MSG'],
  ['longer', 'short', 'short', 'STRONG_PWD_MSG'],
  ['longer', 'longest', 'Longest', 'PWD_DIFFERENT_MSG'],
  ['longer', 'longer', 'Longer', 'PWD_DIFFERENT_MSG'],
  ['longer', 'longer', 'longer', 'OLD_NEW_PWD_SAME_ERROR'],
  ['longer', 'longest', 'longest', undefined],
])('finds what is wrong with %j, %j and %j', (present, wanted, repeated, fault) => {
  expect(findFault({ present, wanted, repeated })).toBe(fault);
});
