/*
 * Checks on which days a plan is due and which words, colours and day counts go with its end. The
 * clock stands still, so that the distances in the tables are exact, and the test store is started
 * before each case.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Realm } from '../../store';
import { startTestStore } from '../../store/testing';
import { planBadge, planBadgeOfHome, planLine } from './badges';
import { planStatus } from './plans';
import { dueValue } from './rules';

const DAY = 86_400_000;
const HOUR = DAY / 24;
/**
 * Months count from 0, so this is 10 March, 14:00 local time. Thus 13 hours earlier is still
 * today, and 15 hours earlier is yesterday.
 */
const NOW = new Date(2026, 2, 10, 14).getTime();

// Only `Date` is faked; timers go on as usual for whatever waits on them.
beforeAll(() => vi.useFakeTimers({ now: NOW, toFake: ['Date'] }));
afterAll(() => vi.useRealTimers());
beforeEach(startTestStore);

// Days are rounded down: 30.9 gives 30, which is due, and 29.9 gives 29, which is not. Exactly 90
// days after the end is still -1; one hour more gives -91.
it.each([
  [31, null],
  [30.9, 30],
  [29.9, null],
  [16, null],
  [15.9, 15],
  [0.4, 0],
  [0, 0],
  [-0.2, -1],
  [-90, -1],
  [-90 - 1 / 24, -91],
])('a plan that ends in %d days is due with %s', (days, due) => {
  // A `promtTs` of 0 means that the user was not told yet.
  expect(dueValue({ sed: NOW + days * DAY, promtTs: 0 })).toBe(due);
});

it.each([
  ['today', 30, NOW - 13 * HOUR, null],
  ['yesterday', 30, NOW - 15 * HOUR, 30],
  ['today, but its last week has begun', 7, NOW, 7],
])('the user was told %s', (_when, days, promtTs, due) => {
  expect(dueValue({ sed: NOW + days * DAY, promtTs })).toBe(due);
});

/** Each with the days that its status has. */
it.each([
  [new Date(2026, 2, 10, 23, 59), 'Ends today', 'Ends today', 0],
  [new Date(2026, 2, 10, 13, 59), 'Ended', 'Ended', 0],
  [new Date(2026, 2, 11, 0, 30), '1 day', '1 day left', 1],
  [new Date(2026, 2, 25, 12), '15 days', '15 days left', 15],
  [new Date(2026, 2, 9, 10), 'Ended', 'Ended', 1],
  [new Date(2025, 11, 10), 'Ended', 'Ended', 90],
  [new Date(2025, 11, 9), 'SIM blocked', 'Ended', 91],
])('a plan with its end on %s', (end, badge, badgeOfHome, days) => {
  // Days count from midnight: half past midnight tomorrow is 1 day, though just 10.5 hours away.
  const [sed, plan] = [end.getTime(), { idx: 1, uid: 1, did: 70, spd: 1, sst: 0 }];
  Realm.write(() => Realm.create('DevSubscriptions', { ...plan, sed }));
  expect([planBadge(70)?.text, planBadgeOfHome(70)?.text]).toEqual([badge, badgeOfHome]);
  expect(planStatus(70)).toMatchObject({ days, endDate: sed });
  expect([planBadge(71), planStatus(70, true), planStatus(null)]).toEqual([undefined, null, null]);
});

it.each([
  [new Date(2026, 2, 10, 23, 59), 'Ends today', 'Error'],
  [new Date(2026, 2, 10, 13, 59), 'Ended today', 'Error'],
  [new Date(2026, 2, 9, 10), 'Ended 1 day ago', 'Error'],
  [new Date(2026, 2, 11, 0, 30), 'Ends in 1 day', 'Error'],
  [new Date(2026, 2, 25, 12), 'Ends in 15 days', 'Error'],
  [new Date(2026, 2, 26, 12), 'Ends in 16 days', undefined],
])('an entry for what ends on %s', (end, text, color) => {
  // `toEqual` takes an undefined `color` for a missing one.
  expect(planLine(end.getTime())).toEqual({ text, color });
});
