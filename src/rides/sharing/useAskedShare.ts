import { useRef } from 'react';
import { useEvents } from '../../base/bus';

/**
 * Hands on the share that a page has asked for, once it is there. All pages on all phones of the user
 * hear of each share, but only the one that has asked has somebody who waits for the link. Returns what
 * to call at the question.
 */
export function useAskedShare<Share extends { tkn: string }>(
  /** The share with a token, if it is what the page asks for. */
  find: (tkn: string) => Share | undefined,
  handOn: (share: Share) => void,
): () => void {
  const isAsked = useRef(false);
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
    // An answer that was awaited over a lost connection never comes.
    WS_ONLINE_STATE: forget,
  });
  return () => {
    isAsked.current = true;
  };
}
