import { useEffect, useRef, useState } from 'react';
import { getLabel } from '../../store';

const SECOND = 1000;
/** The seconds that are counted down, after one more in which the button keeps its text. */
const COUNT = 3;

/** Counts down between the press of a button and what it does. */
export function useParkingActivation(onEnd: () => void) {
  const [tick, setTick] = useState<number>();
  const latest = useRef(onEnd);
  latest.current = onEnd;
  useEffect(() => {
    if (tick === undefined) return undefined;
    const next = () => {
      if (tick < COUNT) {
        setTick(tick + 1);
        return;
      }
      setTick(undefined);
      latest.current();
    };
    const timer = setTimeout(next, SECOND);
    return () => clearTimeout(timer);
  }, [tick]);
  return {
    isCounting: tick !== undefined,
    /** How many seconds are left; none before the count begins. */
    left: tick ? COUNT + 1 - tick : undefined,
    text: tick ? String(COUNT + 1 - tick) : getLabel('ACTIVATE'),
    begin: () => setTick(0),
  };
}
