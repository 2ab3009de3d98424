import { useState } from 'react';
import { type EventPayloads, useEvents } from '../../base/bus';
import { isConfirmed, isOnItsWay, OrderTimeline, useProductPictures, WhyTarvo } from '../../shop';
import { useFetched } from '../../ui/hooks';
import { Fetched } from '../../ui/kit';
import { Users } from '../../users';

type Order = EventPayloads['GET_TARVO_ORDER'][0];

/**
 * A vehicle without a tracker tells nothing: here its order is followed, or a tracker presented. An order
 * may name no vehicle, as somebody had none when buying.
 */
export function WithoutTracker({ vid, known }: { vid?: number; known?: Order }) {
  const pictures = useProductPictures();
  const orders = useFetched(Users.instance.getOrderDetail);
  const [news, setNews] = useState(known);
  useEvents({ GET_TARVO_ORDER: (order) => (order.vehId ?? vid) === vid && setNews(order) });
  const own = orders.data?.filter(({ vehId }) => (vehId ?? vid) === vid);
  // An earlier tracker may have come long ago.
  const order =
    news ??
    own?.find((each) => isOnItsWay(each)) ??
    own?.find((each) => each.vehId === vid && isConfirmed(each));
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
