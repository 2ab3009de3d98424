import { type Database, openDatabase, type StoreError, takeOver } from '../../../src/store/engine';
import { table } from '../../../src/store/engine/schema';

const schema = {
  Steps: table({ primaryKey: 'idx', fields: { idx: 'int', last: 'int', text: 'text' } }),
  Echoes: table({ fields: { of: 'int' } }),
};

let database: Database<typeof schema>;
let other: Database<typeof schema>;
let stored = 0;
const faults = new Set<string>();

/** Adds a step and its echo, and leaves a mark on the step half as far. */
function write(): number {
  const idx = database.objects('Steps').length + 1;
  database.write(() => {
    database.create('Steps', { idx, last: idx, text: 'x'.repeat(idx % 500) });
    database.create('Echoes', { of: idx });
    database.objectForPrimaryKey('Steps', Math.ceil(idx / 2))!.last = idx;
  });
  return idx;
}

/** The number of steps, when everything is just as they left it one after another; otherwise -1. */
function countSteps(): number {
  const steps = database.objects('Steps').toJSON();
  const echoes = database.objects('Echoes').toJSON();
  const lastOf = (idx: number) =>
    [idx * 2, idx * 2 - 1].find((later) => later <= steps.length) ?? idx;
  const areWhole =
    steps.length === echoes.length &&
    steps.every(({ idx, last }, i) => idx === i + 1 && last === lastOf(idx)) &&
    echoes.every(({ of }, i) => of === i + 1);
  return areWhole ? steps.length : -1;
}

/** Writes now one and now several steps in a row, for ever. */
function keepWriting(): void {
  for (let i = Math.random() * 5; i > 0; i--) write();
  const written = database.objects('Steps').length;
  database.saved().then(() => {
    stored = written;
  });
  setTimeout(keepWriting, Math.random() * 5);
}

/** What a flow can have this page do. */
const commands = {
  open: () =>
    // The application has a second file, and opens both at once.
    Promise.all([
      openDatabase({
        file: 'steps.db',
        schema,
        version: 1,
        onFailure: (error) => faults.add(error.fault),
      }),
      openDatabase({ file: 'other.db', schema, version: 1 }),
    ]).then(
      ([steps, echoes]) => {
        database = steps;
        other = echoes;
        return 'open';
      },
      (error: StoreError) => error.fault,
    ),
  takeOver,
  write,
  countSteps,
  keepWriting,
  writeElsewhere: () => other.write(() => void other.create('Echoes', { of: 1 })),
  countElsewhere: () => other.objects('Echoes').length,
  /** The more there is, the longer the thread is busy when the page goes. */
  writeAndReload: (steps: number) => {
    for (let i = 0; i < steps; i++) write();
    // One more as the page goes: by then it is told that it is hidden.
    document.addEventListener('visibilitychange', write, { once: true });
    window.location.reload();
  },
  countStored: () => stored,
  saveAll: () => database.saved(),
  /** As when a user leaves. */
  deleteAll: () => {
    database.write(() => {
      for (const table of ['Steps', 'Echoes'] as const) database.delete(database.objects(table));
    });
    return database.purge().then(
      () => 'gone',
      (error: StoreError) => error.fault,
    );
  },
  listFaults: () => [...faults],
};
export type Commands = typeof commands;

Object.assign(window, commands);
