import { useEffect, useState } from 'react';
import { useEvents } from '../../base/bus';
import { list, number, record, text } from '../../base/shapes';

const areNamed = list(record({ idx: number, nm: text }));

/**
 * A list from the server that belongs to what was chosen; it is empty until it has come. When it did
 * not come, it is asked for again on the next connection.
 */
export function useFetched<Item>(
  chosen: number | undefined,
  fetch: (chosen: number) => Promise<{ ok: true; data: Item[] } | { ok: false }>,
): readonly Item[] {
  const [items, setItems] = useState<readonly Item[]>();
  const [attempt, setAttempt] = useState(0);
  useEvents({ WS_ONLINE_STATE: (isOnline) => isOnline && !items && setAttempt(attempt + 1) });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only these two ask for another list
  useEffect(() => {
    let isWanted = true;
    setItems(undefined);
    if (chosen) {
      fetch(chosen).then((outcome) => {
        if (isWanted && outcome.ok && areNamed(outcome.data)) setItems(outcome.data);
      });
    }
    return () => {
      isWanted = false;
    };
  }, [chosen, attempt]);
  return items ?? [];
}
