import { StoredDatabase } from './engine/database';
import type { Database } from './engine/types';
import type { NewRow } from './index';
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

/** An empty store with a user who has selected a vehicle: a motorcycle with a wired tracker. */
export function startWithVehicle(vehicle: Partial<NewRow<'Bikes'>> = {}): void {
  startTestStore();
  Realm.write(() => {
    Realm.create('User', {
      idx: 1,
      uh: 'asha',
      fn: 'Asha',
      cmob: '+919876543210',
      isCurr: true,
      selVeh: 7,
    });
    Realm.create('Bikes', { idx: 7, uid: 1, typ: 1, prod: 1, did: 70, ...vehicle });
  });
}
