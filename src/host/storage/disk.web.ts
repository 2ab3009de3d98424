import type { Shelf } from './shelf';

const TEXTS = 'texts';

const answer = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

function open(name: string): Promise<IDBDatabase> {
  const request = indexedDB.open(name);
  request.onupgradeneeded = () => request.result.createObjectStore(TEXTS);
  return answer(request);
}

/** A shelf on the browser's disk, if it has one for this. */
export function openDisk(name: string): Shelf | undefined {
  if (!globalThis.indexedDB) return undefined;
  let opening: Promise<IDBDatabase> | undefined;
  const texts = async (mode: IDBTransactionMode) => {
    opening ??= open(name);
    return (await opening).transaction(TEXTS, mode).objectStore(TEXTS);
  };
  return {
    async read(owner, from, to) {
      const span = IDBKeyRange.bound([owner, from], [owner, to], false, true);
      return answer((await texts('readonly')).getAll(span));
    },
    async write(entries) {
      const store = await texts('readwrite');
      await Promise.all(
        entries.map(([owner, place, text]) => answer(store.put(text, [owner, place]))),
      );
    },
    async remove(owner, from = 0, to = Number.MAX_SAFE_INTEGER) {
      const span = IDBKeyRange.bound([owner, from], [owner, to], false, true);
      await answer((await texts('readwrite')).delete(span));
    },
    async clear(before = Number.MAX_SAFE_INTEGER) {
      const store = await texts('readwrite');
      const keys = (await answer(store.getAllKeys())) as [owner: string, place: number][];
      await Promise.all(
        keys.filter(([, place]) => place < before).map((key) => answer(store.delete(key))),
      );
    },
  };
}
