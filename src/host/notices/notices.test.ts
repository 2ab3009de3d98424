/*
 * Checks the list of notices that the application draws itself, filling it through showNotice,
 * emptying it by presses, messages and time, and reading it back as ids, the newest first. That
 * list is module state and outlives each test: the third test begins with logoutCleanData to be
 * rid of the call for help that the second leaves.
 */
import { expect, it, vi } from 'vitest';
import { EB, NativeBL } from '..';
import { onHostEvent } from '../events';
import { phoneData } from '../phoneData';
import { holdNotices, notices, pressNotice, showNotice } from './notices';

const notice = (id: number) => ({ id, title: 'Home', text: 'Left.', notif: { vid: 7, t: 202 } });
const shown = () => notices.get().map(({ id }) => id);

it('shows notices until they are pressed or taken back, or their user has left', async () => {
  const heard = vi.fn();
  onHostEvent(heard);
  // The second 1 replaces the first and moves ahead of 2; then 3 and 4 come before both, and 2,
  // now in fourth place, drops out.
  for (const id of [1, 2, 1, 3, 4]) showNotice(notice(id));
  expect(() => showNotice({ id: 5, title: 'Home' })).toThrow();
  expect(shown()).toEqual([4, 3, 1]);
  NativeBL.cancelNotifWithId(3);
  pressNotice(notices.get()[0]!);
  expect(shown()).toEqual([1]);
  await vi.waitFor(() => expect(heard.mock.calls).toEqual([['nns', { vid: 7, t: 202 }]]));
  EB.sendMessage({ action: 'logoutCleanData' });
  expect(shown()).toEqual([]);
});

it('puts notices away after a while, but no call for help', () => {
  vi.useFakeTimers();
  const call = { ...notice(1), notif: { vid: 7, t: 911 } };
  for (const one of [call, notice(2), notice(3), notice(4), notice(5)]) showNotice(one);
  expect(shown()).toEqual([5, 4, 3, 1]);
  vi.advanceTimersByTime(6000);
  // This new 5 comes at 6 s. The timer of the old one fires at 10 s but removes its own object
  // only, so the new one is still there at 12 s and goes at 16 s.
  showNotice(notice(5));
  vi.advanceTimersByTime(6000);
  expect(shown()).toEqual([5, 1]);
  vi.advanceTimersByTime(6000);
  expect(shown()).toEqual([1]);
  // What nobody could see is not over.
  holdNotices(true);
  showNotice(notice(6));
  vi.advanceTimersByTime(5000);
  holdNotices(false);
  // The full 10 s begin when the hold ends, so notice 6 is still there 14 s after it came.
  vi.advanceTimersByTime(9000);
  expect(shown()).toEqual([6, 1]);
  vi.advanceTimersByTime(1000);
  expect(shown()).toEqual([1]);
  vi.useRealTimers();
});

it('takes back what its user has read elsewhere, but no call for help', () => {
  EB.sendMessage({ action: 'logoutCleanData' });
  const about = (id: number, vid: number, t: number) => ({ ...notice(id), notif: { vid, t } });
  for (const one of [about(1, 7, 911), about(2, 7, 202), about(3, 8, 202)]) showNotice(one);
  NativeBL.cancelNotif(7);
  expect(shown()).toEqual([3, 1]);
  showNotice(about(4, 7, 301));
  NativeBL.cancelNotif(7);
  expect(shown()).toEqual([4, 3, 1]);
  NativeBL.cancelDealerChatNotifs();
  expect(shown()).toEqual([3, 1]);
});

it('opens what a pressed notice is about above the home page, once that is there', async () => {
  let isAtHome = false;
  phoneData.plug({ isAtHome: () => isAtHome });
  const heard = vi.fn();
  onHostEvent(heard);
  pressNotice(notice(1));
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect(heard).not.toHaveBeenCalled();
  isAtHome = true;
  await vi.waitFor(() => expect(heard).toHaveBeenCalledOnce());

  isAtHome = false;
  pressNotice(notice(2));
  // Cancels the pending look for the home page, which would otherwise send a second event 200 ms
  // after the press.
  EB.sendMessage({ action: 'logoutCleanData' });
  isAtHome = true;
  await new Promise((resolve) => setTimeout(resolve, 250));
  expect(heard).toHaveBeenCalledOnce();
});
