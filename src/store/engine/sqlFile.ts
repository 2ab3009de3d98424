export type Value = string | number | Uint8Array;
export type Statement = [sql: string, ...values: Value[]];

export type Row = Record<string, Value>;

/** Statements that bring content into a file; `putBack` says that they did not get there. */
export interface Batch {
  batch: Statement[];
  putBack(): void;
}

/** An open SQLite file: what each platform offers of it. Phones answer at once, browsers later. */
export interface SqlFile {
  read(query: string): Row[] | Promise<Row[]>;
  /** Stores all of the statements or none. */
  write(batch: readonly Statement[]): void | Promise<void>;
  /** Takes old content out of the journal, where deleted data would stay for a while. */
  emptyJournal?(): void | Promise<void>;
  /** Begins a new, empty file in place of the old one. */
  renew?(): void | Promise<void>;
  close(): void | Promise<void>;
  /** Browsers: has everything stored before the page goes. */
  onLeave?(store: () => Promise<void>): void;
  /** Browsers: names what makes the file anew when they have forgotten it. */
  onForgotten?(all: () => Batch): void;
}

/**
 * The journal that makes the smallest commits, written through to the disk at each of them. What is
 * deleted is overwritten, so that nobody can read it in the file any more.
 */
export const SETTINGS =
  'PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA secure_delete = ON';
export const EMPTY_JOURNAL = 'PRAGMA wal_checkpoint(TRUNCATE)';
