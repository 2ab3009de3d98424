import { useEffect, useRef } from 'react';
import { useEvents } from '../../base/bus';
import { WS } from '../../base/services';
import { getLoaderInstance, untilOnline } from '../../net';
import { thisConnection } from './tell';

/** The window is covered meanwhile, so that nobody asks for the same once more, or for something else. */
const coverUntilOnline = (then: () => void) =>
  getLoaderInstance().during((onEnd) => {
    untilOnline().then(() => onEnd({ status: 200, response: '' }));
  }, then);

/**
 * Hands on the share that a page has asked for, once it is there. All pages on all phones of the user
 * hear of each share, but only the one that has asked has somebody who waits for the link. Returns what
 * asks: it calls `start` at once, or as soon as the connection that is just being made is there.
 */
export function useAskedShare<Share extends { tkn: string }>(
  /** The share with a token, if it is what the page asks for. */
  find: (tkn: string) => Share | undefined,
  handOn: (share: Share) => void,
): (start: () => void) => void {
  const isAsked = useRef(false);
  const isConnected = useRef((): boolean => false);
  const isHere = useRef(false);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  const forget = () => {
    isAsked.current = false;
  };
  const onShare = (change?: { tkn?: string }) => {
    if (!isAsked.current || !change?.tkn) return;
    const share = find(change.tkn);
    if (share?.tkn !== change.tkn) return;
    forget();
    handOn(share);
  };
  useEvents({
    TIMELINE_SHARING_START: onShare,
    SHARING_STATUS_CHANGED: onShare,
    RIDE_SHARE_ERROR: forget,
    WS_ONLINE_STATE() {
      if (!isConnected.current()) forget();
    },
  });
  return (start) => {
    const ask = () => {
      if (!isHere.current) return;
      isConnected.current = thisConnection();
      isAsked.current = !!WS.isReady;
      // Without a connection it says so.
      start();
    };
    if (WS.isReady) ask();
    else coverUntilOnline(ask);
  };
}
