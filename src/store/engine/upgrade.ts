import { StoredDatabase } from './database';
import { StoreError } from './errors';
import { TableResults } from './results';
import type { RowMethods, Schema } from './schema';
import { StoredTable } from './table';
import type { Results } from './types';

/** A row of a table whose fields the types do not know. */
export interface AnyRow extends RowMethods {
  [field: string]: unknown;
}

/** The data as it was before a step; nothing in it can be changed. */
export interface OldData {
  readonly schemaVersion: number;
  /** The rows of a table; none when that version had no such table. */
  objects(table: string): Results<AnyRow, Record<string, unknown>>;
}

/**
 * The data as it becomes: tables and fields are those of the new version, and the rows stand in the
 * same order as in the old data. Everything may be changed, primary keys included.
 */
export interface NewData extends OldData {
  create(table: string, record: Record<string, unknown>, update?: boolean): AnyRow;
  delete(rows: object | Iterable<object>): void;
}

/** Brings the data from the version before to its own. */
export interface Step {
  version: number;
  schema: Schema;
  migrate?(before: OldData, after: NewData): void;
}

/** The same rows under another schema: fields keep their values by name. */
export function convert(data: StoredDatabase, schema: Schema, version: number): StoredDatabase {
  const next = new StoredDatabase(schema, version);
  for (const [name, table] of next.tables) {
    const old = data.tables.get(name);
    if (old) table.adopt(old);
  }
  return next;
}

const oldData = (data: StoredDatabase): OldData => ({
  schemaVersion: data.schemaVersion,
  objects(name) {
    const table = data.tables.get(name) ?? new StoredTable(name, { fields: {} }, data.transaction);
    return new TableResults(table) as unknown as ReturnType<OldData['objects']>;
  },
});

/** Takes the data through every step above its version. */
export function upgrade(data: StoredDatabase, steps: readonly Step[]): StoredDatabase {
  return steps
    .filter(({ version }) => version > data.schemaVersion)
    .reduce((before, { version, schema, migrate }) => {
      try {
        const after = convert(before, schema, version);
        after.transaction.mayChangeKeys = true;
        after.write(() => migrate?.(oldData(before), after as unknown as NewData));
        after.transaction.mayChangeKeys = false;
        return after;
      } catch (error) {
        throw new StoreError('upgrade', `version ${version}: ${error}`);
      }
    }, data);
}
