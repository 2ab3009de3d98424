import type { PaymentRecord, ServerRecord } from '../base/bus';
import { list, number, record, type Shape, text } from '../base/shapes';
import { type Answer, ask, request } from '../net';

/** The service's own record of a payment. */
export interface Transaction {
  tr_id: string;
  /** What is paid for, one of `PAYMENT_TYPES`. */
  payFor: number;
}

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
  ask<string>({ role: 'qemHost', path: `${PAYMENTS}/get_key`, context: 'gateway key' });

/** A payment with which somebody was sent to the gateway. */
export interface BegunPayment extends Transaction {
  /** What was paid for, as in the payment's record. */
  about?: string;
  /** In epoch ms. */
  since: number;
}

/** What the gateway hands out once somebody has paid; the server alone can judge it. */
export interface Proof extends BegunPayment {
  resp: unknown;
}

/** Also the name under which a proof waits for the next connection. */
export const VERIFY_PATH = `${PAYMENTS}/verifyTransaction`;

/** Has the server look whether the order was paid. */
export const verifyPayment = ({ tr_id, resp }: Proof) =>
  request<{ data?: unknown }>({
    role: 'qemHost',
    method: 'POST',
    path: VERIFY_PATH,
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

/** Where a tracker is delivered. */
export interface DeliveryAddress {
  idx: number;
  name: string;
  /** Ten digits. */
  mobile: string;
  /** House, floor and line. */
  line: string;
  landmark?: string;
  /** State and city, by id and name. */
  sid?: number;
  sname?: string;
  cid?: number;
  cname?: string;
  pin: string;
  /** 1 home, 2 office. */
  type?: number;
}

/** The list that was asked for; who has nothing may be sent something else. */
async function listIn<T>(
  asked: Promise<Answer<unknown>>,
  isList: (value: unknown) => value is T[],
): Promise<Answer<T[]>> {
  const answer = await asked;
  if (!answer.ok) return answer;
  return { ok: true, data: isList(answer.data) ? answer.data : [] };
}

const ADDRESSES = '/user/dealerConnect';
const areAddresses: Shape<DeliveryAddress[]> = list(
  record({ idx: number, name: text, mobile: text, line: text, pin: text }),
);
const DELETE = 2;

export const fetchAddresses = () =>
  listIn(
    ask({
      role: 'sellerHost',
      path: `${ADDRESSES}/getAddress`,
      loader: true,
      context: 'delivery addresses',
    }),
    areAddresses,
  );
export const saveAddress = (address: Omit<DeliveryAddress, 'idx'>) =>
  ask<{ idx: number }>({
    role: 'sellerHost',
    method: 'POST',
    path: `${ADDRESSES}/saveAddress`,
    body: address,
    shape: record({ idx: number }),
    context: 'save delivery address',
  });
export const removeAddress = (idx: number) =>
  ask({
    role: 'sellerHost',
    method: 'PATCH',
    path: `${ADDRESSES}/updateAddress`,
    body: { idx, action: DELETE },
    context: 'remove delivery address',
  });

/** The vehicle is missing where somebody had none when buying. */
export type DeviceOrder = ServerRecord & { vehId?: number; status: string };
const areOrders: Shape<DeviceOrder[]> = list(record({ status: text }, { vehId: number }));

export const fetchOrders = () =>
  listIn(
    ask({ role: 'qemHost', path: '/crm/users/users/getOrders', context: 'orders' }),
    areOrders,
  );
