import { StoreError, storeError } from './errors';
import type { Batch } from './sqlFile';
import type { Ask } from './worker';

/**
 * A private window has its files in memory, and the browser forgets them when nobody has looked at
 * them for ten minutes.
 */
const LOOK_EVERY = 5 * 60_000;

/** What makes each open file anew, by its name: all that it held is in the page's memory, too. */
const contents = new Map<string, () => Batch>();
let areForgotten = false;
let restoring: Promise<void> | undefined;

export function keepContent(ask: Ask, name: string, takeAll: () => Batch): void {
  if (!contents.size) setInterval(() => mend(ask).catch(() => {}), LOOK_EVERY);
  contents.set(name, takeAll);
}

/** Nobody has the file open any more. */
export const dropContent = (name: string): void => void contents.delete(name);

/** So often new files are begun once more that went with the old ones, as a busy browser clears slowly. */
const ATTEMPTS = 5;

/** What was cleared away since it was begun looks damaged, can't be written to, or isn't found. */
const isCleared = (error: unknown) =>
  storeError(error).fault === 'damaged' || /disk I\/O|NotFound/.test(String(error));

async function restore(ask: Ask, attempts = ATTEMPTS): Promise<void> {
  for (const [name, takeAll] of contents) {
    const { batch, putBack } = takeAll();
    try {
      await ask('write', name, batch);
    } catch (error) {
      putBack();
      if (!attempts || !isCleared(error)) throw new StoreError('unavailable', error);
      await ask('clear');
      return restore(ask, attempts - 1);
    }
  }
  areForgotten = false;
}

/** Makes all files anew if they are gone; false when they are there. */
export async function mend(ask: Ask): Promise<boolean> {
  if (!areForgotten && (await ask('areForgotten'))) areForgotten = true;
  if (!areForgotten) return false;
  restoring ??= restore(ask).finally(() => {
    restoring = undefined;
  });
  await restoring;
  return true;
}
