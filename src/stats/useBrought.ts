import { useEffect, useReducer, useState } from 'react';
import { useEvents } from '../base/bus';
import { CL } from '../base/services';
import type { Vehicle } from './figures/sources';
import type { Span } from './range/ranges';
import { Stats } from './Stats';

/** What was last asked for, and whether all of it is here. */
interface Brought {
  question: string;
  isComplete: boolean;
}

/**
 * Has all that can be known of a vehicle in a span brought, and once more when the phone has heard of more
 * rides. The question names vehicle and span, whose end may be now.
 */
export function useBrought(question: string, vehicle: Vehicle | undefined, span: Span) {
  const [answered, setAnswered] = useState<Brought>({ question: '', isComplete: true });
  const [news, askAgain] = useReducer((count: number) => count + 1, 0);
  useEvents({ TIMELINE_JOB_COMPLETED: askAgain, SHOW_RIDES: askAgain });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the question says it all
  useEffect(() => {
    if (!vehicle) return;
    let isWanted = true;
    Stats.instance
      .bring(vehicle, span)
      .catch((error) => {
        CL.logException('fetchAndUpdateStats:', error);
        return false;
      })
      .then((isComplete) => isWanted && setAnswered({ question, isComplete }));
    return () => {
      isWanted = false;
    };
  }, [question, news]);
  return { answered, askAgain };
}
