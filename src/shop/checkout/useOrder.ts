import { useEffect, useRef } from 'react';
import { useEvents } from '../../base/bus';
import type { PaymentStage } from '../../payments';
import { TARVO_ORDER_STATUS } from '../../store/constants';
import { useFetched } from '../../ui/hooks';
import { Users } from '../../users';

type Order = Readonly<Record<string, unknown>>;

/**
 * Calls back once the order is confirmed that is paid for here. The news of it may have come while the
 * phone was offline, and orders of earlier days have news of their own.
 */
export function useOrder(stage: PaymentStage, onConfirmed: () => void): void {
  const { data } = useFetched(Users.instance.getOrderDetail);
  const earlier = useRef(data);
  const isAwaited = stage !== 'ready';
  if (!isAwaited) earlier.current = data;
  const isNew = ({ idx, status }: Order) =>
    status === TARVO_ORDER_STATUS.CONFIRMED && !earlier.current?.some((order) => order.idx === idx);

  const isOver = useRef(false);
  const take = (orders: readonly Order[]) => {
    if (isOver.current || !orders.some(isNew)) return;
    isOver.current = true;
    onConfirmed();
  };
  const look = async () => {
    const answer = await Users.instance.getOrderDetail();
    // Nobody can tell the new one from others that were never seen.
    if (answer.ok && earlier.current) take(answer.data);
  };
  const latest = useRef(look);
  latest.current = look;
  useEffect(() => {
    if (stage === 'paid' || stage === 'unconfirmed') latest.current();
  }, [stage]);
  useEvents({
    GET_TARVO_ORDER: (order) => isAwaited && take([order]),
    WS_ONLINE_STATE: (isOnline) => isOnline && isAwaited && look(),
  });
}
