import { createContext, useContext, useEffect, useRef } from 'react';
import { onBackKey } from './backKey';

export const AsideContext = createContext(false);

export const ClosingContext = createContext(false);

/** The overlay around has been closed, and only fades out. */
export const useIsClosing = (): boolean => useContext(ClosingContext);

/** The overlay around has made room for something more urgent, and can't be seen. */
export const useIsAside = (): boolean => useContext(AsideContext);

/**
 * Gives what an overlay shows the phone's back key, as long as it can be seen. The handler answers whether
 * it has dealt with the press.
 */
export function useOverlayBackKey(handler: () => boolean, isWanted = true): void {
  const isAside = useIsAside();
  const latest = useRef(handler);
  latest.current = isAside ? () => false : handler;
  // Registered once, as the newest handler is asked first.
  useEffect(() => (isWanted ? onBackKey(() => latest.current()) : undefined), [isWanted]);
}
