import { expect, test } from 'vitest';
import { getLabel } from '../../store';
import { answerOf, deletionOf, failureText } from './answers';
import type { Outcome } from './request';

const refused = (data: unknown, status = 400): Outcome<unknown> => ({
  ok: false,
  outcome: 'answer',
  status,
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

test.each([
  [refused('', 400), true],
  [refused('', 503), false],
  [silent, false],
])('only a decision of the server is a refusal: %j', async (outcome, isRefused) => {
  expect(await answerOf(Promise.resolve(outcome))).toMatchObject({ ok: false, isRefused });
});

test('what was gone before counts as deleted, and nothing else that is refused', async () => {
  const ended = async (status: number) =>
    (await deletionOf(Promise.resolve(refused('', status)))).ok;
  expect([await ended(404), await ended(403)]).toEqual([true, false]);
});
