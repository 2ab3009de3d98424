import { CL } from '../base/services';
import { protectDeviceKeys, withReadableKey } from './deviceKeys';
import type { Database } from './engine/types';
import { configurations } from './migrations';
import type { Change, Key, MainSchema, NewRow, Row, Rows, TableName } from './tables';

let connection: Database<MainSchema> | undefined;
let readableKeys: Rows<'Device'>;

function database(): Database<MainSchema> {
  if (!connection) throw new Error('The store has not been started');
  return connection;
}

/**
 * A failure is logged, and what was changed before it stays. Early in start-up there is no logger;
 * then the exception goes on, and the whole transaction is undone.
 */
function attempt(callback: () => void): void {
  try {
    callback();
  } catch (error) {
    if (!CL) throw error;
    CL.logException('Realm write exception from RealmWrapper ', error);
  }
}

/** The one way to the main database. */
// biome-ignore lint/complexity/noStaticOnlyClass: one name for all operations, one of them overloaded
export class Realm {
  static startInstance(opened: Database<MainSchema>): void {
    connection = opened;
    readableKeys = withReadableKey(opened);
    // Files of older versions hold some.
    if (readableKeys.length) Realm.write(() => {});
  }

  /** Runs the callback as one transaction, or as a part of the one that is open. */
  static write(callback: () => void): void {
    if (connection?.isInTransaction) {
      attempt(callback);
      return;
    }
    try {
      database().write(() => {
        attempt(callback);
        protectDeviceKeys(readableKeys);
      });
    } catch (error) {
      console.error('Exception when writing', error);
    }
  }

  /** Adds a row. With `update` the record may be partial and changes the row with its key. */
  static create<N extends TableName>(table: N, record: Change<N>, update: true): Row<N>;
  static create<N extends TableName>(table: N, record: NewRow<N>, update?: false): Row<N>;
  static create<N extends TableName>(table: N, record: NewRow<N>, update = false): Row<N> {
    return update ? database().create(table, record, true) : database().create(table, record);
  }

  static delete(rows: object | Iterable<object>): void {
    database().delete(rows);
  }

  static objects<N extends TableName>(table: N): Rows<N> {
    return database().objects(table);
  }

  static objectForPrimaryKey<N extends TableName>(table: N, key: Key<N>): Row<N> | undefined {
    return database().objectForPrimaryKey(table, key);
  }

  /** Resolves when what has been deleted cannot be read in the file any more. */
  static purge(): Promise<void> {
    return database().purge();
  }

  /** Calls the listener after each commit with the names of the tables that it changed. */
  static onCommit(listener: (tables: ReadonlySet<string>) => void): () => void {
    return database().onCommit(listener);
  }

  /**
   * The value kept under a key, or null. Nobody checks it: `T` says what the writers of this key
   * store, and without it the value is unknown.
   */
  static getValueFromKeyValue<T = unknown>(key: string | null | undefined): T | null {
    const row = key ? database().objectForPrimaryKey('KeyValue', key) : undefined;
    if (!row) return null;
    try {
      return JSON.parse(row.value);
    } catch (error) {
      CL?.logException(`getValueFromKeyValue key:${key} JSON parse error: `, error);
      return null;
    }
  }

  /**
   * Keeps a value under a key; nothing, null and an empty key change nothing. Inside a transaction
   * the flag hands a failure to the caller.
   */
  static setKeyValue(key: string, value: unknown, inTransaction = false): void {
    if (value === null || value === undefined || !key) return;
    const store = () => Realm.create('KeyValue', { key, value: JSON.stringify(value) }, true);
    if (inTransaction) store();
    else Realm.write(store);
  }

  /** Every version of the database, the oldest first. */
  static getSchemas() {
    return configurations;
  }
}
