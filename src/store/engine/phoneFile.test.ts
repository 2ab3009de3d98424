/*
 * Runs the store on a simulated phone: `expo-sqlite` is replaced by sql.js databases in memory,
 * and the real `file.ts` works on top of it. The hoisted `phone` record plays the device, so that
 * files, open names and the full flag outlast a start. Each `start` makes a new store on the file
 * of the same name, so the texts it finds show what has really been written.
 */
import initSqlJs, { type Database, type SqlValue } from 'sql.js';
import { expect, it, vi } from 'vitest';
import { open } from './open';
import { table } from './schema';

const phone = vi.hoisted(() => ({
  files: new Map<string, Database>(),
  open: new Set<string>(),
  isFull: false,
}));

/** As phones do: only a file that nobody has open can be deleted, and a closed one can't be used. */
vi.mock('expo-sqlite', async () => {
  const { Database } = await initSqlJs();
  return {
    openDatabaseSync(name: string) {
      // A name that was opened before gets its former database back, contents and all; closing a
      // handle does not drop it.
      const file = phone.files.get(name) ?? new Database();
      phone.files.set(name, file);
      phone.open.add(name);
      let isOpen = true;
      let isInTransaction = false;
      const run = (sql: string, values: SqlValue[] = []) => {
        if (!isOpen) throw new Error('Access to closed resource');
        // A full phone refuses statements that carry values, a DELETE among them, while BEGIN and
        // ROLLBACK still get through.
        if (phone.isFull && values.length)
          throw new Error('Error code 13: database or disk is full');
        if (/^(BEGIN|COMMIT|ROLLBACK)/.test(sql)) isInTransaction = sql === 'BEGIN';
        return file.exec(sql, values);
      };
      return {
        execSync: (sql: string) => void run(sql),
        runSync: run,
        getAllSync: (sql: string) =>
          run(sql).flatMap(({ columns, values }) =>
            values.map((row) => Object.fromEntries(columns.map((name, i) => [name, row[i]]))),
          ),
        isInTransactionSync: () => isInTransaction,
        closeSync() {
          isOpen = false;
          phone.open.delete(name);
        },
      };
    },
    deleteDatabaseSync(name: string) {
      if (phone.open.has(name)) throw new Error(`${name} is currently open`);
      phone.files.delete(name);
      // Nothing else makes room again, so the phone stays full until a file is deleted.
      phone.isFull = false;
    },
  };
});

const { openFile } = await vi.importActual<typeof import('./file')>('./file.ts');

const schema = { Steps: table({ fields: { idx: 'int', text: 'text' } }) };
/** The application on a phone that starts it anew. */
const start = async () => open({ schema, version: 1 }, await openFile('steps'));

it('keeps what is stored on a phone, and lets go of all that was deleted, though the phone is full', async () => {
  const steps = await start();
  const add = (idx: number) => steps.write(() => steps.create('Steps', { idx, text: `${idx}` }));
  const stored = async () => (await start()).objects('Steps').map(({ text }) => text);
  for (let idx = 0; idx < 3; idx++) add(idx);
  expect(await stored()).toEqual(['0', '1', '2']);

  phone.isFull = true;
  // Row 3 exists in memory only, since its batch is refused.
  add(3);
  await expect(steps.saved()).rejects.toMatchObject({ fault: 'full' });
  expect(await stored()).toEqual(['0', '1', '2']);
  steps.write(() => steps.delete(steps.objects('Steps')));
  await steps.purge();
  expect(await stored()).toEqual([]);
  add(4);
  expect(await stored()).toEqual(['4']);
});
