import type { ServerRecord } from '../base/bus';
import { ask } from '../net';

/** The service's own record of a payment. */
export interface Transaction {
  tr_id: string;
  /** What is paid for, one of `PAYMENT_TYPES`. */
  payFor: number;
}

const PAYMENTS = '/payments/razorpay';

export const fetchGatewayKey = () =>
  ask<string>({ role: 'qemHost', path: `${PAYMENTS}/get_key`, context: 'gateway key' });

/** Has the server look whether the order was paid. */
export const verifyPayment = (tr_id: string, resp: unknown) =>
  ask({
    role: 'qemHost',
    method: 'POST',
    path: `${PAYMENTS}/verifyTransaction`,
    query: { tr_id },
    road: 'plain',
    body: { resp, tr: { tr_id } },
    context: 'verify payment',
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

const ADDRESSES = '/user/dealerConnect';
const DELETE = 2;

export const fetchAddresses = () =>
  ask<DeliveryAddress[]>({
    role: 'sellerHost',
    path: `${ADDRESSES}/getAddress`,
    loader: true,
    context: 'delivery addresses',
  });
export const saveAddress = (address: Omit<DeliveryAddress, 'idx'>) =>
  ask<{ idx: number }>({
    role: 'sellerHost',
    method: 'POST',
    path: `${ADDRESSES}/saveAddress`,
    body: address,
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

export type DeviceOrder = ServerRecord & { vehId: number; status: string };
export const fetchOrders = () =>
  ask<DeviceOrder[]>({
    role: 'qemHost',
    path: '/crm/users/users/getOrders',
    context: 'orders',
  });
