import { useEffect, useMemo, useRef } from 'react';
import { useEvents } from '../../base/bus';
import type { PaymentStage } from '../../payments';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS, TARVO_ORDER_STATUS } from '../../store/constants';
import { useFetched } from '../../ui/hooks';
import { Users } from '../../users';

const { ORDERS_BEFORE } = REALM_KEY_VALUE_KEYS;

type Order = Readonly<Record<string, unknown>>;

interface Awaited {
  stage: PaymentStage;
  /** Money may have come, although the page could take another payment. */
  isTried: boolean;
  /** The vehicle that the order is for, if any. */
  vehId?: number;
}

/**
 * Calls back once the order is confirmed that is paid for here. The news of it may have come while the
 * phone was offline, and orders of earlier days have news of their own.
 */
export function useOrder({ stage, isTried, vehId }: Awaited, onConfirmed: () => void): void {
  const { data } = useFetched(Users.instance.getOrderDetail);
  // What was there before the payment is known after a restart, too.
  const earlier = useRef(Realm.getValueFromKeyValue(ORDERS_BEFORE(vehId)) || null);
  const known = useMemo(() => data?.map(({ idx }) => idx) ?? false, [data]);
  if (!isTried) earlier.current = known || null;
  useEffect(() => {
    if (!isTried) Realm.setKeyValue(ORDERS_BEFORE(vehId), known);
  }, [isTried, known, vehId]);
  const isNew = (order: Order) =>
    order.status === TARVO_ORDER_STATUS.CONFIRMED &&
    (order.vehId ?? vehId) === vehId &&
    !earlier.current?.includes(order.idx);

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
  const hasEnded = isTried && stage !== 'paying';
  useEffect(() => {
    if (hasEnded) latest.current();
  }, [hasEnded]);
  useEvents({
    GET_TARVO_ORDER: (order) => isTried && take([order]),
    WS_ONLINE_STATE: (isOnline) => isOnline && isTried && look(),
  });
}
