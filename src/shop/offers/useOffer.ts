import { useEffect, useRef } from 'react';
import { useEvents } from '../../base/bus';
import { MC } from '../../base/services';

/** Told once an offer is gone, however it has closed. */
export type OnClosed = (isTaken?: boolean) => void;

/** What an offer does that has opened by itself. The answer notes that the user has taken it. */
export function useOffer(key: string, onClosed: OnClosed): () => void {
  const isTaken = useRef(false);
  useEffect(() => () => onClosed(isTaken.current), [onClosed]);
  useEvents({
    // Nobody cares for it right after an emergency.
    SET_SOS_BTN_STATE: (state) => state === 'emergencyOn' && MC.close(key),
  });
  return () => {
    isTaken.current = true;
  };
}
