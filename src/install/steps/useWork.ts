import { useCallback, useRef, useState } from 'react';

/** Runs one task at a time, and says while one takes its time; others are passed over meanwhile. */
export function useWork() {
  const [isBusy, setBusy] = useState(false);
  const isRunning = useRef(false);
  const run = useCallback(async (task: () => unknown) => {
    if (isRunning.current) return;
    const work = task();
    if (!(work instanceof Promise)) return;
    isRunning.current = true;
    setBusy(true);
    try {
      await work;
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  }, []);
  return { isBusy, run };
}
