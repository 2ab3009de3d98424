import type { PastFix } from './onTheWay';
import { position } from './position';

/** Between two positions, in ms. */
const INTERVAL = 1000;
/** Who stands still may hear of no new position; in ms. */
const SILENCE = 10_000;

/** Positions as long as the application is to be seen, until the answer is called. */
export function watched(tell: (fixes: readonly PastFix[]) => void): () => void {
  let last: PastFix | undefined;
  let isBlind = false;
  const watch = () =>
    position.watch(INTERVAL, (news) => {
      last = typeof news === 'object' ? { ...news, at: Date.now() } : undefined;
      isBlind = !last;
      if (last) tell([last]);
    });
  let stop = watch();
  const beat = setInterval(() => {
    const at = Date.now();
    if (last && at - last.at >= SILENCE) tell([{ ...last, spd: 0, at, isRepeated: true }]);
    if (!isBlind) return;
    // Once its location is off, the phone says nothing of its own when that is on again.
    stop();
    stop = watch();
  }, SILENCE);
  return () => {
    clearInterval(beat);
    stop();
  };
}
