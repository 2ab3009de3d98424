import type { PastFix, Purpose } from './onTheWay';
import { watched } from './watched';

let stop: (() => void) | undefined;

/** A page hears of positions as long as it is open. */
export const source = {
  serve(purposes: readonly Purpose[], tell: (fixes: readonly PastFix[]) => void): void {
    if (purposes.length) {
      stop ??= watched(tell);
      return;
    }
    stop?.();
    stop = undefined;
  },
};
