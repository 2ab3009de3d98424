import type { Statement, Value } from './sqlFile';

/**
 * A browser ends a page's thread together with the page, also in the middle of its work. What the thread
 * had not stored by then is left here for the next start: batches say how a part of the file shall be, so
 * one that did get there may come again.
 */
const LEFT = 'store.left.';

/** What the thread has been given and has not answered yet, by file and in order. */
const atWork = new Map<string, Set<readonly Statement[]>>();
/** The page goes, and may still make changes. */
let isLeaving = false;

type Packed = [sql: string, values: ReturnType<typeof packed>[]];
interface Left {
  id: string;
  statements: Packed[];
}

/**
 * Fails when the file has taken it in before. A browser that crashes may bring back what it was told to
 * forget, and that would undo whatever has been stored since.
 */
const onlyOnce = (id: string): Statement[] => [
  ['CREATE TABLE IF NOT EXISTS taken (id TEXT PRIMARY KEY)'],
  ['INSERT INTO taken VALUES (?)', id],
  ['DELETE FROM taken WHERE id != ?', id],
];

const bytesAsText = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
const bytesFrom = (text: string) => Uint8Array.from(atob(text), (char) => char.charCodeAt(0));

const packed = (value: Value) =>
  value instanceof Uint8Array ? { bytes: bytesAsText(value) } : value;
const unpacked = (value: ReturnType<typeof packed>): Value =>
  typeof value === 'object' ? bytesFrom(value.bytes) : value;

function leave(): void {
  isLeaving = true;
  for (const [name, batches] of atWork) {
    const statements = [...batches]
      .flat()
      .map(([sql, ...values]): Packed => [sql, values.map(packed)]);
    if (!statements.length) continue;
    const left: Left = { id: crypto.randomUUID(), statements };
    try {
      localStorage.setItem(LEFT + name, JSON.stringify(left));
    } catch (error) {
      // A part of it would undo the rest, if the thread has still got that far.
      forgetLeft(name);
      console.warn('There is no room for what a page leaves', error);
    }
  }
}

export const forgetLeft = (name: string): void => localStorage.removeItem(LEFT + name);

/** Follows what becomes of a batch that is handed to the thread. */
export async function watch<T>(
  name: string,
  batch: readonly Statement[],
  work: Promise<T>,
): Promise<T> {
  const batches = atWork.get(name) ?? new Set();
  atWork.set(name, batches.add(batch));
  if (isLeaving) leave();
  try {
    return await work;
  } finally {
    batches.delete(batch);
  }
}

/** Stores what the page before has left of a file. */
export async function storeLeft(
  name: string,
  store: (batch: readonly Statement[]) => Promise<void>,
): Promise<void> {
  const text = localStorage.getItem(LEFT + name);
  if (!text) return;
  const { id, statements }: Left = JSON.parse(text);
  const batch = statements.map(([sql, values]): Statement => [sql, ...values.map(unpacked)]);
  await watch(name, batch, store([...onlyOnce(id), ...batch]));
}

function comeBack({ persisted }: PageTransitionEvent): void {
  if (!persisted) return;
  // The same page goes on, and will store more.
  isLeaving = false;
  for (const name of atWork.keys()) forgetLeft(name);
}

/** From now on, what is at work when the page goes is left for the next one. */
export function leaveWork(): void {
  window.addEventListener('pagehide', leave);
  window.addEventListener('pageshow', comeBack);
}
