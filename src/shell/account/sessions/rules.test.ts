/*
 * Checks how sessions are sorted and named, and how their start is read from the id.
 */
import { expect, it } from 'vitest';
import type { Session } from './api';
import { deviceName, inOrder, startOf } from './rules';

const phone: Session = { _id: '6955a680', ts: 2, src: 'ios', brand: 'Hawa', mod: 'Jharokha 5' };

it('lists phones and browsers together, the last used first', () => {
  const sessions = inOrder({
    app: [phone, { ...phone, ts: 4, brand: undefined }],
    web: [
      { _id: '', ts: 3, os: 'Linux' },
      { _id: '', ts: 1 },
    ],
  });
  // By ts this is 4, 3, 2, 1; the phone without a brand is unknown, and a browser without a system
  // has an empty name.
  expect(sessions.map(deviceName)).toEqual(['unknown', 'Linux', 'Hawa Jharokha 5', '']);
  for (const none of [undefined, {}, { app: null, web: null }]) expect(inOrder(none)).toEqual([]);
});

it('reads from the id when a session began', () => {
  // 6955b900 is 1767225600 in seconds, the first moment of 2026 in UTC.
  const _id = '6955b900f00df00df00df00d';
  expect(startOf({ ...phone, _id })).toBe(Date.UTC(2026, 0, 1));
});
