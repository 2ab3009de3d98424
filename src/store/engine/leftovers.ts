import type { Statement, Value } from './sqlFile';

/**
 * A browser ends a page's thread together with the page, also in the middle of its work. What the thread
 * had not stored by then is left here for the next start: batches say how a part of the file shall be, so
 * one that did get there may come again.
 */
const LEFT = 'store.left.';

/** What the thread has been given and has not answered yet, by file and in order. */
const atWork = new Map<string, Set<readonly Statement[]>>();

const bytesAsText = (bytes: Uint8Array) =>
  btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
const bytesFrom = (text: string) => Uint8Array.from(atob(text), (char) => char.charCodeAt(0));

const packed = (value: Value) =>
  value instanceof Uint8Array ? { bytes: bytesAsText(value) } : value;
const unpacked = (value: ReturnType<typeof packed>): Value =>
  typeof value === 'object' ? bytesFrom(value.bytes) : value;

function leave(): void {
  for (const [name, batches] of atWork) {
    const statements = [...batches].flat();
    if (!statements.length) continue;
    try {
      localStorage.setItem(
        LEFT + name,
        JSON.stringify(statements.map(([sql, ...values]) => [sql, values.map(packed)])),
      );
    } catch (error) {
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
  try {
    return await work;
  } finally {
    batches.delete(batch);
  }
}

/** What the page before has left of a file. */
export function leftOf(name: string): Statement[] {
  const left: [string, ReturnType<typeof packed>[]][] = JSON.parse(
    localStorage.getItem(LEFT + name) ?? '[]',
  );
  return left.map(([sql, values]) => [sql, ...values.map(unpacked)]);
}

function comeBack({ persisted }: PageTransitionEvent): void {
  // The same page goes on, and will store more.
  if (persisted) for (const name of atWork.keys()) forgetLeft(name);
}

/** From now on, what is at work when the page goes is left for the next one. */
export function leaveWork(): void {
  window.addEventListener('pagehide', leave);
  window.addEventListener('pageshow', comeBack);
}
