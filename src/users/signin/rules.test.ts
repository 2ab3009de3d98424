import { expect, test } from 'vitest';
import type { Outcome } from '../../net';
import { getLabel } from '../../store/labels';
import '.';
import { failureText, nextStep } from './rules';
import { firstFault, isComplete } from './signup/form';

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

const refused = (data: unknown): Outcome<unknown> => ({
  ok: false,
  outcome: 'answer',
  status: 400,
  data,
});
const silent = { ok: false, outcome: 'no answer', status: 0, data: undefined } as const;

test.each([
  [refused('Wrong password.'), 'Wrong password.'],
  [refused({ msg: 'Wrong code.' }), 'Wrong code.'],
  [refused({ text: 'Too many phones.', link: 'https://help.example' }), 'Too many phones.'],
  [refused(undefined), getLabel('SOMETHING_WRONG')],
  [refused({ msg: 17 }), getLabel('SOMETHING_WRONG')],
  [silent, getLabel('UNABLE_TO_CONNECT')],
])('every failure has its words: %j', (outcome, words) => {
  expect(failureText(outcome)).toBe(words);
});

test('the form tells one fault after the other', () => {
  const city = { idx: 290, nm: 'Jaipur', sid: 29 };
  const good = { uh: 'asha', pwd: ' blanks ', nm: 'Asha Rao', eml: 'asha@example.com', city };
  const bad = { uh: 'as-ha', pwd: 'short', nm: 'आशा', eml: 'asha', city: null };
  const told = ['nm', 'pwd', 'uh', 'eml', 'city'] as const;
  let form: Parameters<typeof firstFault>[0] = bad;
  for (const field of told) {
    expect(firstFault(form)).toBe(field);
    form = { ...form, [field]: good[field] };
  }
  expect(firstFault(form)).toBeUndefined();
  expect(isComplete(form)).toBe(true);
  expect(isComplete({ ...form, city: null })).toBe(false);
});
