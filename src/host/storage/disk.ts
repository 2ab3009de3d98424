import { openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import type { Disk } from './shelf';

const TABLE = `
  PRAGMA journal_mode = WAL;
  CREATE TABLE IF NOT EXISTS texts (
    owner TEXT, place INTEGER, text TEXT, PRIMARY KEY (owner, place)
  ) WITHOUT ROWID`;

async function open(name: string): Promise<SQLiteDatabase> {
  const database = await openDatabaseAsync(`${name}.db`);
  await database.execAsync(TABLE);
  return database;
}

/** Texts on the phone's disk, if it has one for this. */
export function openDisk(name: string): Disk | undefined {
  let opening: Promise<SQLiteDatabase> | undefined;
  const disk = () => {
    opening ??= open(name).catch((error) => {
      opening = undefined;
      throw error;
    });
    return opening;
  };
  return {
    async read(owner, from, to) {
      const rows = await (await disk()).getAllAsync<{ place: number; text: string }>(
        'SELECT place, text FROM texts WHERE owner = ? AND place >= ? AND place < ? ORDER BY place',
        [owner, from, to],
      );
      return rows.map(({ place, text }) => [place, text]);
    },
    async write(entries) {
      if (!entries.length) return;
      const rows = entries.map(() => '(?, ?, ?)').join();
      await (await disk()).runAsync(`INSERT OR REPLACE INTO texts VALUES ${rows}`, entries.flat());
    },
    async remove(owner, from, to) {
      await (await disk()).runAsync(
        'DELETE FROM texts WHERE owner = ? AND place >= ? AND place < ?',
        [owner, from, to],
      );
    },
    async clear(before) {
      await (await disk()).runAsync('DELETE FROM texts WHERE place < ?', [before]);
    },
  };
}
