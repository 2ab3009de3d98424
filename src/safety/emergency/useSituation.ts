import { useSyncExternalStore } from 'react';
import { Emergency } from './Emergency';
import type { Situation } from './rules';

/** The emergency that the user is in, for what is drawn. */
export function useSituation(): Situation {
  const { subscribe, get } = Emergency.instance.situation;
  return useSyncExternalStore(subscribe, get);
}
