import { useEffect, useState } from 'react';

const MINUTE = 60_000;

/** Draws the component again at every full minute, which is when windows begin and end. */
export function useMinute(): void {
  const [drawnAt, setDrawnAt] = useState(Date.now);
  useEffect(() => {
    const left = MINUTE - (drawnAt % MINUTE) + 1;
    const timer = setTimeout(() => setDrawnAt(Date.now()), left);
    return () => clearTimeout(timer);
  }, [drawnAt]);
}
