import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import type { PaymentStage } from '../../payments';
import { startWithoutServers } from '../../testing';
import { Users } from '../../users';
import { useOrder } from './useOrder';

const fetchOrders = vi.fn();
const onConfirmed = vi.fn();
const order = (idx: number, status = 'confirmed', vehId = 7) => ({ idx, vehId, status });
const send = (orders: object[] | undefined) =>
  fetchOrders.mockResolvedValue(
    orders ? { ok: true, data: orders } : { ok: false, text: 'Not now.' },
  );
const hear = (news: ReturnType<typeof order>) =>
  act(() => EE.emitEvent(EVENT_TYPES.GET_TARVO_ORDER, news));

/** A page on which `pay` brings a payment to some stage. */
async function open() {
  const hook = await act(async () =>
    renderHook((payment) => useOrder({ ...payment, vehId: 7 }, onConfirmed), {
      initialProps: { stage: 'ready' as PaymentStage, isTried: false },
    }),
  );
  return async (stage: PaymentStage, isTried = stage !== 'ready') =>
    act(async () => hook.rerender({ stage, isTried }));
}

beforeEach(() => {
  startWithoutServers();
  Object.assign(Users.instance, { getOrderDetail: fetchOrders });
});

it('follows the order that is paid for here, and no older one', async () => {
  send([order(1), order(2, 'open')]);
  const reach = await open();
  hear(order(3));
  await reach('paying');
  hear(order(1));
  hear(order(2));
  hear(order(4, 'cancelled'));
  hear(order(5, 'confirmed', 8));
  expect(onConfirmed).not.toHaveBeenCalled();
  hear(order(4));
  hear(order(4));
  expect(onConfirmed).toHaveBeenCalledOnce();
});

it('finds an order that was confirmed while the phone was offline', async () => {
  send([order(1)]);
  const reach = await open();
  await reach('unconfirmed');
  expect(onConfirmed).not.toHaveBeenCalled();
  send([order(1), order(2)]);
  await act(async () => EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true));
  expect(onConfirmed).toHaveBeenCalledOnce();
});

it('goes on listening when the gateway has let go without an answer', async () => {
  send([order(1)]);
  const reach = await open();
  await reach('paying');
  await reach('ready', true);
  expect(onConfirmed).not.toHaveBeenCalled();
  hear(order(2));
  expect(onConfirmed).toHaveBeenCalledOnce();
});

it('takes no order of an unknown past for the new one', async () => {
  send(undefined);
  const reach = await open();
  await reach('paying');
  send([order(1)]);
  await reach('paid');
  expect(onConfirmed).not.toHaveBeenCalled();
  hear(order(2));
  expect(onConfirmed).toHaveBeenCalledOnce();
});
