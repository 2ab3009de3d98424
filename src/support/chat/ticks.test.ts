/*
 * Works with ten messages, three of them unread: places 0 to 6 count as read, place 7 and later go
 * by `deliveredId`.
 */
import { expect, it } from 'vitest';
import { tickOf } from './ticks';

it.each([
  ['waits', -1, 9, 'pending', 'MESSAGE_WAITS'],
  ['was read', 50, 6, 'check-all', 'MESSAGE_READ'],
  ['has arrived', 60, 7, 'check-all', 'MESSAGE_DELIVERED'],
  ['is with the server', 61, 8, 'check', 'MESSAGE_SENT'],
])('shows that a message %s', (_what, idx, place, icon, label) => {
  expect(tickOf(idx, place, 10, { unreadCount: 3, deliveredId: 60 })).toMatchObject({
    icon,
    label,
  });
});
