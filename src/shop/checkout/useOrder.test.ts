import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { ONE_DAY_MS } from '../../base/time/boundaries';
import type { PaymentStage } from '../../payments';
import { startWithoutServers } from '../../testing';
import { Users } from '../../users';
import { useOrder } from './useOrder';

const stage = (status: string, daysAgo?: number) => ({
  ...{ stage: 'A stage', status },
  ...(daysAgo !== undefined && { ts: (Date.now() - daysAgo * ONE_DAY_MS) / 1000 }),
});
const COMING = [stage('done', 3), stage('pending')];
const order = (idx: number, status = 'confirmed', vehId = 7, states = COMING) => ({
  ...{ idx, status, vehId, states },
});

const fetchOrders = vi.fn();
const send = (...data: object[]) => fetchOrders.mockResolvedValue({ ok: true, data });

beforeEach(() => {
  startWithoutServers();
  Object.assign(Users.instance, { getOrderDetail: fetchOrders });
  send();
});

const open = async () => {
  const initialProps: { stage: PaymentStage } = { stage: 'ready' };
  const hook = await act(async () =>
    renderHook((payment) => useOrder(7, payment.stage)?.idx, { initialProps }),
  );
  return {
    found: () => hook.result.current,
    reach: (stage: PaymentStage) => act(async () => hook.rerender({ stage })),
  };
};

it.each([
  ['on its way', order(1), 1],
  ['without dates', order(1, 'confirmed', 7, [stage('pending')]), 1],
  ['delivered', order(1, 'confirmed', 7, [stage('done', 3)]), undefined],
  ['never marked as delivered', order(1, 'confirmed', 7, [stage('done', 90), stage('pending')])],
  ['cancelled', order(1, 'cancelled')],
  ['for another vehicle', order(1, 'confirmed', 8)],
])('an order that is %s', async (_how, known, found?: number) => {
  send(order(9, 'confirmed', 7, [stage('done', 400)]), known);
  expect((await open()).found()).toBe(found);
});

it('hears of an order, or finds it when the news got lost', async () => {
  fetchOrders.mockResolvedValue({ ok: false, text: 'Not now.' });
  const heard = await open();
  expect(heard.found()).toBeUndefined();
  act(() => EE.emitEvent(EVENT_TYPES.GET_TARVO_ORDER, order(2)));
  expect(heard.found()).toBe(2);

  const [paying, offline] = [await open(), await open()];
  send(order(3));
  await paying.reach('paid');
  expect([paying.found(), offline.found()]).toEqual([3, undefined]);
  await act(async () => EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true));
  expect(offline.found()).toBe(3);
});
