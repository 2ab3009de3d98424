import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { provide } from '../../../base/services';
import * as net from '../../../net';
import { Realm } from '../../../store';
import { startWithoutServers } from '../../../testing';
import { EmergencyAlertSetting } from './EmergencyAlertSetting';

vi.mock('../../../net', async (load) => ({ ...(await load<object>()), request: vi.fn() }));

afterEach(cleanup);

it('switches to what the user sees and wants, though an earlier answer was lost', async () => {
  const lost = { ok: false, outcome: 'no answer', status: 0, data: undefined } as const;
  vi.mocked(net.request).mockResolvedValue(lost);
  startWithoutServers();
  provide({ WS_ONLINE: true });
  const store = (isSosOff: boolean) =>
    act(async () => Realm.write(() => Realm.create('User', { idx: 1, isSosOff }, true)));
  await store(true);
  /** What the servers have. */
  let isSosOff = true;
  let isLost = true;
  vi.mocked(net.request).mockImplementation(async ({ path, body }) => {
    if (!path.endsWith('/toggleEmergencyFeature')) return lost;
    ({ isSosOff } = body as { isSosOff: boolean });
    return isLost ? lost : { ok: true, outcome: 'answer', status: 200, data: { isSosOff } };
  });
  render(<EmergencyAlertSetting />);
  const toggle = () => screen.getByRole('switch');
  const isOn = () => toggle().getAttribute('aria-checked') === 'true';
  const press = () => act(async () => void fireEvent.click(toggle()));

  await press();
  expect([isOn(), isSosOff]).toEqual([false, false]);
  isLost = false;
  await press();
  expect([isOn(), isSosOff]).toEqual([true, false]);
  await press();
  expect([isOn(), isSosOff]).toEqual([false, true]);
  // Another phone has switched it on.
  await store(false);
  expect(isOn()).toBe(true);
});
