/** Opens the database files. Only start-up needs this, and the platform's SQLite comes along. */
import { platform } from '../host';
import { type Database, openDatabase } from './engine';
import { type StoreError, storeError } from './engine/errors';
import { schemas, upgrades } from './migrations';
import { RealmWrapper, type SharedFile, sharedSchema } from './SharedFile';
import type { MainSchema } from './tables';

export { isFirstStart, takeOver } from './engine';

const fail = (error: unknown) => {
  throw storeError(error);
};

/**
 * Opens the main database, brought to the present version. Otherwise rejects with a `StoreError` that
 * says what is the matter, and the file stays as it was.
 */
export const openStore = (
  /** Told of each commit that did not reach the file. */
  onFailure?: (error: StoreError) => void,
): Promise<Database<MainSchema>> =>
  openDatabase({ file: 'default.realm', ...schemas, steps: upgrades, onFailure }).catch(fail);

/** Opens the file that the host keeps, for `RealmWrapper` and for the host itself. */
export async function openSharedFile(): Promise<SharedFile> {
  const file = `tarvo.${platform.os}.realm`;
  RealmWrapper.file = await openDatabase({ file, schema: sharedSchema, version: 1 }).catch(fail);
  return RealmWrapper.file;
}
