import { expect, it } from 'vitest';
import { Realm } from '../store';
import { startWithVehicle } from '../store/testing';
import { checkoutForAnalytics } from './forAnalytics';

const payment = {
  order: { id: 'o1', amount: 49_900, amount_due: 49_900, currency: 'INR' },
  tr: { tr_id: 't1', payFor: 2 },
};
const offer = { src: 'MONSOON', amt: 1500, month: 12 };

it.each([
  ['an order', {}, { id: 'subscription', price: 499, month_amt: 199 }],
  ['an unknown purpose', { tr: { tr_id: 't1', payFor: 5 } }, { id: '5' }],
  ['a plan', { plan: { month: 6, amt: 1800 } }, { variant: '6' }],
  [
    'a plan on offer',
    { plan: { month: 6, amt: 1800, ogAmt: 2000, offer } },
    { variant: '12', coupon: 'MONSOON', discount: 500 },
  ],
  [
    'a renewal',
    { sub: { did: 70, monthAmt: 99 } },
    { hardware: 'Brask', month_amt: 99, veh_type: '2 Wheeler' },
  ],
  ['a renewal for a tracker that is gone', { sub: { did: 71, monthAmt: 99 } }, { month_amt: 199 }],
  ['a named model', { sub: { did: 70 }, hardware: 'Wisp' }, { hardware: 'Wisp' }],
])('says what is paid for: %s', (_case, change, item) => {
  startWithVehicle();
  Realm.write(() => Realm.create('Device', { idx: 70, vid: 7, imei: 1 }));
  const report = checkoutForAnalytics({ ...payment, ...change });
  expect(report).toEqual({ checkout: { value: 499 }, item: expect.objectContaining(item) });
});
