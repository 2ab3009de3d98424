import { afterEach, expect, it, vi } from 'vitest';
import type { PaymentRecord } from '../base/bus';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { alertDialog, startWithoutServers } from '../testing';
import { pay } from './checkout';

const { cancelPayment } = vi.hoisted(() => ({ cancelPayment: vi.fn() }));
vi.mock('./api', async (original) => ({ ...(await original<object>()), cancelPayment }));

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
  expect(!!Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.BEGUN_PAYMENT)).toBe(isRemembered);
});
