import { useEffect, useState } from 'react';
import { type EventPayloads, useEvents } from '../../base/bus';
import { getLoaderInstance } from '../../net';
import { forgetTries, type PaymentStage, subjects } from '../../payments';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { useLeaveWhen, useNavigation } from '../../ui/navigation';
import { Users } from '../../users';
import { isConfirmed, isOnItsWay, isPast } from '../pitch/rules';

type Order = EventPayloads['GET_TARVO_ORDER'][0];

const numberOf = ({ idx }: Order) => String(idx);

const findComing = (orders: readonly Order[], vid: number | undefined) =>
  orders.find((order) => order.vehId === vid && isOnItsWay(order));

/**
 * The user's orders, as far as the servers could be asked. They are asked again on each connection and
 * with each stage of a payment, as the news of an order may get lost.
 */
function useOrders(stage?: PaymentStage) {
  const [orders, setOrders] = useState<readonly Order[]>([]);
  const take = (news: readonly Order[]) =>
    setOrders((known) => [
      ...known.filter(({ idx }) => news.every((order) => order.idx !== idx)),
      ...news,
    ]);
  const look = async (): Promise<readonly Order[] | undefined> => {
    const answer = await Users.instance.getOrderDetail();
    if (!answer.ok) return undefined;
    take(answer.data);
    return answer.data;
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a stage is a reason to ask
  useEffect(() => {
    look();
  }, [stage]);
  useEvents({
    GET_TARVO_ORDER: (order) => take([order]),
    WS_ONLINE_STATE: (isOnline) => isOnline && look(),
  });
  return { orders, look };
}

/** The tracker that is on its way to a vehicle. */
export const useOrder = (vid: number | undefined): Order | undefined =>
  findComing(useOrders().orders, vid);

/**
 * Puts the page of an order in the place of one that would sell another tracker for the same vehicle. Of
 * several such pages one is enough: nobody who goes back from it is led there again. Where the user pays,
 * the stage of the payment is handed in, and what this returns is asked first.
 */
export function useOrderPage(vid: number | undefined, stage?: PaymentStage) {
  const { opened, replace } = useNavigation();
  const { orders, look } = useOrders(stage);
  const seen = REALM_KEY_VALUE_KEYS.ORDERS_BEFORE(vid);
  const before = Realm.getValueFromKeyValue(seen);
  // The order for what was paid for here is new, whatever else it tells or leaves out. Where nobody knows
  // what was there before, or it has no number, only money that has come speaks for it.
  const isOwn = (order: Order) =>
    stage !== undefined &&
    isConfirmed(order) &&
    !isPast(order) &&
    (order.vehId ?? vid) === vid &&
    (before && order.idx ? !before.includes(numberOf(order)) : stage === 'paid');
  const find = (among: readonly Order[]) => findComing(among, vid) ?? among.find(isOwn);
  const order = find(orders);
  const [isSpare, setSpare] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it leads there once
  useEffect(() => {
    if (!order) return;
    // Another one can't be paid for as long as it is coming.
    if (findComing(orders, vid)) forgetTries(subjects.tracker(vid));
    if (before) Realm.setKeyValue(seen, [...new Set([...before, numberOf(order)])]);
    if (opened('Notifications').some((page) => page.order && page.vid === vid)) setSpare(true);
    else replace('Notifications', { vid, order });
  }, [!order]);
  useLeaveWhen(isSpare);

  /** Whether the user may pay: not when there is an order, whose page then opens, or another user. */
  return async (): Promise<boolean> => {
    const payer = currentUser()?.idx;
    const loader = getLoaderInstance();
    loader.showLoader();
    const known = await look();
    loader.closeLoader();
    if (currentUser()?.idx !== payer || (known && find(known))) return false;
    Realm.setKeyValue(seen, known?.map(numberOf));
    return true;
  };
}
