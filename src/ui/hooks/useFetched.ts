import { useCallback, useEffect, useState } from 'react';
import { useEvents } from '../../base/bus';
import { showToast } from '../../host';
import { type End, failureText } from '../../net';

/** What is known of something that servers were asked for; `Fetched` shows it. */
export interface Fetching<T> {
  isAsking?: boolean;
  /** What came last. */
  data?: T;
  /** Why it did not come, in words for the user. */
  failure?: string;
  again?: () => void;
}

type Key = string | number | boolean | null;

interface Known<T> {
  /** What it was asked about. */
  key?: string;
  attempt?: number;
  data?: T;
  failure?: string;
}

const NOTHING = {};

/**
 * Asks servers for something: at once, whenever it is about something else, on the next connection if
 * it did not come, and by `again`. While one of the values is undefined, there is nothing to ask.
 */
export function useFetched<T, About extends Key[]>(
  fetch: (...about: About) => Promise<End<T>>,
  ...about: { [Place in keyof About]: About[Place] | undefined }
) {
  const key = about.includes(undefined) ? undefined : JSON.stringify(about);
  const [attempt, setAttempt] = useState(0);
  const [known, setKnown] = useState<Known<T>>(NOTHING);
  const again = useCallback(() => setAttempt((count) => count + 1), []);
  const { data, failure, attempt: last }: Known<T> = known.key === key ? known : NOTHING;
  const isAsking = key !== undefined && last !== attempt;

  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for what it is about
  useEffect(() => {
    if (key === undefined) {
      setKnown(NOTHING);
      return undefined;
    }
    let isWanted = true;
    fetch(...(about as About)).then((end) => {
      if (!isWanted) return;
      if (end.ok) {
        setKnown({ key, attempt, data: end.data });
        return;
      }
      const text = failureText(end);
      // What is known stays on the page, which leaves no room for the reason.
      if (data !== undefined) showToast(text, true);
      setKnown({ key, attempt, data, failure: text });
    });
    return () => {
      isWanted = false;
    };
  }, [key, attempt]);
  useEvents({
    WS_ONLINE_STATE: (isOnline) => isOnline && (isAsking || failure !== undefined) && again(),
  });
  return { isAsking, data, failure: isAsking ? undefined : failure, again };
}
