import { storeError } from './errors';
import { openFile } from './file';
import { type Options, open } from './open';
import type { Schema } from './schema';
import type { Database } from './types';

export { StoreError } from './errors';
export { isFirstStart, removeFile, takeOver } from './file';
export type { Database } from './types';
export type { AnyRow, NewData, OldData, Step } from './upgrade';

/**
 * Opens a database; without a file it lives in memory alone. Rejects with a `StoreError` that tells
 * what is the matter with the file, which then stays as it was.
 */
export async function openDatabase<S extends Schema>(
  options: Options<S> & { file?: string },
): Promise<Database<S>> {
  if (options.file === undefined) return open(options);
  const file = await openFile(options.file).catch((error) => {
    throw storeError(error);
  });
  return open(options, file);
}
