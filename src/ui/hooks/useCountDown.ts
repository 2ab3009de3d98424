import { useEffect, useState } from 'react';

/** Counts seconds down by the clock, so that it is right again at once after the phone has slept. */
export function useCountDown(seconds: number) {
  const [end, setEnd] = useState(() => Date.now() + seconds * 1000);
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    let seen = Date.now();
    const timer = setInterval(() => {
      const now = Date.now();
      // A phone that comes back to its network may set its clock back.
      if (now < seen) {
        setEnd(end + now - seen);
        return;
      }
      seen = now;
      const rest = Math.max(0, Math.round((end - now) / 1000));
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
