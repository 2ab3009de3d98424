import { CL } from '../../base/services';

/** Hears (no error, a line), (no error, that the link is closed) or (an error, that it has failed). */
export type LinkListener = (error?: Readonly<Record<string, unknown>>, line?: string) => void;

/** An entry of its own for each registration, so that a listener may be there twice. */
interface Entry {
  listener: LinkListener;
}
type Lists = Map<string, Entry[]>;

function add(lists: Lists, key: string, entry: Entry): void {
  lists.set(key, [...(lists.get(key) ?? []), entry]);
}

function remove(lists: Lists, key: string, entry: Entry): boolean {
  const list = lists.get(key);
  if (!list?.includes(entry)) return false;
  const rest = list.filter((other) => other !== entry);
  if (rest.length) lists.set(key, rest);
  else lists.delete(key);
  return true;
}

/** Who waits for which text in a line. Whoever comes during a line waits for the next one. */
export class ListenerTable {
  private callbacks: Lists = new Map();
  private tempCallbacks: Lists = new Map();
  private useTempCbs = false;

  add(key: string, listener: LinkListener): () => void {
    const entry = { listener };
    add(this.useTempCbs ? this.tempCallbacks : this.callbacks, key, entry);
    return () => {
      if (!remove(this.tempCallbacks, key, entry)) remove(this.callbacks, key, entry);
    };
  }

  clear(): void {
    this.callbacks.clear();
  }

  trigger(key: string, ...news: Parameters<LinkListener>): void {
    for (const entry of this.callbacks.get(key) ?? []) {
      // One that was called before may have removed it.
      if (!this.callbacks.get(key)?.includes(entry)) continue;
      try {
        entry.listener(...news);
      } catch (error) {
        CL?.logException('A listener of a Bluetooth link has failed', error);
      }
    }
  }

  triggerAll(...news: Parameters<LinkListener>): void {
    for (const key of [...this.callbacks.keys()]) this.trigger(key, ...news);
  }

  dispatch(line: string): void {
    this.useTempCbs = true;
    for (const key of [...this.callbacks.keys()]) {
      if (line.includes(key)) this.trigger(key, undefined, line);
    }
    this.mergeCallbackStrucs();
  }

  private mergeCallbackStrucs(): void {
    this.useTempCbs = false;
    for (const [key, entries] of this.tempCallbacks) {
      for (const entry of entries) add(this.callbacks, key, entry);
    }
    this.tempCallbacks.clear();
  }
}
