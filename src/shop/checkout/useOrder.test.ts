import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { ONE_DAY_MS } from '../../base/time/boundaries';
import type { PaymentStage } from '../../payments';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { startWithoutServers } from '../../testing';
import { Users } from '../../users';
import { useOrder, useOrderPage } from './useOrder';

const replace = vi.fn();
vi.mock('../../ui/navigation', async (original) => ({
  ...(await original<object>()),
  useNavigation: () => ({ opened: () => [], replace }),
  useLeaveWhen() {},
}));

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
afterEach(cleanup);

const open = async () => {
  const hook = await act(async () => renderHook(() => useOrder(7)?.idx));
  return () => hook.result.current;
};

it.each([
  ['on its way', order(1), 1],
  ['without dates', order(1, 'confirmed', 7, [stage('pending')])],
  ['delivered', order(1, 'confirmed', 7, [stage('done', 3)])],
  ['never marked as delivered', order(1, 'confirmed', 7, [stage('done', 90), stage('pending')])],
  ['cancelled', order(1, 'cancelled')],
  ['for another vehicle', order(1, 'confirmed', 8)],
])('an order that is %s', async (_how, known, found?: number) => {
  send(order(9, 'confirmed', 7, [stage('done', 400)]), known);
  expect((await open())()).toBe(found);
});

it('hears of an order, or finds it when the news got lost', async () => {
  fetchOrders.mockResolvedValue({ ok: false, text: 'Not now.' });
  const found = await open();
  expect(found()).toBeUndefined();
  act(() => EE.emitEvent(EVENT_TYPES.GET_TARVO_ORDER, order(2)));
  expect(found()).toBe(2);

  const offline = await open();
  send(order(3));
  expect(offline()).toBeUndefined();
  await act(async () => EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true));
  expect(offline()).toBe(3);
});

/** The checkout for the vehicle. */
const openCheckout = async () => {
  replace.mockClear();
  const initialProps: { stage: PaymentStage } = { stage: 'ready' };
  const hook = await act(async () =>
    renderHook((payment) => useOrderPage(7, payment.stage), { initialProps }),
  );
  return {
    mayPay: () => act(() => hook.result.current()),
    reach: (stage: PaymentStage) => act(async () => hook.rerender({ stage })),
    led: () => replace.mock.calls.map(([, { order }]) => order.idx),
    leave: hook.unmount,
  };
};

it('leads whoever has paid to an order that tells next to nothing, once, also after a restart', async () => {
  const [old, bought] = [1, 2].map((idx) => ({ idx, status: 'confirmed' }));
  send(old!);
  const checkout = await openCheckout();
  expect([await checkout.mayPay(), checkout.led()]).toEqual([true, []]);
  await checkout.reach('paying');
  checkout.leave();
  send(old!, bought!);
  for (const led of [[2], []]) {
    const next = await openCheckout();
    expect(next.led()).toEqual(led);
    next.leave();
  }
});

it('finds an order without a number beside an earlier one', async () => {
  send(order(1, 'confirmed', 7, [stage('done', 3)]));
  const checkout = await openCheckout();
  expect(await checkout.mayPay()).toBe(true);
  send({ vehId: 7, status: 'confirmed', states: [] });
  await checkout.reach('paid');
  expect(replace).toHaveBeenCalledOnce();
});

it('takes what is there for the order once money has come, when nobody knows what was before', async () => {
  fetchOrders.mockResolvedValue({ ok: false, text: 'Not now.' });
  const checkout = await openCheckout();
  expect(await checkout.mayPay()).toBe(true);
  // One was delivered long ago.
  send(order(9, 'confirmed', 7, [stage('done', 400)]), { idx: 1, status: 'confirmed' });
  await checkout.reach('paying');
  expect(checkout.led()).toEqual([]);
  await checkout.reach('paid');
  expect(checkout.led()).toEqual([1]);
});

it('lets nobody pay on top of an order from another phone, and forgets the try that it was for', async () => {
  const { OPEN_PAYMENTS } = REALM_KEY_VALUE_KEYS;
  const begun = { uid: 1, since: Date.now() };
  const others = [
    { ...begun, tr_id: 'proved', about: 'tracker for 7', resp: {} },
    { ...begun, tr_id: 'other', about: 'tracker for 8' },
  ];
  Realm.setKeyValue(OPEN_PAYMENTS, [{ ...begun, tr_id: 'try', about: 'tracker for 7' }, ...others]);
  const checkout = await openCheckout();
  send(order(3));
  expect([await checkout.mayPay(), checkout.led()]).toEqual([false, [3]]);
  expect(Realm.getValueFromKeyValue(OPEN_PAYMENTS)).toEqual(others);
});
