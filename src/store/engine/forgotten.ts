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

/** What the browser was still clearing away when the new file was begun is of no use. */
async function writeAnew(ask: Ask, name: string, batch: Batch['batch']): Promise<void> {
  try {
    await ask('write', name, batch);
  } catch (error) {
    if (storeError(error).fault !== 'damaged') throw error;
    await ask('close', name);
    await ask('remove', name);
    await ask('write', name, batch);
  }
}

async function restore(ask: Ask): Promise<void> {
  for (const [name, takeAll] of contents) {
    const { batch, putBack } = takeAll();
    try {
      await writeAnew(ask, name, batch);
    } catch (error) {
      putBack();
      throw new StoreError('unavailable', error);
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
