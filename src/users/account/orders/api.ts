import type { ServerRecord } from '../../../base/bus';
import { list, number, record, type Shape, text } from '../../../base/shapes';
import { type Answer, ask, deletionOf, request } from '../../../net';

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
  deletionOf(
    request({
      role: 'sellerHost',
      method: 'PATCH',
      path: `${ADDRESSES}/updateAddress`,
      body: { idx, action: DELETE },
      context: 'remove delivery address',
    }),
  );

/** The vehicle is missing where somebody had none when buying. */
type DeviceOrder = ServerRecord & { vehId?: number; status: string };
const areOrders: Shape<DeviceOrder[]> = list(record({ status: text }, { vehId: number }));

export const fetchOrders = () =>
  listIn(
    ask({ role: 'qemHost', path: '/crm/users/users/getOrders', context: 'orders' }),
    areOrders,
  );
