import { EB } from '../host';

type Watcher = 'live map' | 'city' | 'address' | 'home' | 'recording';

/** Who wants to know where the phone is: the phone tells all or nobody. */
const watchers = new Set<Watcher>();

/** Has the phone tell its positions by `USER_LOC`. */
export function watchPhone(watcher: Watcher): void {
  watchers.add(watcher);
  EB.sendMessageToNative({ action: 'startLocUpdates' });
}

/** Ends that, unless somebody else still wants to know. */
export function unwatchPhone(watcher: Watcher): void {
  watchers.delete(watcher);
  if (!watchers.size) EB.sendMessageToNative({ action: 'stopLocUpdates' });
}
