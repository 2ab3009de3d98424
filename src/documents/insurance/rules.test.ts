/*
 * Checks the rules of the insurance: the stage that follows from a policy and the user's own
 * steps, the choice among several policies, the completeness of the details and the lowest age.
 * One `now`, taken when the tests load, goes into both the data and the calls, so no case depends
 * on how long the tests run.
 */
import { expect, it } from 'vitest';
import { ONE_DAY_MS } from '../../base/time/boundaries';
import { isComplete, latestBirth, latestPolicy, NOBODY, stageOf, trimmed } from './rules';

const now = Date.now();
const row = { appliedTs: null, approvedTs: null, validTill: null };
/**
 * The rules only ask whether there is an approval time, so 1 is as good as a real one.
 */
const issued = (validTill: number | null) => ({ ...row, approvedTs: 1, validTill });
/**
 * Two days back, as the last day counts whole: at any hour its end lies before `now`.
 */
const over = issued(now - 2 * ONE_DAY_MS);

// Own steps count against a limit: details sent two days ago exceed the one day allowed and give
// 'bought' again. A payment matters after the end only if it is later than that end, so one of 300
// days ago leaves 'ended', one of now gives 'paid'.
it.each([
  ['offered', undefined, {}],
  ['paid', undefined, { paid: now - 9 * ONE_DAY_MS }],
  ['bought', row, { paid: now }],
  ['applied', row, { sent: now }],
  // The insurer has not kept them.
  ['bought', row, { sent: now - 2 * ONE_DAY_MS }],
  ['applied', { ...row, appliedTs: now }, {}],
  ['issued', issued(null), { sent: now }],
  // Its last day has begun, maybe at this very moment.
  ['issued', issued(now), {}],
  ['ended', over, { paid: now - 300 * ONE_DAY_MS }],
  ['paid', over, { paid: now }],
])('nobody pays or tells twice: %s', (stage, policy, own) => {
  expect(stageOf(policy, own, now)).toBe(stage);
});

it('goes by the policy that covers longest, then by the one to come, then by the last one', () => {
  const [next, first, second] = [row, issued(now + ONE_DAY_MS), issued(now + 9 * ONE_DAY_MS)];
  const older = issued(now - 400 * ONE_DAY_MS);
  // Sorted by their ends this is `second`, `first`, `next`, `over`, `older`, because a policy
  // without approval counts as ending at `now`: behind those still valid, before those that are
  // over.
  expect(latestPolicy([older, over, next, first, second], now)).toBe(second);
  expect(latestPolicy([older, over, next], now)).toBe(next);
  expect(latestPolicy([older, over], now)).toBe(over);
});

it('wants every detail, and sends none with blanks around it', () => {
  // A `dob` of -1 is just before 1970 and a valid birth; only 0 means that none is chosen.
  const insured = { nm: ' Asha Rao ', dob: -1, gender: 'Female', nomNm: 'Ravi ', nomRltn: 'Son' };
  expect(isComplete(insured)).toBe(true);
  expect(trimmed(insured)).toMatchObject({ nm: 'Asha Rao', nomNm: 'Ravi' });
  for (const name of Object.keys(insured) as (keyof typeof insured)[]) {
    expect(isComplete({ ...insured, [name]: NOBODY[name] })).toBe(false);
  }
  expect(isComplete({ ...insured, nm: '  ' })).toBe(false);
});

it('insures nobody below 18', () => {
  const day = (year: number, month: number, date: number) => new Date(year, month, date).getTime();
  expect(latestBirth(day(2026, 6, 14))).toBe(day(2008, 6, 14));
  // Months count from 0, so this is 29 February 2028. The year 2010 has no such day, and
  // `setFullYear` moves on to 1 March.
  expect(latestBirth(day(2028, 1, 29))).toBe(day(2010, 2, 1));
});
