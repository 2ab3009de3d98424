import { useEffect, useState } from 'react';
import { type EventPayloads, useEvents } from '../../base/bus';
import type { PaymentStage } from '../../payments';
import { useLeaveWhen, useNavigation } from '../../ui/navigation';
import { Users } from '../../users';
import { isOnItsWay } from '../pitch/rules';

type Order = EventPayloads['GET_TARVO_ORDER'][0];

/**
 * The tracker that is on its way to a vehicle, as far as the servers could be asked. They are asked again
 * on each connection and with each stage of a payment, as the news of an order may get lost.
 */
export function useOrder(vid: number | undefined, stage?: PaymentStage): Order | undefined {
  const [orders, setOrders] = useState<readonly Order[]>([]);
  const take = (news: readonly Order[]) =>
    setOrders((known) => [
      ...known.filter(({ idx }) => news.every((order) => order.idx !== idx)),
      ...news,
    ]);
  const look = async () => {
    const answer = await Users.instance.getOrderDetail();
    if (answer.ok) take(answer.data);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a stage is a reason to ask
  useEffect(() => {
    look();
  }, [stage]);
  useEvents({
    GET_TARVO_ORDER: (order) => take([order]),
    WS_ONLINE_STATE: (isOnline) => isOnline && look(),
  });
  return orders.find((order) => order.vehId === vid && isOnItsWay(order));
}

/**
 * Puts the page of an order in the place of one that would sell another tracker for the same vehicle. Of
 * several such pages one is enough: nobody who goes back from it is led there again.
 */
export function useOrderPage(vid: number | undefined, stage?: PaymentStage): boolean {
  const { opened, replace } = useNavigation();
  const isOrdered = useOrder(vid, stage) !== undefined;
  const [isSpare, setSpare] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it leads there once
  useEffect(() => {
    if (!isOrdered) return;
    if (opened('Notifications').some((page) => page.vid === vid)) setSpare(true);
    else replace('Notifications', { vid });
  }, [isOrdered]);
  useLeaveWhen(isSpare);
  return isOrdered;
}
