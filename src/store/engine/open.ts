import { type Chunk, decodeChunks } from './chunk';
import { StoredDatabase } from './database';
import { StoreError, storeError } from './errors';
import { Saver, takeUnsaved } from './saver';
import type { Schema } from './schema';
import type { Batch, Row, SqlFile, Statement } from './sqlFile';
import { CHUNK } from './table';
import type { Database } from './types';
import { convert, type Step, upgrade } from './upgrade';

const CREATE: Statement[] = [
  ['CREATE TABLE IF NOT EXISTS head (format INTEGER, version INTEGER, schema TEXT)'],
  [
    'CREATE TABLE IF NOT EXISTS chunks (tableName TEXT, no INTEGER, numbers BLOB, texts TEXT, PRIMARY KEY (tableName, no))',
  ],
  ['DELETE FROM head'],
  ['DELETE FROM chunks'],
];

type StoredChunk = Chunk & { tableName: string; no: number };

export interface Options<S extends Schema> {
  schema: S;
  version: number;
  /**
   * Grows with each change to the tables, and to the form of the file. Builds with a lower one leave
   * the file alone, as they would drop what they do not know.
   */
  revision?: number;
  /**
   * The versions on the way to this one, oldest first. Those above the file's version run one after
   * another in memory, and the outcome is stored at once: when one fails, the file stays as it was.
   */
  steps?: readonly Step[];
  /** Told of each commit that could not be stored. The next one tries again with all that is left. */
  onFailure?(error: StoreError): void;
}

interface Stored {
  data: StoredDatabase;
  revision: number;
}

function rowsOf(answer: PromiseSettledResult<Row[]> | undefined): Row[] {
  if (answer?.status !== 'fulfilled') throw answer?.reason;
  return answer.value;
}

/** Reads a file as it is; undefined when it is new. */
async function load(
  file: SqlFile,
  newest: Pick<Required<Options<Schema>>, 'version' | 'revision'>,
): Promise<Stored | undefined> {
  // Asked for at once: a browser's SQLite works elsewhere, and each answer waits for a busy page.
  const [tables, heads, parts] = await Promise.allSettled(
    [
      'SELECT name FROM sqlite_master',
      'SELECT format, version, schema FROM head',
      'SELECT tableName, no, numbers, texts FROM chunks ORDER BY tableName, no',
    ].map(async (query) => file.read(query)),
  );
  if (!rowsOf(tables).length) return undefined;
  const [head] = rowsOf(heads);
  const [revision, version] = [Number(head?.format), Number(head?.version)];
  if (revision > newest.revision || version > newest.version) {
    const known = `${newest.version}.${newest.revision}`;
    throw new StoreError('newer', `the file has ${version}.${revision}, the application ${known}`);
  }
  const chunks = rowsOf(parts);
  try {
    const schema = JSON.parse(String(head?.schema));
    return { data: decode(schema, version, chunks as unknown as StoredChunk[]), revision };
  } catch (error) {
    throw new StoreError('damaged', error);
  }
}

function decode(schema: Schema, version: number, chunks: readonly StoredChunk[]): StoredDatabase {
  const data = new StoredDatabase(schema, version);
  for (const table of data.tables.values()) {
    decodeChunks(
      table,
      chunks.filter(({ tableName }) => tableName === table.name),
    );
  }
  return data;
}

/** Gives a file the whole of the data, in place of what it holds. */
function takeAll(data: StoredDatabase, revision = 1): Batch {
  for (const { size, unsaved } of data.tables.values()) {
    for (let no = 0; no * CHUNK < size; no++) unsaved.add(no);
  }
  const head = [revision, data.schemaVersion, JSON.stringify(data.schema)];
  const { batch, putBack } = takeUnsaved(data.tables.values());
  return { batch: [...CREATE, ['INSERT INTO head VALUES (?, ?, ?)', ...head], ...batch], putBack };
}

async function openData(
  file: SqlFile,
  { schema, version, revision = 1, steps = [] }: Options<Schema>,
): Promise<StoredDatabase> {
  const stored = await load(file, { version, revision });
  let data = stored ? upgrade(stored.data, steps) : new StoredDatabase(schema, version);
  const isCurrent = JSON.stringify(data.schema) === JSON.stringify(schema);
  if (data.schemaVersion !== version || !isCurrent) data = convert(data, schema, version);
  if (data !== stored?.data || revision !== stored.revision) {
    await file.write(takeAll(data, revision).batch);
  }
  return data;
}

/** Opens a database over a file, or in memory alone. */
export async function open<S extends Schema>(
  options: Options<S>,
  file?: SqlFile,
): Promise<Database<S>> {
  let data: StoredDatabase;
  if (file) {
    try {
      data = await openData(file, options);
    } catch (error) {
      await Promise.allSettled([file.close()]);
      throw storeError(error);
    }
    const all = () => takeAll(data, options.revision);
    data.saver = new Saver(data.tables, file, all, options.onFailure);
    file.onForgotten?.(all);
  } else {
    data = new StoredDatabase(options.schema, options.version);
  }
  return data as unknown as Database<S>;
}
