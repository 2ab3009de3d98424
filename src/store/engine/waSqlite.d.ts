/** SQLite for browsers, as far as we use it: it comes with the package that phones have theirs from. */
declare module 'expo-sqlite/web/wa-sqlite/wa-sqlite' {
  export interface Program {
    readonly HEAPU8: Uint8Array;
  }
  export default function start(options: { wasmBinary: ArrayBuffer }): Promise<Program>;
}

declare module 'expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS' {
  import type { Program } from 'expo-sqlite/web/wa-sqlite/wa-sqlite';

  /** SQLite's files, which lie in files of the browser that it holds all the time. */
  export class AccessHandlePoolVFS {
    constructor(folder: string, program: Program);
    isReady(): Promise<boolean>;
    getCapacity(): number;
    addCapacity(count: number): Promise<number>;
    jDelete(name: string, syncFolder: number): number;
    close(): Promise<void>;
  }
}

declare module 'expo-sqlite/web/wa-sqlite/sqlite-api' {
  import type { AccessHandlePoolVFS } from 'expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS';
  import type { Program } from 'expo-sqlite/web/wa-sqlite/wa-sqlite';

  type Value = string | number | Uint8Array;

  export interface Sqlite {
    vfs_register(files: AccessHandlePoolVFS, isDefault: boolean): number;
    open_v2(name: string): Promise<number>;
    close(database: number): Promise<number>;
    get_autocommit(database: number): number;
    statements(database: number, sql: string): AsyncIterable<number>;
    bind_collection(statement: number, values: readonly Value[]): number;
    step(statement: number): Promise<number>;
    column_names(statement: number): string[];
    row(statement: number): Value[];
  }
  export const SQLITE_ROW: number;
  export function Factory(program: Program): Sqlite;
}
