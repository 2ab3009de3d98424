import { useEffect, useRef, useState } from 'react';
import { useEvents } from '../../base/bus';
import { list, number, record, text } from '../../base/shapes';

const areNamed = list(record({ idx: number, nm: text }));
const NONE: readonly never[] = [];

/**
 * A list from the server that belongs to what was chosen; undefined while it is on its way. One that
 * did not come is empty, and is asked for again on the next connection. The user may be typing by
 * then, so nothing may cover the window when the question `isRepeated`.
 */
export function useFetched<Item>(
  chosen: number | undefined,
  fetch: (
    chosen: number,
    isRepeated: boolean,
  ) => Promise<{ ok: true; data: Item[] } | { ok: false }>,
): readonly Item[] | undefined {
  const [items, setItems] = useState<readonly Item[] | 'missing'>();
  const [attempt, setAttempt] = useState(0);
  const asked = useRef<number>(undefined);
  const isHere = items !== undefined && items !== 'missing';
  useEvents({ WS_ONLINE_STATE: (isOnline) => isOnline && !isHere && setAttempt(attempt + 1) });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these two ask for another list
  useEffect(() => {
    let isWanted = true;
    setItems(undefined);
    if (chosen) {
      fetch(chosen, asked.current === chosen).then((outcome) => {
        if (!isWanted) return;
        setItems(outcome.ok && areNamed(outcome.data) ? outcome.data : 'missing');
      });
    }
    asked.current = chosen;
    return () => {
      isWanted = false;
    };
  }, [chosen, attempt]);
  return !chosen || items === 'missing' ? NONE : items;
}
