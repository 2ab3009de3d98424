import { createHmac, randomUUID } from 'node:crypto';
import type { Account } from '../accounts';
import { CATALOGUE } from '../data/catalogue';
import type { Feature } from '../kit/feature';
import { integer, optional, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';

const DATA_PLAN = 2;
const DEVICE = 7;

/** What the payment gateway and the service share, so that nobody else can say that money came. */
const SECRET = randomUUID();
const signatureOf = (order: string) => createHmac('sha256', SECRET).update(order).digest('hex');

/** What the gateway hands to the application once an order has been paid. */
export const proofOfPayment = (order_id: string) => ({
  order_id,
  signature: signatureOf(order_id),
});

/** Orders that wait for their payment, by the id of the transaction. */
const open = new Map<string, { account: Account; order: string }>();

function openOrderOf(account: Account, tr_id: string) {
  const found = open.get(tr_id);
  return found?.account === account ? found : refuse('There is no such payment to be made.', 404);
}

/** What the catalogue asks for a tracker, or the renewal of a vehicle's data plan costs. */
function priceOf(account: Account, wish: { prodId?: number; planId?: string; veh?: number }) {
  const { variants, plans } = CATALOGUE;
  const plan = plans.find(({ nm }) => nm === wish.planId)?.idx;
  const product = variants.find(({ prodType }) => prodType === wish.prodId);
  if (product) return product.plans.find(({ type }) => type === plan)?.price;
  return account.household.glSubs.find(({ vid }) => vid === wish.veh)?.subsAmt as number;
}

const address = {
  name: text,
  mobile: text,
  line: text,
  landmark: optional(text),
  sid: optional(integer),
  sname: optional(text),
  cid: optional(integer),
  cname: optional(text),
  pin: text,
  type: optional(integer),
};
const addresses = new WeakMap<Account, { idx: number }[]>();
const addressesOf = (account: Account) => addresses.get(account) ?? [];

export const purchases: Feature = {
  operations: [
    operation({
      method: 'POST',
      path: '/payments/razorPay/initiateMobileTransaction',
      body: { prodId: optional(integer), planId: optional(text), veh: optional(integer) },
      answer({ account, body }) {
        const price = priceOf(account, body) ?? refuse('This cannot be bought.', 404);
        const [tr_id, order] = [`tr_${randomUUID()}`, `order_${randomUUID()}`];
        open.set(tr_id, { account, order });
        const amount = price * 100;
        return {
          order: { id: order, amount, amount_due: amount, currency: 'INR' },
          description: body.prodId ? 'A tracker' : 'A data plan',
          tr: { tr_id, payFor: body.prodId ? DEVICE : DATA_PLAN },
        };
      },
    }),
    operation({
      method: 'GET',
      path: '/payments/razorpay/get_key',
      answer: () => 'key_of_the_demonstration',
    }),
    operation({
      method: 'POST',
      path: '/payments/razorpay/verifyTransaction',
      query: { tr_id: text },
      body: { resp: record({ order_id: text, signature: text }), tr: record({ tr_id: text }) },
      answer({ account, query, body: { resp } }) {
        const { order } = openOrderOf(account, query.tr_id);
        if (resp.order_id !== order || resp.signature !== signatureOf(order)) {
          refuse('This order has not been paid.', 402);
        }
        open.delete(query.tr_id);
        return { msg: 'Your payment has arrived.' };
      },
    }),
    operation({
      method: 'POST',
      path: '/payments/razorpay/cancelTransaction',
      body: { tr_id: text, payFor: integer },
      answer({ account, body }) {
        openOrderOf(account, body.tr_id);
        open.delete(body.tr_id);
        return 'The payment is cancelled.';
      },
    }),
    operation({
      method: 'GET',
      path: '/crm/users/users/getOrders',
      answer: () => [],
    }),

    operation({
      method: 'GET',
      path: '/user/dealerConnect/getAddress',
      answer: ({ account }) => addressesOf(account),
    }),
    operation({
      method: 'POST',
      path: '/user/dealerConnect/saveAddress',
      body: address,
      answer({ world, account, body }) {
        const saved = { idx: world.newId(), ...body };
        addresses.set(account, [...addressesOf(account), saved]);
        return { idx: saved.idx };
      },
    }),
    operation({
      method: 'PATCH',
      path: '/user/dealerConnect/updateAddress',
      body: { idx: integer, action: integer },
      answer({ account, body }) {
        const others = addressesOf(account).filter(({ idx }) => idx !== body.idx);
        if (others.length === addressesOf(account).length) refuse('This address is gone.', 404);
        addresses.set(account, others);
        return 'The address is removed.';
      },
    }),
  ],
};
