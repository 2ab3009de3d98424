import { afterEach, expect, it, vi } from 'vitest';
import type { PaymentRecord } from '../base/bus';
import { showToast } from '../host';
import { toast } from '../host/toast/toast';
import { getLabel, Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { alertDialog, startWithoutServers } from '../testing';
import { pay } from './checkout';
import { forgetTries } from './ledger';

const { cancelPayment } = vi.hoisted(() => ({ cancelPayment: vi.fn() }));
vi.mock('./api', async (original) => ({ ...(await original<object>()), cancelPayment }));

/** The tracker's data plan ends then. */
const prolong = (sed: number) =>
  Realm.write(() =>
    Realm.create('DevSubscriptions', { idx: 1, uid: 1, did: 70, spd: 1, sst: 1, sed }, true),
  );

afterEach(() => {
  globalThis.paymentGateway = undefined;
});

it.each([
  ['is called off', { ok: true }, 'broken off', false],
  ['has been paid', { ok: false, text: 'Paid.', isRefused: true }, 'unconfirmed', true],
  ['gets no answer', { ok: false, text: '', isRefused: false }, 'broken off', true],
])('whoever leaves the gateway, and the payment %s', async (_how, answer, end, isRemembered) => {
  startWithoutServers();
  cancelPayment.mockResolvedValue(answer);
  globalThis.paymentGateway = { open: () => Promise.reject(new Error('closed')) };
  const close = vi.fn();
  const order = { id: 'o', amount: 1, amount_due: 1, currency: 'INR' };
  await pay({ order, key: 'k', tr: { tr_id: 't', payFor: 2 }, close } as unknown as PaymentRecord);
  expect(close.mock.lastCall?.[2]).toBe(end);
  expect(alertDialog).toHaveBeenCalledTimes(end === 'unconfirmed' ? 1 : 0);
  const kept = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.OPEN_PAYMENTS);
  expect(kept?.length).toBe(isRemembered ? 1 : 0);
});

it.each([
  ['its plan is longer', () => prolong(3), 409, 'paid', 1],
  ['its plan is longer, and the servers are done with it', () => prolong(3), 404, 'paid', 1],
  ['an earlier payment for the same has come', () => forgetTries('this'), 409, 'unconfirmed', 1],
  ['nothing has come', () => {}, 404, 'broken off', 0],
])('whoever leaves the gateway when %s', async (_what, happen, status, end, count) => {
  startWithoutServers();
  prolong(2);
  cancelPayment.mockResolvedValue({ ok: false, isRefused: true, isGone: status === 404 });
  const open = async () => {
    happen();
    throw new Error('closed');
  };
  globalThis.paymentGateway = { open };
  const [close, order, tr] = [vi.fn(), { id: 'o', amount: 1 }, { tr_id: 't' }];
  const payment = { order, key: 'k', tr, about: 'this', sub: { did: 70 }, close };
  showToast('');
  await pay(payment as unknown as PaymentRecord);
  const isTold = toast.get() === getLabel('PAYMENT_ARRIVED');
  expect([close.mock.lastCall?.[2], isTold]).toEqual([end, end === 'paid']);
  const kept = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.OPEN_PAYMENTS);
  expect(kept).toHaveLength(count);
});

it('opens the gateway for whatever names an order, an amount and a transaction', async () => {
  startWithoutServers();
  cancelPayment.mockResolvedValue({ ok: true });
  const open = vi.fn().mockRejectedValue(new Error('closed'));
  globalThis.paymentGateway = { open };
  const [order, tr] = [{ id: 'o', amount: 1 }, { tr_id: 7 }];
  for (const change of [{}, { order: { amount: 1 } }, { order: { id: 'o' } }, { tr: {} }]) {
    await pay({ key: 'k', order, tr, ...change } as unknown as PaymentRecord);
  }
  expect(open.mock.calls).toEqual([[expect.objectContaining({ order_id: 'o', amount: 1 })]]);
  expect(cancelPayment.mock.lastCall).toEqual([tr]);
});

/** A server that says that all is well, and nothing else. */
class Nod {
  static readonly DONE = 4;
  readonly readyState = Nod.DONE;
  readonly status = 200;
  readonly response = '';
  onreadystatechange = () => {};
  open() {}
  setRequestHeader() {}
  send() {
    this.onreadystatechange();
  }
}

it('believes in money only when the server has a record of it', async () => {
  startWithoutServers();
  vi.stubGlobal('XMLHttpRequest', Nod);
  globalThis.paymentGateway = { open: async () => ({ razorpay_order_id: 'o' }) };
  const close = vi.fn();
  const payment = { key: 'k', order: { id: 'o', amount: 1 }, tr: { tr_id: 't' }, close };
  await pay(payment as unknown as PaymentRecord);
  expect(close.mock.lastCall?.[2]).toBe('unconfirmed');
  expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.OPEN_PAYMENTS)).toHaveLength(1);
});
