/** The browser's SQLite, which works in a thread of its own. */
import { AccessHandlePoolVFS } from 'expo-sqlite/web/wa-sqlite/AccessHandlePoolVFS';
import { Factory, SQLITE_ROW, type Sqlite } from 'expo-sqlite/web/wa-sqlite/sqlite-api';
import startProgram, { type Program } from 'expo-sqlite/web/wa-sqlite/wa-sqlite';
import address from 'expo-sqlite/web/wa-sqlite/wa-sqlite.wasm';
import { untilLoaded } from '../../base/untilLoaded';
import { type Row, SETTINGS, type Statement } from './sqlFile';

/** Where the browser keeps the files. */
const FOLDER = 'expo-sqlite';
/** Each of our databases takes a file and one for its journal; the rest is room to spare. */
const SIZE = 6;

/** We are alone with the files, and saying so spares the journal its shared memory, which browsers lack. */
const ALONE = 'PRAGMA locking_mode = EXCLUSIVE';

/** The next start reads the whole journal, which a browser is slow at; so it is kept short, in pages. */
const SHORT_JOURNAL = 'PRAGMA wal_autocheckpoint = 100';

/** How long a page that was left may still write, and when to look again, in ms. */
const PATIENCE = 15_000;
const PAUSE = 50;

interface Engine {
  sqlite: Sqlite;
  files: AccessHandlePoolVFS;
}

let program: Program;
let engine: Promise<Engine> | undefined;
const attempts: AccessHandlePoolVFS[] = [];
/** What SQLite calls the open ones, by name. */
const databases = new Map<string, number>();

/** SQLite would take whatever a busy server says for its program. */
async function loadProgram(): Promise<ArrayBuffer> {
  const reply = await fetch(String(address));
  if (!reply.ok) throw new Error(`${reply.url} was not sent: ${reply.status}`);
  return reply.arrayBuffer();
}

/** Takes hold of all files, which fails as long as a page that was just left has some of them. */
async function takeFiles(end = Date.now() + PATIENCE): Promise<Engine> {
  // An attempt that failed may have got some of them since.
  for (const attempt of attempts) await attempt.close();
  const files = new AccessHandlePoolVFS(FOLDER, program);
  attempts.push(files);
  try {
    await files.isReady();
    // A very first start that was cut short has left too few.
    await files.addCapacity(SIZE - files.getCapacity());
  } catch (error) {
    if ((error as Error).name !== 'NoModificationAllowedError' || Date.now() > end) throw error;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    return takeFiles(end);
  }
  const sqlite = Factory(program);
  sqlite.vfs_register(files, true);
  return { sqlite, files };
}

function take(): Promise<Engine> {
  if (engine) return engine;
  const taking = takeFiles().catch((error) => {
    // What was asked for meanwhile fails as well, and does not wait as long again.
    setTimeout(() => {
      if (engine === taking) engine = undefined;
    });
    throw error;
  });
  engine = taking;
  return taking;
}

async function execute(
  sqlite: Sqlite,
  database: number,
  statements: readonly Statement[],
): Promise<Row[]> {
  const rows: Row[] = [];
  for (const [sql, ...values] of statements) {
    for await (const statement of sqlite.statements(database, sql)) {
      sqlite.bind_collection(statement, values);
      while ((await sqlite.step(statement)) === SQLITE_ROW) {
        const cells = sqlite.row(statement);
        const names = sqlite.column_names(statement);
        rows.push(Object.fromEntries(names.map((column, i) => [column, cells[i]!])));
      }
    }
  }
  return rows;
}

async function open(sqlite: Sqlite, name: string): Promise<number> {
  const database = await sqlite.open_v2(name);
  databases.set(name, database);
  try {
    await execute(sqlite, database, [[ALONE], [SETTINGS], [SHORT_JOURNAL]]);
  } catch (error) {
    await tasks.close(name);
    throw error;
  }
  return database;
}

const starting = untilLoaded(loadProgram, () => true)
  .then((wasmBinary) => startProgram({ wasmBinary }))
  .then((started) => {
    program = started;
  });

const tasks = {
  /** Resolves when the program is there; the files are left alone. */
  start: () => starting,

  /** Carries out statements, and hands out the rows that they find. */
  async run(name: string, statements: readonly Statement[]): Promise<Row[]> {
    const { sqlite } = await take();
    const database = databases.get(name) ?? (await open(sqlite, name));
    try {
      return await execute(sqlite, database, statements);
    } catch (error) {
      // A transaction that was begun must not take in the next one.
      if (!sqlite.get_autocommit(database)) {
        await execute(sqlite, database, [['ROLLBACK']]).catch(() => {});
      }
      throw error;
    }
  },

  /** Stores all of the statements or none. */
  async write(name: string, batch: readonly Statement[]): Promise<void> {
    await tasks.run(name, [['BEGIN'], ...batch, ['COMMIT']]);
  },

  /** True when the browser has forgotten the files; what comes next then begins with new ones. */
  async areForgotten(): Promise<boolean> {
    const root = await navigator.storage.getDirectory();
    const folder = await root.getDirectoryHandle(FOLDER, { create: true });
    for await (const _ of folder.keys()) return false;
    engine = undefined;
    databases.clear();
    return true;
  },

  /** Deletes all files. */
  async clear(): Promise<void> {
    for (const attempt of attempts) await attempt.close();
    engine = undefined;
    databases.clear();
    const root = await navigator.storage.getDirectory();
    // The browser may be doing the same.
    await root.removeEntry(FOLDER, { recursive: true }).catch(() => {});
  },

  async close(name: string): Promise<void> {
    const database = databases.get(name);
    databases.delete(name);
    if (database !== undefined) await (await engine)?.sqlite.close(database);
  },

  async remove(name: string): Promise<void> {
    (await take()).files.jDelete(name, 0);
  },
};

type Tasks = typeof tasks;
export type Ask = <Name extends keyof Tasks>(
  task: Name,
  ...details: Parameters<Tasks[Name]>
) => ReturnType<Tasks[Name]>;
export type Reply = { result: unknown } | { error: string };

/** One task after the other, so that the replies come in the order of the requests: one for each. */
let last: Promise<unknown> = Promise.resolve();

self.onmessage = ({ data: [task, ...details] }) => {
  const carryOut = tasks[task as keyof Tasks] as (...details: unknown[]) => Promise<unknown>;
  const reply = (content: Reply) => self.postMessage(content);
  last = last
    .then(() => carryOut(...details))
    .then((result) => reply({ result }))
    .catch((error) => reply({ error: String(error) }));
};
