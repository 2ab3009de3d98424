import { useRef, useState } from 'react';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { type Board, type LinkState, stateAfter } from '../../device';
import { platform } from '../../host';
import { requestBluetoothPermission } from '../../platform';
import { selectedFitting } from '../steps/fitting';
import { readsIgnition } from '../steps/path';

/**
 * `open`: the tracker is being prepared; `ready`: it is; `stuck`: it answered, and yet can't be worked
 * with.
 */
export type Connection = LinkState | 'ready' | 'stuck';

/** How long the user sees that the link is open, in ms, before the tracker gets to work. */
const MOMENT = 1000;
const ONLINE = 1;

/** Has the tracker report to the servers, and forget what it has learned in another vehicle. */
function prepare(board: Board, hasIgnition: boolean, onEnd: (isReady: boolean) => void): void {
  board.checkAndUpdateIGNConf?.(hasIgnition);
  board.changeDeviceState(ONLINE, (error) => onEnd(!error));
  board.getCalibration((error, flag) => {
    if (!error && Number(flag) === 1) board.removeCalibration(() => {});
  });
}

/**
 * Connects the phone with the tracker that is being fitted. The link outlives the page: whoever works
 * with it later hears of its end by `BT_CONNECTION_LOST`, unless we have closed it ourselves. Only where
 * the tracker was prepared before, an open link is all that it takes.
 */
export function useConnection(board: Board | undefined, isPrepared: boolean) {
  const [state, setState] = useState<Connection>(() =>
    isPrepared && board?.btInstance.isConnected ? 'ready' : 'closed',
  );
  const isBusy = useRef(false);
  const connect = async () => {
    if (isBusy.current) return;
    if (!board) return setState('failed');
    isBusy.current = true;
    const isAllowed = !platform.isAndroid || (await requestBluetoothPermission());
    if (!isAllowed) {
      isBusy.current = false;
      setState('closed');
      return;
    }
    setState('connecting');
    const hasIgnition = readsIgnition(selectedFitting());
    const { btInstance } = board;
    const { leaves } = btInstance;
    board.connectBt(true, (...report) => {
      const news = stateAfter(...report);
      isBusy.current = news === 'retrying';
      setState(news);
      if ((news === 'lost' || news === 'failed') && leaves === btInstance.leaves) {
        EE.emitEvent(EVENT_TYPES.BT_CONNECTION_LOST);
      }
      if (news !== 'open') return;
      const end = (isReady: boolean) =>
        setState((now) => (now === 'open' ? (isReady ? 'ready' : 'stuck') : now));
      setTimeout(() => prepare(board, hasIgnition, end), MOMENT);
    });
  };
  return { state, connect };
}
