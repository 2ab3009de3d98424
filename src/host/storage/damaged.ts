import { deleteDatabaseSync, openDatabaseSync } from 'expo-sqlite';

/** So SQLite speaks of a file that can't be read any more. What is locked, full or out of reach may be whole. */
export const isDamaged = (error: unknown): boolean =>
  /not a database|malformed/i.test(String(error));

/** Deletes a file that is damaged, so that a new one takes its place. Nobody may have opened it before. */
export function dropDamaged(name: string, queryForAll: string): void {
  const database = openDatabaseSync(name);
  let isLost = false;
  try {
    database.getAllSync(queryForAll);
  } catch (error) {
    // It may also be new, and empty.
    isLost = isDamaged(error);
  }
  database.closeSync();
  if (!isLost) return;
  console.warn(`"${name}" could not be read, and is empty now`);
  deleteDatabaseSync(name);
}
