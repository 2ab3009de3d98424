import { useEffect, useRef, useState } from 'react';
import { useEvents } from '../../base/bus';
import { BT_ACTIONS } from '../bluetooth/actions';
import type { Board, BoardError, ConnectCallback } from '../boards/types';

/** How a link fares that a screen wants: "asking" until the phone has said whether it may be opened. */
export type LinkState =
  | 'closed'
  | 'asking'
  | 'connecting'
  /** An attempt has failed, and another one follows. */
  | 'retrying'
  | 'open'
  /** It has ended by itself. */
  | 'lost'
  | 'failed';

export function stateAfter(...[error, state]: Parameters<ConnectCallback>): LinkState {
  if (state === 'disconnected') return 'closed';
  if (error) return state ? 'retrying' : 'failed';
  return state === true ? 'open' : 'lost';
}

interface LinkWish {
  /** Tries a few times. */
  retry?: boolean;
  /** Hears of every report, also of the same state again, while the screen is there. */
  onReport?: (state: LinkState, error?: BoardError) => void;
}

/** The link to a tracker for one screen: how it is, and how to open and close it. */
export function useLink(board: Board | undefined, { retry = false, onReport }: LinkWish = {}) {
  const [state, setState] = useState<LinkState>('closed');
  const listener = useRef(onReport);
  useEffect(() => {
    listener.current = onReport;
    return () => {
      listener.current = undefined;
    };
  });
  useEvents({
    BT_MESSAGE({ action }) {
      if (action !== BT_ACTIONS.BT_ALLOWED) return;
      setState((now) => (now === 'asking' ? 'connecting' : now));
    },
  });
  const isLeaving = useRef(false);
  const connect = () => {
    isLeaving.current = false;
    setState(board ? 'asking' : 'failed');
    board?.connectBt(retry, (...report) => {
      const news = stateAfter(...report);
      const next = news === 'lost' && isLeaving.current ? 'closed' : news;
      setState(next);
      listener.current?.(next, report[0]);
    });
  };
  const disconnect = () => {
    isLeaving.current = true;
    board?.disconnectBt();
  };
  return { state, connect, disconnect };
}
