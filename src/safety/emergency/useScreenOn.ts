import { useEffect } from 'react';
import { NativeBL } from '../../host';

/**
 * Keeps the screen on: once it is dark, phones stop counting and looking for their place, and whoever is
 * hurt may not be able to wake them.
 */
export function useScreenOn(isWanted = true): void {
  useEffect(() => {
    if (!isWanted) return undefined;
    NativeBL.addScreenOnFlag();
    return () => NativeBL.clearScreenOnFlag();
  }, [isWanted]);
}
