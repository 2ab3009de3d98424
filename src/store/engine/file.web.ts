import { openDatabaseAsync } from 'expo-sqlite';
import { SETTINGS, type SqlFile, type Value } from './sqlFile';

const hex = Array.from({ length: 256 }, (_, byte) => byte.toString(16).padStart(2, '0'));

function literal(value: Value): string {
  if (typeof value === 'number') return String(value);
  if (typeof value === 'string') return `'${value.replaceAll("'", "''")}'`;
  let digits = '';
  for (const byte of value) digits += hex[byte];
  return `x'${digits}'`;
}

export async function openFile(name: string): Promise<SqlFile> {
  const database = await openDatabaseAsync(name);
  await database.execAsync(SETTINGS);
  return {
    read: (query) => database.getAllAsync(query),
    // A batch is a single message to the browser's SQLite, so that a page that goes away has
    // either handed over all of it or nothing.
    async write(batch) {
      const script = batch.map(([sql, ...values]) =>
        sql.replace(/\?/g, () => literal(values.shift()!)),
      );
      try {
        await database.execAsync(['BEGIN', ...script, 'COMMIT'].join(';'));
      } catch (error) {
        await database.execAsync('ROLLBACK').catch(() => {});
        throw error;
      }
    },
    close: () => database.closeAsync(),
  };
}
