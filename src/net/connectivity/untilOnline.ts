import { listen } from '../../base/bus';
import { WS_ONLINE } from '../../base/services';

/** So long a connection may take that is just being made, in ms. */
const PATIENCE = 4000;

/** Gives a connection that is just being made the time to come. Whether there is one then is seen then. */
export const untilOnline = (): Promise<void> =>
  new Promise((resolve) => {
    if (WS_ONLINE) return resolve();
    const end = () => {
      stop();
      clearTimeout(timer);
      resolve();
    };
    const stop = listen({ WS_ONLINE_STATE: (isOnline) => isOnline && end() });
    const timer = setTimeout(end, PATIENCE);
  });
