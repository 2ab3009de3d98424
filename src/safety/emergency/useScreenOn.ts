import { useEffect } from 'react';
import { NativeBL } from '../../host';

let wishes = 0;

/**
 * Keeps the screen on: once it is dark, phones stop counting and looking for their place, and whoever is
 * hurt may not be able to wake them.
 */
export function useScreenOn(isWanted = true): void {
  useEffect(() => {
    if (!isWanted) return undefined;
    if (!wishes++) NativeBL.addScreenOnFlag();
    return () => {
      if (!--wishes) NativeBL.clearScreenOnFlag();
    };
  }, [isWanted]);
}
