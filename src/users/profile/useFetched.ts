import { useEffect, useRef, useState } from 'react';
import { useEvents } from '../../base/bus';
import { list, number, record, text } from '../../base/shapes';

const areNamed = list(record({ idx: number, nm: text }));
const NONE: readonly never[] = [];
/** In ms. */
const ASK_AGAIN_AFTER = 10_000;

/**
 * A list from the server that belongs to what was chosen; undefined while it is on its way. One that
 * did not come is asked for again, after a while and on the next connection. The user may be typing
 * by then, so nothing may cover the window when the question `isRepeated`.
 */
export function useFetched<Item>(
  chosen: number | undefined,
  fetch: (
    chosen: number,
    isRepeated: boolean,
  ) => Promise<{ ok: true; data: Item[] } | { ok: false }>,
): readonly Item[] | undefined {
  const [items, setItems] = useState<readonly Item[]>();
  const [attempt, setAttempt] = useState(0);
  const asked = useRef<number>(undefined);
  const askAgain = () => setAttempt((count) => count + 1);
  useEvents({ WS_ONLINE_STATE: (isOnline) => isOnline && !items && askAgain() });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these two ask for another list
  useEffect(() => {
    let isWanted = true;
    let patience: ReturnType<typeof setTimeout>;
    setItems(undefined);
    if (chosen) {
      fetch(chosen, asked.current === chosen).then((outcome) => {
        if (!isWanted) return;
        if (outcome.ok && areNamed(outcome.data)) setItems(outcome.data);
        else patience = setTimeout(askAgain, ASK_AGAIN_AFTER);
      });
    }
    asked.current = chosen;
    return () => {
      isWanted = false;
      clearTimeout(patience);
    };
  }, [chosen, attempt]);
  return chosen ? items : NONE;
}
