import { StoreError } from './errors';

/**
 * A browser lets only one page at a time have the application's files open. The pages agree on it by
 * a lock, which falls back when its page is gone for whatever reason.
 */
const NAME = 'store';
/** Where pages ask whether another one is there: it answers when it holds the files. */
const ROLL_CALL = 'store.who';

/** How long to wait for a page that is just going, as after a reload, and for an answer. */
const PATIENCE = 1_000;
/** How long another page may take to store what it has left, or just to go on a busy machine. */
const PATIENCE_WITH_OTHER = 10_000;

const duties = new Set<() => Promise<void>>();
let lock: Promise<void> | undefined;

/** Does this when the page is hidden or left, or gives its files to another one. */
export function beforeLeaving(duty: () => Promise<void>): void {
  duties.add(duty);
}

const doDuties = () => Promise.all([...duties].map((duty) => duty()));

/** Starting anew gives up the files; the page then finds them in use elsewhere. */
const rest = () => doDuties().then(() => window.location.reload());

function hold(): Promise<never> {
  // Whoever makes changes is told of those that cannot be stored.
  const leave = () => doDuties().catch(() => {});
  window.addEventListener('pagehide', leave);
  // The window hears of it last, when all others have made their changes.
  window.addEventListener('visibilitychange', leave);
  new BroadcastChannel(NAME).onmessage = () => rest().catch(() => {});
  const rollCall = new BroadcastChannel(ROLL_CALL);
  rollCall.onmessage = () => rollCall.postMessage('here');
  return new Promise(() => {});
}

/** A page that has gone cannot answer, although the browser may take a while to notice. */
function isOtherThere(): Promise<boolean> {
  const rollCall = new BroadcastChannel(ROLL_CALL);
  return new Promise<boolean>((resolve) => {
    rollCall.onmessage = ({ data }) => data === 'here' && resolve(true);
    rollCall.postMessage('who');
    setTimeout(resolve, PATIENCE, false);
  }).finally(() => rollCall.close());
}

function acquire(patience: number, end = Date.now() + PATIENCE_WITH_OTHER): Promise<void> {
  return new Promise((resolve, reject) => {
    navigator.locks
      .request(NAME, { signal: AbortSignal.timeout(patience) }, () => {
        resolve();
        return hold();
      })
      .catch(async (error) => {
        if (error.name !== 'TimeoutError') throw error;
        const { held = [] } = await navigator.locks.query();
        const isHeld = held.some(({ name }) => name === NAME);
        if (isHeld && (Date.now() > end || (await isOtherThere()))) {
          throw new StoreError('elsewhere', error);
        }
        // A busy browser may take a while to hand out a lock that nobody holds.
        resolve(acquire(patience, end));
      })
      .catch(reject);
  });
}

/** Resolves when this page may open files. */
export function claimFiles(patience = PATIENCE): Promise<void> {
  lock ??= acquire(patience).catch((error) => {
    lock = undefined;
    throw error;
  });
  return lock;
}

/**
 * Asks the page that has the files open to give them up, and resolves when they are free for this
 * one. The other page stores everything first, and then starts anew.
 */
export function takeOver(): Promise<void> {
  new BroadcastChannel(NAME).postMessage('rest');
  return claimFiles(PATIENCE_WITH_OTHER);
}
