import { CL } from '../base/services';
import { fieldsOf } from './engine/fields';
import type { Plain } from './engine/schema';
import { fitted, fittedValue } from './fitted';
import { Realm } from './Realm';
import { type Change, type MainSchema, type Row, schema, type TableName } from './tables';

type KeyedTable = {
  [N in TableName]: MainSchema[N] extends { primaryKey: string } ? N : never;
}[TableName];

/** A row as it comes from outside: its values are still to be checked. */
type Unchecked<N extends TableName> = { readonly [F in keyof Change<N>]?: unknown };

interface SyncOptions<N extends TableName, R> {
  /** Says in the log whose list it is. */
  context: string;
  /** Makes a row of a record that is none yet. Fields that it leaves out keep their values. */
  map?(record: R): Unchecked<N>;
  /** Also deletes the rows that the list lacks: any, or those that meet a condition. */
  prune?: true | readonly [condition: string, ...values: Plain[]];
}

const keyOf = (row: unknown, field: string): unknown =>
  (row as Record<string, unknown> | null | undefined)?.[field];

/** One value of the wrong kind costs the record only when no row can be without it. */
function upsert<N extends KeyedTable>(
  table: N,
  record: unknown,
  onRepair: (error: unknown) => void,
): Row<N> {
  try {
    return Realm.create(table, record as Change<N>, true);
  } catch (error) {
    const row = Realm.create(table, fitted(table, record as object) as Change<N>, true);
    onRepair(error);
    return row;
  }
}

/**
 * Brings a list from a server into a table, and returns the rows of its records. A record that does
 * not fit is logged and left out; the row that it stands for stays as it was.
 */
export function syncRows<N extends KeyedTable, R>(
  table: N,
  records: readonly R[],
  { context, map = (record) => record as Unchecked<N>, prune }: SyncOptions<N, R>,
): Row<N>[] {
  const field = schema[table].primaryKey;
  const column = fieldsOf(schema[table]).find(({ name }) => name === field)!;
  const stored: Row<N>[] = [];
  /** The keys of records that do not fit; undefined where it is none, and could be any row's. */
  const misfits: unknown[] = [];
  const repairs: unknown[] = [];

  Realm.write(() => {
    for (const record of records) {
      let row: unknown = record;
      try {
        row = map(record);
        stored.push(upsert(table, row, (error) => repairs.push(error)));
      } catch (error) {
        const key = fittedValue(column, keyOf(row, field));
        misfits.push(key);
        // Other keys than numbers may be secrets.
        const shown = typeof key === 'number' ? key : typeof key;
        CL.logException(`${context}: ${table} leaves out ${field}: ${shown}`, error);
      }
    }
    // A server that says one thing wrongly says it in every record.
    if (repairs.length) CL.logException(`${context}: ${table} mends ${repairs.length}`, repairs[0]);

    // A list without a single good record, or with one that could be any row, does not tell what is
    // gone. An empty list does.
    const isNothingGood = misfits.length > 0 && !stored.length;
    if (!prune || isNothingGood || misfits.includes(undefined)) return;
    const listed = new Set([...stored.map((row) => keyOf(row, field)), ...misfits].map(String));
    const rows = prune === true ? Realm.objects(table) : Realm.objects(table).filtered(...prune);
    Realm.delete([...rows].filter((row) => !listed.has(String(keyOf(row, field)))));
  });
  return stored;
}

/** Puts one row in place of all others of its table; nothing changes when the record does not fit. */
export const replaceRow = <N extends KeyedTable>(
  table: N,
  record: Unchecked<N>,
  context: string,
): Row<N> | undefined => syncRows(table, [record], { context, prune: true })[0];
