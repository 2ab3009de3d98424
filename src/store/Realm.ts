import { CL } from '../base/services';
import { hasKnownKey, protectDeviceKeys, withReadableKey } from './deviceKeys';
import type { Database } from './engine/types';
import type { StoreKey } from './keys';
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
function attempt(callback: () => void): boolean {
  try {
    callback();
    return true;
  } catch (error) {
    if (!CL) throw error;
    CL.logException('Realm write exception from RealmWrapper ', error);
    return false;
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

  /**
   * Runs the callback as one transaction, or as a part of the one that is open. Returns whether it
   * ran to its end: whoever saves what somebody has typed says so when it did not.
   */
  static write(callback: () => void): boolean {
    if (connection?.isInTransaction) return attempt(callback);
    try {
      return database().write(() => {
        const isDone = attempt(callback);
        protectDeviceKeys(readableKeys);
        return isDone;
      });
    } catch (error) {
      console.error('Exception when writing', error);
      return false;
    }
  }

  /** Adds a row. With `update` the record may be partial and changes the row with its key. */
  static create<N extends TableName>(table: N, record: Change<N>, update: true): Row<N>;
  static create<N extends TableName>(table: N, record: NewRow<N>, update?: false): Row<N>;
  static create<N extends TableName>(table: N, record: NewRow<N>, update = false): Row<N> {
    if (!update) return database().create(table, record);
    const isKeyKnown = table === 'Device' && hasKnownKey(database(), record);
    return database().create(table, isKeyKnown ? { ...record, cyp: undefined } : record, true);
  }

  static delete(rows: object | Iterable<object>): void {
    database().delete(rows);
  }

  static objects<N extends TableName>(table: N): Rows<N> {
    return database().objects(table);
  }

  /** The row with a key, if there is one; `?.toJSON()` copies it. */
  static objectForPrimaryKey<N extends TableName>(
    table: N,
    key: Key<N> | null | undefined,
  ): Row<N> | undefined {
    return key == null ? undefined : database().objectForPrimaryKey(table, key);
  }

  /** Resolves when what has been deleted cannot be read in the file any more. */
  static purge(): Promise<void> {
    return database().purge();
  }

  /** Calls the listener after each commit with the names of the tables that it changed. */
  static onCommit(listener: (tables: ReadonlySet<string>) => void): () => void {
    return database().onCommit(listener);
  }

  /** Has grown when one of the tables has changed since it was last asked. */
  static countCommits(tables: readonly TableName[]): number {
    return database().countCommits(tables);
  }

  /** The value kept under one of `REALM_KEY_VALUE_KEYS`, or null. */
  static getValueFromKeyValue<Value>(key: StoreKey<Value> | null | undefined): Value | null {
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
  static setKeyValue<Value>(
    key: StoreKey<Value>,
    value: NoInfer<Value> | null | undefined,
    inTransaction = false,
  ): void {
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
