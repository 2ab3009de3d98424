import { useRef } from 'react';

/**
 * The way back through a page, which decides itself where it leads. Error pages and those of others
 * don't know of it, so whoever asks a second time, and has seen nothing happen, leaves.
 */
export function useBackThroughPage(ask: () => void, leave: () => void) {
  const isUnanswered = useRef(false);
  return {
    goBack() {
      if (isUnanswered.current) return leave();
      isUnanswered.current = true;
      ask();
    },
    /** The page has said something, or shows something else. */
    answered() {
      isUnanswered.current = false;
    },
  };
}
