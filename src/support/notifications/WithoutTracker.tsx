import { useState } from 'react';
import { type EventPayloads, useEvents } from '../../base/bus';
import { isOnItsWay, OrderTimeline, useProductPictures, WhyTarvo } from '../../shop';
import { TARVO_ORDER_STATUS } from '../../store/constants';
import { useFetched } from '../../ui/hooks';
import { Fetched } from '../../ui/kit';
import { Users } from '../../users';

/** A vehicle without a tracker tells nothing: here its order is followed, or a tracker presented. */
export function WithoutTracker({ vid }: { vid?: number }) {
  const pictures = useProductPictures();
  const orders = useFetched(Users.instance.getOrderDetail);
  const [news, setNews] = useState<EventPayloads['GET_TARVO_ORDER'][0]>();
  useEvents({ GET_TARVO_ORDER: (order) => order.vehId === vid && setNews(order) });
  const confirmed = orders.data?.filter(
    ({ vehId, status }) => vehId === vid && status === TARVO_ORDER_STATUS.CONFIRMED,
  );
  // An earlier tracker may have come long ago.
  const order = news ?? confirmed?.find((each) => isOnItsWay(each)) ?? confirmed?.[0];
  if (order) {
    return (
      <Fetched of={pictures}>
        {(productImages) => <OrderTimeline orderDetail={order} productImages={productImages} />}
      </Fetched>
    );
  }
  return (
    // Whoever has bought a tracker is not to be offered one.
    <Fetched of={orders}>
      {() => (
        <Fetched of={pictures}>
          {(productImages) => <WhyTarvo productImages={productImages} />}
        </Fetched>
      )}
    </Fetched>
  );
}
