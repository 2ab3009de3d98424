import type { Disk } from './shelf';

const TEXTS = 'texts';

const answer = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** A disk may turn out to be full only when all has been handed to it. */
const isKept = (transaction: IDBTransaction) =>
  new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });

function open(name: string): Promise<IDBDatabase> {
  const request = indexedDB.open(name);
  request.onupgradeneeded = () => request.result.createObjectStore(TEXTS);
  return answer(request);
}

const spanOf = (owner: string, from: number, to: number) =>
  IDBKeyRange.bound([owner, from], [owner, to], false, true);

type Key = [owner: string, place: number];

/** Texts on the browser's disk, if it has one for this. */
export function openDisk(name: string): Disk | undefined {
  if (!globalThis.indexedDB) return undefined;
  let opening: Promise<IDBDatabase> | undefined;

  async function attempt<Result>(
    mode: IDBTransactionMode,
    work: (texts: IDBObjectStore) => Promise<Result>,
  ): Promise<Result> {
    opening ??= open(name);
    const used = opening;
    try {
      const transaction = (await used).transaction(TEXTS, mode);
      const [result] = await Promise.all([
        work(transaction.objectStore(TEXTS)),
        isKept(transaction),
      ]);
      return result;
    } catch (error) {
      if (opening === used) opening = undefined;
      used.then(
        (database) => database.close(),
        () => {},
      );
      throw error;
    }
  }
  /** Browsers drop the connection of a page in the background: a new one may do. */
  const use: typeof attempt = (mode, work) => attempt(mode, work).catch(() => attempt(mode, work));

  return {
    read: (owner, from, to) =>
      use('readonly', async (texts) => {
        const span = spanOf(owner, from, to);
        const [keys, found] = await Promise.all([
          answer(texts.getAllKeys(span)) as Promise<Key[]>,
          answer<string[]>(texts.getAll(span)),
        ]);
        return keys.map(([, place], i) => [place, found[i]!]);
      }),
    write: (entries) =>
      use('readwrite', async (texts) => {
        await Promise.all(
          entries.map(([owner, place, text]) => answer(texts.put(text, [owner, place]))),
        );
      }),
    remove: (owner, from, to) =>
      use('readwrite', (texts) => answer(texts.delete(spanOf(owner, from, to)))),
    clear: (before) =>
      use('readwrite', async (texts) => {
        const keys = (await answer(texts.getAllKeys())) as Key[];
        await Promise.all(
          keys.filter(([, place]) => place < before).map((key) => answer(texts.delete(key))),
        );
      }),
  };
}
