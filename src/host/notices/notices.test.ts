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
