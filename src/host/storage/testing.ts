import initSqlJs, { type Database, type SqlValue } from 'sql.js';

/** The phone's SQLite for tests: as much of it as a shelf needs. The files outlive a restart. */
export async function sqliteInMemory(files: Map<string, Database>) {
  const { Database } = await initSqlJs();
  return {
    async openDatabaseAsync(name: string) {
      const file = files.get(name) ?? new Database();
      files.set(name, file);
      return {
        execAsync: async (sql: string) => file.exec(sql),
        runAsync: async (sql: string, values: SqlValue[]) => file.run(sql, values),
        getAllAsync: async (sql: string, values: SqlValue[]) =>
          (file.exec(sql, values)[0]?.values ?? []).map(([place, text]) => ({ place, text })),
        closeAsync: async () => {},
      };
    },
    deleteDatabaseAsync: async (name: string) => void files.delete(name),
  };
}
