import { untilLoaded } from '../../base/untilLoaded';
import { StoreError } from './errors';
import { dropContent, keepContent, mend } from './forgotten';
import { forgetLeft, leaveWork, storeLeft, watch } from './leftovers';
import { beforeLeaving, claimFiles } from './pageLock';
import { EMPTY_JOURNAL, type SqlFile } from './sqlFile';
import type { Ask, Reply } from './worker';

export { takeOver } from './pageLock';

declare global {
  interface Window {
    /** Started by the page itself where there are files, before any script has come. */
    storeThread?: Worker;
  }
}

/** Starts the thread that SQLite works in. */
async function start(): Promise<Ask> {
  const worker = window.storeThread ?? new Worker(require.unstable_resolveWorker('./worker'));
  window.storeThread = undefined;
  /** The answers come in the order of the requests. */
  const waiting: ((reply: Reply) => void)[] = [];
  worker.onmessage = ({ data }) => waiting.shift()?.(data);
  const ask = (...request: unknown[]) =>
    new Promise((resolve, reject) => {
      // Throws when there is no memory for it, and then nothing answers.
      worker.postMessage(request);
      waiting.push((reply) =>
        'error' in reply ? reject(new Error(reply.error)) : resolve(reply.result),
      );
    });
  const failure = new Promise((_, reject) => {
    worker.onerror = reject;
  });
  try {
    await Promise.race([ask('start'), failure]);
  } catch (error) {
    worker.terminate();
    throw error;
  }
  return ask as Ask;
}

/** So browsers tell of a thread whose script did not come; one that throws comes with its error. */
const isAbsent = (error: unknown): boolean =>
  error instanceof Event && !(error instanceof ErrorEvent);

/** So it says when the browser grants the file no more room. */
const roomError = (error: unknown) =>
  /disk I\/O/.test(String(error)) ? new StoreError('full', error) : error;

let starting: Promise<Ask> | undefined;

/** SQLite starts while the page waits for its turn to open files. */
async function engine(): Promise<Ask> {
  starting ??= untilLoaded(start, isAbsent).catch((error) => {
    starting = undefined;
    throw error;
  });
  const [ask] = await Promise.all([starting, claimFiles().then(leaveWork)]);
  return ask;
}

/** Notes that there are files, as only a worker could look for them. */
const HAS_FILES = 'store.hasFiles';

export const isFirstStart = (): boolean => !localStorage.getItem(HAS_FILES);

export async function removeFile(name: string): Promise<void> {
  const ask = await engine();
  forgetLeft(name);
  return ask('remove', name);
}

export async function openFile(name: string): Promise<SqlFile> {
  const ask = await engine();
  // Nobody waits for it: what is read next tells when the file cannot be opened.
  ask('run', name, []).then(
    () => localStorage.setItem(HAS_FILES, 'yes'),
    () => {},
  );
  // What is read next waits for it.
  storeLeft(name, (batch) => ask('write', name, batch)).catch((error) =>
    console.warn('What the last page left is not stored', error),
  );
  return {
    async read(query) {
      const rows = await ask('run', name, [[query]]);
      // It is stored by now, or never will be: later it would undo what has come since.
      forgetLeft(name);
      return rows;
    },
    // A batch is one message to SQLite: a page that goes away right then has handed over all of it.
    async write(batch) {
      try {
        await watch(name, batch, ask('write', name, batch));
      } catch (error) {
        if (await mend(ask)) return;
        throw roomError(error);
      }
    },
    async emptyJournal() {
      await ask('run', name, [[EMPTY_JOURNAL]]).catch((error) => {
        throw roomError(error);
      });
    },
    async renew() {
      // At once, so that nothing is written in between.
      await Promise.all([ask('close', name), ask('remove', name)]);
    },
    close() {
      dropContent(name);
      return ask('close', name);
    },
    onLeave: beforeLeaving,
    onForgotten: (takeAll) => keepContent(ask, name, takeAll),
  };
}
