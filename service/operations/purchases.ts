import { createHmac, randomUUID } from 'node:crypto';
import type { Account } from '../accounts';
import { CATALOGUE } from '../data/catalogue';
import { DATA_PLANS } from '../data/dataPlans';
import { SOLD_PLANS } from '../data/popups';
import type { DataPlan } from '../data/records';
import { SIM_PLAN } from '../data/simPlan';
import type { Feature } from '../kit/feature';
import { flag, id, integer, optional, record, text, type Values } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import type { World } from '../world';
import { insure } from './insurance';

/** What the payment gateway and the service share, so that nobody else can say that money came. */
const SECRET = randomUUID();
const signatureOf = (order: string, payment: string) =>
  createHmac('sha256', SECRET).update(`${order}|${payment}`).digest('hex');

/** What the gateway hands to the application once an order has been paid. */
export function proofOfPayment(razorpay_order_id: string) {
  const razorpay_payment_id = `pay_${randomUUID()}`;
  const razorpay_signature = signatureOf(razorpay_order_id, razorpay_payment_id);
  return { razorpay_payment_id, razorpay_order_id, razorpay_signature };
}
const proof = { razorpay_payment_id: text, razorpay_order_id: text, razorpay_signature: text };

/** What a payment is for: its number, and what the gateway shows. */
const DATA_PLAN = { payFor: 2, description: 'A data plan' };
const DEVICE = { payFor: 7, description: 'A tracker' };
const SIM_CARD = { payFor: 11, description: 'A SIM card for a year' };

const STAGES = ['Ordered', 'Packed', 'On its way', 'Delivered'];

const WISH = {
  prodId: optional(id),
  planId: optional(id),
  vehId: optional(integer),
  hwtyp: optional(integer),
  veh: optional(integer),
  selectedPlan: optional(integer),
  simRecharge: optional(flag),
  simWarrantyCombo: optional(flag),
  accInsurance: optional(flag),
};
type Wish = Values<typeof WISH>;

/** What a plan of the popups costs for so long. */
const soldPlan = (plan = '', length = ''): number | undefined =>
  (SOLD_PLANS.attr.PRICE.value as Record<string, Record<string, number>>)[plan]?.[length];

/** A tracker with its first data plan; its order is known to all phones once it is paid. */
function buyTracker(world: World, account: Account, { prodId, planId, vehId, hwtyp }: Wish) {
  const { plans, variants, discount } = CATALOGUE;
  const plan = plans.find(({ nm }) => nm === planId)?.idx;
  // Two kinds of tracker are one product.
  const product = variants.find(
    (each) => String(each.prodType) === prodId && (!hwtyp || each.hwtyp === hwtyp),
  );
  const full = product?.plans.find(({ type }) => type === plan)?.price ?? soldPlan(prodId, planId);
  const deliver = () => {
    const ts = Math.floor(world.now() / 1000);
    const [ordered = '', ...others] = STAGES;
    const order = {
      idx: world.newId(),
      vehId: vehId ?? null,
      status: 'confirmed',
      states: [
        { stage: ordered, status: 'done', ts },
        ...others.map((stage) => ({ stage, status: 'pending' })),
      ],
    };
    account.orders.push(order);
    world.tell(account, 'getOrders', order);
  };
  return { ...DEVICE, price: full && full - Math.round((discount / 100) * full), deliver };
}

/** The end of what is paid anew: so many months after its last one, or from now if that is over. */
export function prolong(end = 0, months: number, now: number): number {
  const date = new Date(Math.max(end, now));
  return date.setMonth(date.getMonth() + months);
}

/** So many months of warranty for a tracker, behind those that it has. */
export function warrant(world: World, account: Account, did: unknown, months: number) {
  const { household, idx: uid } = account;
  const known = household.glWarranties.find((warranty) => warranty.did === did);
  const others = household.glWarranties.filter((warranty) => warranty !== known);
  const warranty = known ?? { idx: world.newId(), uid, did, sst: world.now() };
  const sed = prolong(Number(known?.sed ?? 0), months, world.now());
  household.glWarranties = [...others, { ...warranty, spd: months, sed }];
  world.changed(account);
}

/** More time for a vehicle's tracker, or for the SIM card in it. */
export function renew(
  world: World,
  account: Account,
  { veh, simRecharge, simWarrantyCombo, selectedPlan }: Wish,
) {
  const plan = account.household.glSubs.find(({ vid }) => vid === veh);
  if (!plan) return undefined;
  const change = (changes: Partial<DataPlan>) => {
    Object.assign(plan, changes);
    world.changed(account);
  };
  const { plan: sim, offer } = SIM_PLAN;
  const chosen = DATA_PLANS.find(({ idx }) => idx === selectedPlan);
  const { amt: subsAmt, month: subs_months } = chosen
    ? { ...chosen, ...chosen.offer }
    : { amt: plan.subsAmt, month: plan.subs_months };
  const months = subs_months + (chosen?.grace ?? 0);
  return simRecharge || simWarrantyCombo
    ? {
        ...SIM_CARD,
        price: sim.amt + (simWarrantyCombo ? offer.toPay : 0),
        deliver() {
          if (simWarrantyCombo) warrant(world, account, plan.did, offer.month);
          change({ simSed: prolong(plan.simSed, 12, world.now()) });
        },
      }
    : {
        ...DATA_PLAN,
        price: subsAmt,
        deliver: () =>
          change({ subsAmt, subs_months, sed: prolong(plan.sed, months, world.now()) }),
      };
}

interface Purchase {
  payFor: number;
  description: string;
  /** In rupees. */
  price?: number;
  /** Happens once the money has come. */
  deliver: () => void;
}

/** Opens an order, with which the application goes to the payment gateway. */
export function beginPayment(account: Account, purchase: Purchase | undefined) {
  if (!purchase?.price) return refuse('This cannot be bought.', 404);
  const { price, payFor, description, deliver } = purchase;
  const [tr_id, order] = [`tr_${randomUUID()}`, `order_${randomUUID()}`];
  account.payments.set(tr_id, { order, deliver });
  const amount = price * 100;
  return {
    order: { id: order, amount, amount_due: amount, currency: 'INR' },
    description,
    tr: { tr_id, payFor },
  };
}

const paymentOf = ({ payments }: Account, tr_id: string) =>
  payments.get(tr_id) ?? refuse('There is no such payment to be made.', 404);

/** A payment whose money shows only when it is looked for again. */
const late = new Set<string>();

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

export const purchases: Feature = {
  operations: [
    operation({
      method: 'POST',
      path: '/payments/razorPay/initiateMobileTransaction',
      body: WISH,
      answer({ world, account, body }) {
        if (body.accInsurance) return beginPayment(account, insure(world, account));
        const purchase = (body.prodId ? buyTracker : renew)(world, account, body);
        return beginPayment(account, purchase);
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
      body: { resp: record(proof), tr: record({ tr_id: text }) },
      answer({ account, query, body: { resp } }) {
        const payment = paymentOf(account, query.tr_id);
        const { order, deliver } = payment;
        const isSigned =
          resp.razorpay_order_id === order &&
          resp.razorpay_signature === signatureOf(order, resp.razorpay_payment_id);
        if (!isSigned || late.delete(order)) refuse('This order has not been paid.', 402);
        // A phone that has got no answer asks again.
        if (!payment.isPaid) deliver();
        payment.isPaid = true;
        return { msg: 'Your payment has arrived.' };
      },
    }),
    operation({
      method: 'POST',
      path: '/payments/razorpay/cancelTransaction',
      body: { tr_id: text, payFor: integer },
      answer({ account, body }) {
        if (paymentOf(account, body.tr_id).isPaid) refuse('This order has been paid.', 409);
        account.payments.delete(body.tr_id);
        return 'The payment is cancelled.';
      },
    }),
    // What a debug build has in place of the gateway.
    operation({
      method: 'POST',
      path: '/payments/testGateway/pay',
      body: { order_id: text, isLate: optional(flag) },
      answer({ body: { order_id, isLate } }) {
        if (isLate) late.add(order_id);
        return proofOfPayment(order_id);
      },
    }),
    operation({
      method: 'GET',
      path: '/crm/users/users/getOrders',
      answer: ({ account }) => account.orders,
    }),

    operation({
      method: 'GET',
      path: '/user/dealerConnect/getAddress',
      answer: ({ account }) => account.addresses,
    }),
    operation({
      method: 'POST',
      path: '/user/dealerConnect/saveAddress',
      body: address,
      answer({ world, account, body }) {
        const idx = world.newId();
        account.addresses.push({ idx, ...body });
        return { idx };
      },
    }),
    operation({
      method: 'PATCH',
      path: '/user/dealerConnect/updateAddress',
      body: { idx: integer, action: integer },
      answer({ account, body }) {
        const place = account.addresses.findIndex(({ idx }) => idx === body.idx);
        if (place < 0) refuse('This address is gone.', 404);
        account.addresses.splice(place, 1);
        return 'The address is removed.';
      },
    }),
  ],
};
