/** Opens the database files. Only start-up needs this, and the platform's SQLite comes along. */
import { CL } from '../base/services';
import { platform } from '../host/phone/platform';
import { type Database, openDatabase, removeFile } from './engine';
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

/** The logger comes after the store. */
function logLoss(error: StoreError): void {
  if (CL) CL.logException('The shared file could not be read, and is empty now', error);
  else setTimeout(logLoss, 1000, error);
}

/**
 * Opens the file that the host keeps, for `RealmWrapper` and for the host itself. It holds nothing
 * that cannot be had again, so a damaged one keeps nobody out: an empty one takes its place.
 */
export async function openSharedFile(): Promise<SharedFile> {
  const file = `tarvo.${platform.os}.realm`;
  const open = () => openDatabase({ file, schema: sharedSchema, version: 1 });
  RealmWrapper.file = await open()
    .catch(async (error) => {
      const failure = storeError(error);
      if (failure.fault !== 'damaged') throw failure;
      logLoss(failure);
      await removeFile(file);
      return open();
    })
    .catch(fail);
  return RealmWrapper.file;
}
