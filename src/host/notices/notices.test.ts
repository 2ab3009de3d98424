import { expect, it, vi } from 'vitest';
import { EB, NativeBL } from '..';
import { onHostEvent } from '../events';
import { notices, pressNotice, showNotice } from './notices';

const notice = (id: number) => ({ id, title: 'Home', text: 'Left.', notif: { vid: 7, t: 202 } });
const shown = () => notices.get().map(({ id }) => id);

it('shows notices until they are pressed or taken back, or their user has left', async () => {
  const heard = vi.fn();
  onHostEvent(heard);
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
  showNotice(notice(5));
  vi.advanceTimersByTime(6000);
  expect(shown()).toEqual([5, 1]);
  vi.advanceTimersByTime(6000);
  expect(shown()).toEqual([1]);
  vi.useRealTimers();
});
