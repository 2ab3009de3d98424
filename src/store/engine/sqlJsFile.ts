import initSqlJs, { type Database } from 'sql.js';
import type { SqlFile, Value } from './sqlFile';

/** An SQLite file in memory, for tests and measurements. It can be opened again after closing. */
export interface SqlJsFile extends SqlFile {
  readonly sqlite: Database;
}

export async function sqlJsFile(content?: Uint8Array): Promise<SqlJsFile> {
  const { Database } = await initSqlJs();
  const sqlite = new Database(content);
  return {
    sqlite,
    read(query) {
      const [result] = sqlite.exec(query);
      if (!result) return [];
      return result.values.map((row) =>
        Object.fromEntries(result.columns.map((name, i) => [name, row[i] as Value])),
      );
    },
    write(batch) {
      sqlite.run('BEGIN');
      try {
        for (const [sql, ...values] of batch) sqlite.run(sql, values);
        sqlite.run('COMMIT');
      } catch (error) {
        sqlite.run('ROLLBACK');
        throw error;
      }
    },
    close() {},
  };
}
