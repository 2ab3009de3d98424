import { expect, test } from 'vitest';
import { getLabel } from '../../store';
import { failureText } from './answers';
import type { Outcome } from './request';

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
