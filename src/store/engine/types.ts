import type { ChangeOf, KeyOf, NewRowOf, Plain, RowOf, Schema, ValuesOf } from './schema';

/**
 * A live, ordered view on the rows of one table. It may be kept for ever: it costs nothing until it
 * is read, and then shows the rows as they are.
 */
export interface Results<Row, Values = Row> extends Iterable<Row> {
  readonly length: number;
  /** Counts from the end when below 0, as an array does. */
  at(position: number): Row | undefined;
  find(test: (row: Row) => boolean): Row | undefined;
  some(test: (row: Row) => boolean): boolean;
  /** Narrows by a condition: `vid == $0 AND sdt >= $1`. */
  filtered(condition: string, ...values: readonly Plain[]): Results<Row, Values>;
  sorted(field: keyof Values & string, descending?: boolean): Results<Row, Values>;
  min(field: keyof Values & string): number | undefined;
  max(field: keyof Values & string): number | undefined;
  sum(field: keyof Values & string): number;
  map<T>(change: (row: Row, position: number) => T): T[];
  /** Copies the rows into plain records. */
  toJSON(): Values[];
  /** Sets one field to one value on every row; only inside a transaction. */
  update<F extends keyof Values & string>(field: F, value: Values[F]): void;
}

export interface Database<S extends Schema = Schema> {
  readonly schemaVersion: number;
  readonly isInTransaction: boolean;
  objects<N extends keyof S & string>(table: N): Results<RowOf<S, N>, ValuesOf<S, N>>;
  objectForPrimaryKey<N extends keyof S & string>(
    table: N,
    key: KeyOf<S, N>,
  ): RowOf<S, N> | undefined;
  /**
   * Runs the body as one transaction. When it throws, every change is undone and the exception goes
   * on. A transaction cannot be opened inside another one.
   */
  write<T>(body: () => T): T;
  create<N extends keyof S & string>(table: N, record: NewRowOf<S, N>, update?: false): RowOf<S, N>;
  create<N extends keyof S & string>(table: N, record: ChangeOf<S, N>, update: true): RowOf<S, N>;
  delete(rows: object | Iterable<object>): void;
  /** Calls the listener after each commit with the names of the tables that it changed. */
  onCommit(listener: (tables: ReadonlySet<string>) => void): () => void;
  /** Has grown when one of the tables has changed since it was last asked. */
  countCommits(tables: readonly (keyof S & string)[]): number;
  /** Resolves when everything committed so far is in the file. */
  saved(): Promise<void>;
  /** Resolves when what has been deleted cannot be read in the file any more. */
  purge(): Promise<void>;
  close(): Promise<void>;
}
