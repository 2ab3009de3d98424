import { useState } from 'react';
import { type EventPayloads, useEvents } from '../../base/bus';
import { list, text } from '../../base/shapes';
import { OrderTimeline, WhyTarvo } from '../../shop';
import { TARVO_ORDER_STATUS } from '../../store/constants';
import { useFetched } from '../../ui/hooks';
import { Fetched } from '../../ui/kit';
import { Users } from '../../users';

const arePictures = list(text);

/** Where the servers have none, the page does without. */
async function fetchPictures() {
  const answer = await Users.instance.getTarvoImages();
  return answer.ok ? { ...answer, data: arePictures(answer.data) ? answer.data : [] } : answer;
}

/** A vehicle without a tracker tells nothing: here its order is followed, or a tracker presented. */
export function WithoutTracker({ vid }: { vid?: number }) {
  const pictures = useFetched(fetchPictures);
  const orders = useFetched(Users.instance.getOrderDetail);
  const [news, setNews] = useState<EventPayloads['GET_TARVO_ORDER'][0]>();
  useEvents({ GET_TARVO_ORDER: (order) => order.vehId === vid && setNews(order) });
  const order =
    news ??
    orders.data?.find(
      ({ vehId, status }) => vehId === vid && status === TARVO_ORDER_STATUS.CONFIRMED,
    );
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
