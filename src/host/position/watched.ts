import type { PastFix } from './onTheWay';
import { position } from './position';

/** Between two positions, in ms. */
const INTERVAL = 1000;
/** Who stands still may hear of no new position; in ms. */
const SILENCE = 10_000;

/** Positions as long as the application is to be seen, until the answer is called. */
export function watched(tell: (fixes: readonly PastFix[]) => void): () => void {
  let last: PastFix | undefined;
  const stop = position.watch(INTERVAL, (news) => {
    last = typeof news === 'object' ? { ...news, at: Date.now() } : undefined;
    if (last) tell([last]);
  });
  const beat = setInterval(() => {
    const at = Date.now();
    if (last && at - last.at >= SILENCE) tell([{ ...last, spd: 0, at, isRepeated: true }]);
  }, SILENCE);
  return () => {
    clearInterval(beat);
    stop();
  };
}
