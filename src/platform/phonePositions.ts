import { EB } from '../host';

export type Watcher =
  'live map' | 'city' | 'address' | 'home' | 'recording' | 'geofence' | 'victim' | 'helper';

/** What goes on while the application is closed. */
type Job = 'sharing' | 'falls';

/** Between two positions of a job, in ms. */
const INTERVAL = 1000;

/** Who wants to know where the phone is: the phone tells all or nobody. */
const watchers = new Set<Watcher | Job>();

/** Has the phone tell its positions by `USER_LOC`. */
export function watchPhone(watcher: Watcher): void {
  watchers.add(watcher);
  EB.sendMessageToNative({ action: 'startLocUpdates' });
}

/** The same for a job of the phone's own services. */
export function watchPhoneFor(job: Job): void {
  watchers.add(job);
  EB.sendMessage({ action: 'startLocUpdates', data: { locReqInterval: INTERVAL } });
}

/** The phone is already at it: its positions stay on when everybody else has enough of them. */
export const goOnWatchingFor = (job: Job): void => void watchers.add(job);

/** Ends that, unless somebody else still wants to know. */
export function unwatchPhone(watcher: Watcher | Job): void {
  if (watchers.delete(watcher) && !watchers.size) {
    EB.sendMessageToNative({ action: 'stopLocUpdates' });
  }
}

/** The user has left, and takes everybody along. */
export const unwatchPhoneAtAll = (): void => {
  for (const watcher of watchers) unwatchPhone(watcher);
};
