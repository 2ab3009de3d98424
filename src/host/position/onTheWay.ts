import type { Fix } from '../types';
import { source } from './source';

/** Where the phone was at a time in ms. It may be told late, and together with others. */
export interface PastFix extends Fix {
  at: number;
  /** Nothing has been heard since the last one, which is told again. */
  isRepeated?: true;
}

/** Resolves when it has done all that it does with these positions, the earliest first. */
type Listener = (fixes: readonly PastFix[]) => Promise<void>;

/** What positions are wanted for, also while the screen is off. */
export type Purpose = 'ride' | 'share';

const listeners = new Map<Purpose, Listener>();

/** To each of those who listen now. */
async function tell(fixes: readonly PastFix[]): Promise<void> {
  await Promise.all([...listeners.values()].map((listener) => listener(fixes)));
}

const renew = () => source.serve([...listeners.keys()], tell);

/** Positions that go on coming while nobody looks at the phone. */
export const onTheWay = {
  tell,

  isFollowed: (): boolean => listeners.size > 0,

  /** A purpose has one listener; the answer withdraws it. */
  follow(purpose: Purpose, listener: Listener): () => void {
    listeners.set(purpose, listener);
    renew();
    return () => {
      if (listeners.get(purpose) !== listener) return;
      listeners.delete(purpose);
      renew();
    };
  },
};
