import { deleteDatabaseSync, openDatabaseSync, type SQLiteDatabase } from 'expo-sqlite';
import { EMPTY_JOURNAL, SETTINGS, type SqlFile } from './sqlFile';

/**
 * Not held for us alone: Android closes no file when the scripts end, and those that follow could not open
 * it. An iPhone closes them while the next ones start, which wait for that, in ms.
 */
const SHARED = 'PRAGMA busy_timeout = 2000';

function openDatabase(name: string): SQLiteDatabase {
  const database = openDatabaseSync(name);
  try {
    database.execSync(`${SHARED}; ${SETTINGS}`);
  } catch (error) {
    database.closeSync();
    throw error;
  }
  return database;
}

export async function openFile(name: string): Promise<SqlFile> {
  let database = openDatabase(name);
  return {
    read: (query) => database.getAllSync(query),
    write(batch) {
      database.execSync('BEGIN');
      try {
        for (const [sql, ...values] of batch) database.runSync(sql, values);
        database.execSync('COMMIT');
      } catch (error) {
        // A full disk has ended the transaction already.
        if (database.isInTransactionSync()) database.execSync('ROLLBACK');
        throw error;
      }
    },
    emptyJournal: () => database.execSync(EMPTY_JOURNAL),
    renew() {
      database.closeSync();
      try {
        deleteDatabaseSync(name);
      } finally {
        database = openDatabase(name);
      }
    },
    close: () => database.closeSync(),
  };
}

export const removeFile = async (name: string): Promise<void> => deleteDatabaseSync(name);

/** A phone runs the application once, so that nobody else writes to its files. */
export async function takeOver(): Promise<void> {}

/** A phone opens its files so fast that this makes no difference. */
export const isFirstStart = (): boolean => false;
