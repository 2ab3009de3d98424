import { listen } from '../../base/bus';
import { WS } from '../../base/services';
import { within } from '../../host/within';
import { untilOnline } from '../connectivity';

/** So long the lists may take, in ms. */
const PATIENCE = 10_000;

/** Has the lists of the servers come anew, and tells whether they did. */
export async function renewLists(): Promise<boolean> {
  await untilOnline();
  let stop = () => {};
  const news = new Promise<boolean>((resolve) => {
    stop = listen({ STATIC_DATA_FETCHED: () => resolve(true) });
  });
  const haveCome = WS.sendJson('fetchData') && (await within(PATIENCE, news));
  stop();
  return !!haveCome;
}
