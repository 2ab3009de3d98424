/*
 * Checks the rules of signing in without rendering a page: which step follows from the server's
 * answer, how cities are searched and titled, and in which order the sign-up form reports its
 * faults.
 */
import { expect, test } from 'vitest';
import { citiesWith, nextStep, titled } from './rules';
import { firstFault, isComplete } from './signup/form';

// The rows also fix what wins: a waiting code or an exhausted limit comes before a password, and a
// `msg` does not stop a verified number that has one.
test.each([
  [undefined, 'signUp'],
  [{ otpwait: true, pwd: true, mbv: true }, 'awaitCode'],
  [{ limitexhaust: true, pwd: true, mbv: true }, 'noMoreCodes'],
  [{ pwd: true, mbv: true, msg: 'Hello' }, 'logIn'],
  [{ pwd: true, mbv: false }, 'enterCode'],
  [{ pwd: true, msg: 'Not today.' }, { refusal: 'Not today.' }],
  [{}, 'enterCode'],
])('a number of which the server says %j leads to %j', (known, step) => {
  expect(nextStep(known)).toEqual(step);
});

test('cities are found by any part of their names, and told apart by their states', () => {
  const states = [
    { idx: 1, nm: 'Bihar' },
    { idx: 2, nm: 'Maharashtra' },
  ];
  // Only index 1 lies in Bihar, so the two cities named Aurangabad, 1 and 3, differ by state
  // alone.
  const cities = ['Navi Mumbai', 'Aurangabad', 'Mumbai', 'Aurangabad'].map((nm, i) => ({
    ...{ idx: i, nm, sid: i === 1 ? 1 : 2 },
  }));
  const found = (text: string) =>
    citiesWith(titled(cities, states), text).map(({ idx, title }) => `${idx} ${title}`);
  // The search ignores case, and the result does not keep the order of the list: 2 comes before 0.
  // A name that occurs once gets no state.
  expect(found('MUM')).toEqual(['2 Mumbai', '0 Navi Mumbai']);
  expect(found('aura')).toEqual(['1 Aurangabad, Bihar', '3 Aurangabad, Maharashtra']);
});

test('the form tells one fault after the other', () => {
  const city = { idx: 290, nm: 'Jaipur', sid: 29 };
  const good = { uh: 'asha', pwd: ' blanks ', nm: 'Asha Rao', eml: 'asha@example.com', city };
  // Every field is wrong at once, so the test sees which one is reported first.
  const bad = { uh: 'as-ha', pwd: 'short', nm: 'आशा', eml: 'asha', city: null };
  const told = ['nm', 'pwd', 'uh', 'eml', 'city'] as const;
  let form: Parameters<typeof firstFault>[0] = bad;
  // Each round mends the field just reported, which brings up the next one; the order of `told` is
  // thus the order under test.
  for (const field of told) {
    expect(firstFault(form)).toBe(field);
    form = { ...form, [field]: good[field] };
  }
  expect(firstFault(form)).toBeUndefined();
  expect(isComplete(form)).toBe(true);
  expect(isComplete({ ...form, city: null })).toBe(false);
});
