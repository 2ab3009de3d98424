import { deleteDatabaseAsync, openDatabaseAsync } from 'expo-sqlite';
import program from 'expo-sqlite/web/wa-sqlite/wa-sqlite.wasm';
import { untilLoaded } from '../../base/untilLoaded';
import { StoreError } from './errors';
import { prepareFiles } from './filePool';
import { beforeLeaving, claimFiles } from './pageLock';
import { EMPTY_JOURNAL, type Row, SETTINGS, type SqlFile, type Value } from './sqlFile';

export { takeOver } from './pageLock';

const hex = Array.from({ length: 256 }, (_, byte) => byte.toString(16).padStart(2, '0'));

function literal(value: Value): string {
  if (typeof value === 'number') return String(value);
  if (typeof value === 'string') return `'${value.replaceAll("'", "''")}'`;
  let digits = '';
  for (const byte of value) digits += hex[byte];
  return `x'${digits}'`;
}

function fromHex(digits: string): Uint8Array {
  const valueAt = (place: number) => {
    const code = digits.charCodeAt(place);
    return code < 65 ? code - 48 : code - 55;
  };
  const bytes = new Uint8Array(digits.length / 2);
  for (let i = 0; i < bytes.length; i++) bytes[i] = valueAt(i * 2) * 16 + valueAt(i * 2 + 1);
  return bytes;
}

async function loadPart(address: string): Promise<void> {
  const reply = await fetch(address);
  if (!reply.ok) throw new Error(`${address} was not sent: ${reply.status}`);
  await reply.arrayBuffer();
}

/** SQLite waits for ever, or gives up, when a part of it does not come; so the browser has them first. */
const loadParts = () =>
  Promise.all(
    [require.unstable_resolveWorker('expo-sqlite/web/worker'), String(program)].map((part) =>
      untilLoaded(
        () => loadPart(part),
        () => true,
      ),
    ),
  );

/** SQLite starts with the first file, and must not be asked for another one until it has. */
let lastOpening: Promise<unknown> | undefined;
/** Once SQLite has failed to start, it does not until the page starts anew. */
let hasFailed = false;

/** Notes that there are files, as only a worker could look for them. */
const HAS_FILES = 'store.hasFiles';

export const isFirstStart = (): boolean => !localStorage.getItem(HAS_FILES);

export const removeFile = (name: string): Promise<void> => deleteDatabaseAsync(name);

export async function openFile(name: string): Promise<SqlFile> {
  await claimFiles();
  if (hasFailed) {
    window.location.reload();
    return new Promise(() => {});
  }
  const opening = (lastOpening ?? Promise.all([prepareFiles(), loadParts()])).then(() =>
    openDatabaseAsync(name),
  );
  lastOpening = opening.catch(() => {
    hasFailed = true;
  });
  const database = await opening;
  try {
    await database.execAsync(SETTINGS);
  } catch (error) {
    await database.closeAsync();
    throw error;
  }
  localStorage.setItem(HAS_FILES, 'yes');
  return {
    async read(query, bytes) {
      if (!bytes) return database.getAllAsync(query);
      // The browser's SQLite hands out bytes where it reads them, and so the next row overwrites
      // them before they get here. Texts are copied.
      const rows = await database.getAllAsync<Row>(
        query.replace(bytes, `hex(${bytes}) AS ${bytes}`),
      );
      return rows.map((row) => ({ ...row, [bytes]: fromHex(String(row[bytes])) }));
    },
    // A batch is one message to the browser's SQLite: a page that goes away right then has handed
    // over all of it.
    async write(batch) {
      const script = batch.map(([sql, ...values]) =>
        sql.replace(/\?/g, () => literal(values.shift()!)),
      );
      try {
        await database.execAsync(['BEGIN', ...script, 'COMMIT'].join(';'));
      } catch (error) {
        await database.execAsync('ROLLBACK').catch(() => {});
        // So it says when the browser grants the file no more room.
        throw /disk I\/O/.test(String(error)) ? new StoreError('full', error) : error;
      }
    },
    emptyJournal: () => database.execAsync(EMPTY_JOURNAL),
    close: () => database.closeAsync(),
    onLeave: beforeLeaving,
  };
}
