import { beforeEach, expect, it, vi } from 'vitest';
import { Realm } from '../../../store';
import { record, startWithoutServers } from '../../../testing';
import * as api from './api';
import { SupportIssues } from './SupportIssues';

vi.mock('./api', async (real) => ({ ...(await real<object>()), fetchIssues: vi.fn() }));

const OVER = { from: 1, to: 2 };
const answer = (...issues: api.UserIssue[]) =>
  vi.mocked(api.fetchIssues).mockResolvedValue({ ok: true, data: issues });

beforeEach(() => startWithoutServers());

it('asks about no issue that is resolved, also after a restart', async () => {
  const issues = new SupportIssues();
  answer(
    { idx: 1, cdt: 0, vid: 7, apptSlot: OVER, closed: true },
    { idx: 2, cdt: 0, vid: 7, apptSlot: OVER },
  );
  await issues.fetch();
  const pending = () =>
    [issues, new SupportIssues()].map((one) => one.findPending()?.userIssue.idx);
  expect(pending()).toEqual([2, 2]);
  const heard = record('USER_ISSUES_CHANGED');
  issues.markResolved(2);
  expect([pending(), heard.length]).toEqual([[undefined, undefined], 1]);
  issues.markResolved(2, true);
  expect(Realm.objects('UserIssues').map(({ idx }) => idx)).toEqual([1]);
});

it('offers the rating of a resolved issue once, with the first list that comes', async () => {
  const issues = new SupportIssues();
  expect(issues.takeUnrated()).toBeUndefined();
  answer({ idx: 1, cdt: 0 }, { idx: 2, cdt: 0, closed: true });
  await issues.fetch();
  await issues.fetch();
  expect([issues.takeUnrated()?.idx, issues.takeUnrated()]).toEqual([2, undefined]);
  await issues.fetch();
  expect(issues.takeUnrated()).toBeUndefined();
});

it('reads numbers that have come as text, and leaves out what makes no sense', async () => {
  const issues = new SupportIssues();
  const odd = { idx: '1', cdt: '5', vid: '7', status: { code: 3 }, title: 'No map' };
  answer(...([odd, { idx: 2 }, null] as never[]));
  await issues.fetch();
  expect(issues.list).toEqual([{ idx: 1, cdt: 5, vid: 7, title: 'No map' }]);
});
