import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { isDamaged } from './damaged';
import type { Disk } from './shelf';

/** An iPhone closes the files of scripts that end while the next ones start: these wait for it, in ms. */
const TABLE = `
  PRAGMA busy_timeout = 2000;
  PRAGMA journal_mode = WAL;
  CREATE TABLE IF NOT EXISTS texts (
    owner TEXT, place INTEGER, text TEXT, PRIMARY KEY (owner, place)
  ) WITHOUT ROWID`;

/** Whether nothing can be read from either end: of what is damaged in one place the rest stays. */
async function isLost(database: SQLiteDatabase): Promise<boolean> {
  for (const order of ['owner, place', 'owner DESC, place DESC'])
    try {
      await database.getAllAsync(`SELECT place, text FROM texts ORDER BY ${order} LIMIT 1`);
      return false;
    } catch (error) {
      if (!isDamaged(error)) return false;
    }
  return true;
}

async function open(name: string): Promise<SQLiteDatabase> {
  const file = `${name}.db`;
  const database = await openDatabaseAsync(file);
  try {
    await database.execAsync(TABLE);
    if (await isLost(database)) throw new Error('All of it is malformed');
  } catch (error) {
    // What is opened twice is lost with the first of both.
    await database.closeAsync();
    // It would take nothing any more. The next attempt begins a new one.
    if (isDamaged(error)) await deleteDatabaseAsync(file);
    throw error;
  }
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
  /** Android loses a statement now and then. Each may be carried out twice. */
  const use = <Result>(work: (database: SQLiteDatabase) => Promise<Result>): Promise<Result> => {
    const attempt = async () => work(await disk());
    return attempt().catch(attempt);
  };
  return {
    async read(owner, from, to) {
      const rows = await use((database) =>
        database.getAllAsync<{ place: number; text: string }>(
          'SELECT place, text FROM texts WHERE owner = ? AND place >= ? AND place < ? ORDER BY place',
          [owner, from, to],
        ),
      );
      return rows.map(({ place, text }) => [place, text]);
    },
    async write(entries) {
      if (!entries.length) return;
      const rows = entries.map(() => '(?, ?, ?)').join();
      await use((database) =>
        database.runAsync(`INSERT OR REPLACE INTO texts VALUES ${rows}`, entries.flat()),
      );
    },
    async remove(owner, from, to) {
      await use((database) =>
        database.runAsync('DELETE FROM texts WHERE owner = ? AND place >= ? AND place < ?', [
          owner,
          from,
          to,
        ]),
      );
    },
    async clear(before) {
      await use((database) => database.runAsync('DELETE FROM texts WHERE place < ?', [before]));
    },
  };
}
