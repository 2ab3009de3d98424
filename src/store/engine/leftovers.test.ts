import { beforeEach, expect, it, vi } from 'vitest';
import { table } from './schema';
import type { Row, Statement } from './sqlFile';
import { type SqlJsFile, sqlJsFile } from './sqlJsFile';
import type { Reply } from './worker';

const schema = { Steps: table({ primaryKey: 'idx', fields: { idx: 'int', text: 'text' } }) };

let file: SqlJsFile;
beforeEach(async () => {
  file = await sqlJsFile();
  localStorage.clear();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('BroadcastChannel', class {});
  const request = async (_name: string, _options: object, callback: () => unknown) => callback();
  vi.stubGlobal('navigator', { locks: { request } });
});

/** A page, and its thread that works with the file. */
async function newPage() {
  const thread = {
    /** It gets no further before its page goes. */
    isStuck: false,
    /** What it can't do, and why. */
    refuses: {} as Record<string, string>,
    onmessage: (_: { data: Reply }) => {},
    carryOut(task: string, statements: readonly Statement[] = []) {
      if (thread.refuses[task]) throw thread.refuses[task];
      if (task === 'write') file.write(statements);
      const read = ([query]: Statement) => file.read(query) as Row[];
      return task === 'run' ? statements.flatMap(read) : undefined;
    },
    async postMessage([task, , statements]: [string, string, Statement[]]) {
      await null;
      if (thread.isStuck) return;
      let data: Reply;
      try {
        data = { result: thread.carryOut(task, statements) };
      } catch (error) {
        data = { error: String(error) };
      }
      thread.onmessage({ data });
    },
  };
  const events = new EventTarget();
  vi.spyOn(window, 'addEventListener').mockImplementation((type: string, listener: unknown) =>
    events.addEventListener(type, listener as EventListener),
  );
  vi.resetModules();
  window.storeThread = thread as unknown as Worker;
  const { openDatabase } = await import('.');
  return {
    thread,
    open: () => openDatabase({ file: 'steps', schema, version: 1 }),
    tell: (event: string) => events.dispatchEvent(new Event(event)),
  };
}
type Steps = Awaited<ReturnType<Awaited<ReturnType<typeof newPage>>['open']>>;

const write = (steps: Steps, idx: number, text: string) =>
  steps.write(() => steps.create('Steps', { idx, text }, true));
const textsOf = (steps: Steps) => steps.objects('Steps').map(({ text }) => text);

/** A page that goes while its thread is at work. */
async function leavePage() {
  const page = await newPage();
  const steps = await page.open();
  write(steps, 1, 'stored');
  await steps.saved();
  page.thread.isStuck = true;
  write(steps, 1, 'at work');
  write(steps, 2, 'waiting');
  page.tell('pagehide');
  write(steps, 3, 'as it went');
  page.tell('visibilitychange');
}
const ALL = ['at work', 'waiting', 'as it went'];

it('stores what a page has left, and only once', async () => {
  await leavePage();
  const kept = { ...localStorage };
  const steps = await (await newPage()).open();
  expect(textsOf(steps)).toEqual(ALL);
  steps.write(() => steps.delete(steps.objects('Steps').filtered('idx > 1')));
  write(steps, 1, 'new');
  await steps.saved();

  // A browser that crashes forgets what it has not written to the disk yet.
  Object.assign(localStorage, kept);
  expect(textsOf(await (await newPage()).open())).toEqual(['new']);
});

it('keeps it as long as the files can’t be opened', async () => {
  await leavePage();
  const page = await newPage();
  page.thread.refuses = { run: 'NoModificationAllowedError', write: 'NoModificationAllowedError' };
  await expect(page.open()).rejects.toMatchObject({ fault: 'elsewhere' });
  page.thread.refuses = {};
  expect(textsOf(await page.open())).toEqual(ALL);
});

it('goes on without what can’t be stored, which later would undo what is new', async () => {
  await leavePage();
  const page = await newPage();
  page.thread.refuses = { write: 'database or disk is full' };
  const steps = await page.open();
  page.thread.refuses = {};
  write(steps, 1, 'new');
  await steps.saved();
  expect(textsOf(await (await newPage()).open())).toEqual(['new']);
});
