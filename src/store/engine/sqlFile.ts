export type Value = string | number | Uint8Array;
export type Statement = [sql: string, ...values: Value[]];

/** An open SQLite file: what each platform offers of it. Phones answer at once, browsers later. */
export interface SqlFile {
  read(query: string): Record<string, Value>[] | Promise<Record<string, Value>[]>;
  /** Stores all of the statements or none. */
  write(batch: readonly Statement[]): void | Promise<void>;
  close(): void | Promise<void>;
}

/**
 * The journal that makes the smallest commits, written through to the disk at each of them. We are
 * alone with the file, and saying so spares the journal its shared memory, which browsers lack.
 */
export const SETTINGS =
  'PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL';
