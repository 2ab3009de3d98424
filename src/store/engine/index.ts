import { openFile } from './file';
import { type Options, open } from './open';
import type { Schema } from './schema';
import type { Database } from './types';

export { StoreError, type StoreFault } from './errors';
export type { Database, Results } from './types';
export type { AnyRow, NewData, OldData, Step } from './upgrade';

/** Opens a database; without a file it lives in memory alone. */
export async function openDatabase<S extends Schema>(
  options: Options<S> & { file?: string },
): Promise<Database<S>> {
  return open(options, options.file === undefined ? undefined : await openFile(options.file));
}
