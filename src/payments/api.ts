import type { PaymentRecord } from '../base/bus';
import { record, text } from '../base/shapes';
import { ask, request } from '../net';

/** The service's own record of a payment; `payFor` is one of `PAYMENT_TYPES`. */
export type Transaction = PaymentRecord['tr'];

const PAYMENTS = '/payments/razorpay';

/** Has the server open an order for what somebody wants to buy. */
export const openOrder = (wish: object) =>
  request<PaymentRecord>({
    role: 'qemHost',
    method: 'POST',
    path: '/payments/razorPay/initiateMobileTransaction',
    road: 'plain',
    loader: true,
    body: wish,
    context: 'open a payment',
  });

export const fetchGatewayKey = () =>
  ask({
    role: 'qemHost',
    path: `${PAYMENTS}/get_key`,
    shape: text,
    context: 'gateway key',
  });

/** A payment with which somebody was sent to the gateway. */
export interface OpenPayment extends Transaction {
  /** Who pays. */
  uid?: number;
  /** What was paid for, as in the payment's record. */
  about?: string;
  /** In epoch ms. */
  since: number;
  /** The tracker whose data plan is paid for, and the plan's end before. */
  plan?: { did: number; end: number };
  /** What the gateway hands out once somebody has paid; the server alone can judge it. */
  resp?: unknown;
  /** Its money has come, and what was paid for may not be listed yet. */
  isPaid?: true;
}

/** Has the server look whether the order was paid. */
export const verifyPayment = ({ tr_id, resp }: OpenPayment) =>
  request<{ data?: unknown }>({
    role: 'qemHost',
    method: 'POST',
    path: `${PAYMENTS}/verifyTransaction`,
    query: { tr_id },
    road: 'plain',
    body: { resp, tr: { tr_id } },
    context: 'verify payment',
    isBare: true,
    shape: record({}),
  });

export const cancelPayment = (transaction: Transaction) =>
  ask({
    role: 'qemHost',
    method: 'POST',
    path: `${PAYMENTS}/cancelTransaction`,
    road: 'plain',
    body: transaction,
    context: 'cancel payment',
  });
