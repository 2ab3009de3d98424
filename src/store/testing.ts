import { StoredDatabase } from './engine/database';
import type { Database } from './engine/types';
import { schemas } from './migrations';
import { Realm } from './Realm';
import { RealmWrapper, type SharedFile, sharedSchema } from './SharedFile';
import type { MainSchema } from './tables';

/** Gives `Realm` and `RealmWrapper` empty databases in memory, for a test. */
export function startTestStore(): Database<MainSchema> {
  const database = new StoredDatabase(
    schemas.schema,
    schemas.version,
  ) as unknown as Database<MainSchema>;
  Realm.startInstance(database);
  RealmWrapper.file = new StoredDatabase(sharedSchema, 1) as unknown as SharedFile;
  RealmWrapper.startInstance();
  return database;
}
