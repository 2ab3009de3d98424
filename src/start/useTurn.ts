import { useEffect, useState } from 'react';

/** Resolves when the page that was opened last has gone. */
let last: Promise<void> | undefined;

/**
 * False while an earlier page of the application is still there. When the user changes the size of texts or
 * the language of the phone, Android opens a new page before it closes the old one, and both would share
 * what there is only one of.
 */
export function useTurn(): boolean {
  const [isTurn, setTurn] = useState(!last);
  useEffect(() => {
    const before = last;
    let leave = () => {};
    const own = new Promise<void>((resolve) => {
      leave = resolve;
    });
    last = own;
    // It may have gone since this page was first drawn.
    const turn = Promise.resolve(before);
    turn.then(() => setTurn(true));
    return () =>
      void turn.then(() => {
        if (last === own) last = undefined;
        leave();
      });
  }, []);
  return isTurn;
}
