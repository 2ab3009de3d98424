import { useEffect, useState } from 'react';

/** Counts seconds down by the clock, so that it is right again at once after the phone has slept. */
export function useCountDown(seconds: number) {
  const [end, setEnd] = useState(() => Date.now() + seconds * 1000);
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    const timer = setInterval(() => {
      const rest = Math.max(0, Math.round((end - Date.now()) / 1000));
      setLeft(rest);
      if (!rest) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [end]);
  const restart = (from: number) => {
    setEnd(Date.now() + from * 1000);
    setLeft(from);
  };
  return { left, end, restart };
}
