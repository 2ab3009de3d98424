import { listen } from '../../base/bus';
import { BT_ACTIONS } from '../bluetooth/actions';
import type { BluetoothConnection } from '../bluetooth/BluetoothConnection';
import { BOARD_ERRORS } from './errors';

/** How long a phone may take for a link, in ms. */
const PATIENCE = 20_000;

/**
 * Asks the phone for a link and resolves with what is heard first: without a key, nothing, since the
 * link is open; else the first line that holds the key. In place of either, that it was closed.
 */
export function openLink(
  connection: BluetoothConnection,
  key?: string,
): Promise<string | undefined> {
  if (!connection.address) return Promise.reject(BOARD_ERRORS.noAddress);
  return new Promise((resolve, reject) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    /** The user is being asked for a permission, which takes as long as it takes. */
    let isAsking = false;
    const end = () => {
      clearTimeout(timer);
      stopListening();
      removeListener();
    };
    const fail = (error: unknown) => {
      end();
      reject(error);
    };
    const wait = () => {
      timer = setTimeout(() => {
        fail(BOARD_ERRORS.silent);
        connection.close();
      }, PATIENCE);
    };
    const stopListening = listen({
      BT_MESSAGE({ action }) {
        if (action !== BT_ACTIONS.NEARBY_PERM_DENIED) return;
        isAsking = true;
        clearTimeout(timer);
      },
      BT_PERM_STATUS(isGranted) {
        if (!isAsking) return;
        isAsking = false;
        if (!isGranted) return fail(BOARD_ERRORS.notAllowed);
        wait();
        connection.btNative.Connect(connection.address, connection.isBle);
      },
    });
    wait();
    const removeListener = connection.connect(key, (error, news) => {
      if (error) return fail(error);
      end();
      resolve(news);
    });
  });
}
