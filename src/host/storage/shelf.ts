import { openDisk } from './disk';
import { remembered } from './remembered';

/** A text with its owner, and with its place among all that the owner has. */
export type Entry = readonly [owner: string, place: number, text: string];

/** Texts of any size, many to an owner; each is written by itself. */
export interface Shelf {
  /** An owner's texts from one place up to another, in their order. */
  read(owner: string, from: number, to: number): Promise<string[]>;
  write(entries: readonly Entry[]): Promise<void>;
  /** Drops an owner's texts from one place up to another, or all of them. */
  remove(owner: string, from?: number, to?: number): Promise<void>;
  /** Drops what stands before a place, or everything, whoever owns it. */
  clear(before?: number): Promise<void>;
}

/** What a shelf stands on. It fails when the disk does. */
export interface Disk {
  read(owner: string, from: number, to: number): Promise<[place: number, text: string][]>;
  write(entries: readonly Entry[]): Promise<void>;
  remove(owner: string, from: number, to: number): Promise<void>;
  clear(before: number): Promise<void>;
}

/** Places of one owner, or of all. */
interface Span {
  owner?: string;
  from: number;
  to: number;
}

const isIn = ({ owner, from, to }: Span, of: string, place: number) =>
  (owner ?? of) === of && place >= from && place < to;

const keyOf = ([owner, place]: Entry) => `${place} ${owner}`;

interface Nature {
  /** All of it can be fetched or drawn again: while the disk fails, a part of it will do. */
  isReplaceable?: boolean;
  /** Its texts are few and short, and are read all the time: they stay in memory. */
  isSmall?: boolean;
}

/**
 * A shelf on the phone's disk. What the disk does not take, as it is full, fails or is none at all, is
 * there all the same for as long as the application runs, and is tried again with the next change.
 */
export function openShelf(
  name: string,
  { isReplaceable = false, isSmall = false }: Nature = {},
): Shelf {
  const opened = openDisk(name);
  const disk = opened && isSmall ? remembered(opened) : opened;
  /** What is not on the disk yet, and what is still there and should not be. */
  const unwritten = new Map<string, Entry>();
  const unremoved = new Set<Span>();
  let hasWorked = false;
  let isFailing = false;

  function noteFailure(error: unknown): void {
    if (!isFailing) console.warn(`The disk fails for "${name}"`, error);
    isFailing = true;
  }

  async function readDisk(owner: string, from: number, to: number) {
    try {
      const texts = await disk?.read(owner, from, to);
      hasWorked = true;
      return texts ?? [];
    } catch (error) {
      // Where a disk has been, an empty answer would be taken for the truth.
      if (hasWorked && !isReplaceable) throw error;
      noteFailure(error);
      return [];
    }
  }

  async function drop(span: Span): Promise<void> {
    const { owner, from, to } = span;
    await (owner === undefined ? disk?.clear(to) : disk?.remove(owner, from, to));
    unremoved.delete(span);
  }

  /** Leaves out what has been replaced or removed since. */
  async function store(entries: readonly Entry[]): Promise<void> {
    const isLatest = (entry: Entry) => unwritten.get(keyOf(entry)) === entry;
    const latest = entries.filter(isLatest);
    if (!disk || !latest.length) return;
    await disk.write(latest);
    hasWorked = true;
    for (const entry of latest) if (isLatest(entry)) unwritten.delete(keyOf(entry));
  }

  /** One change after the other: an earlier one that is late would undo a later one. */
  let turn: Promise<void> = Promise.resolve();
  function bringToDisk(entries: readonly Entry[] = []): Promise<void> {
    const end = turn.then(async () => {
      for (const span of unremoved) await drop(span);
      // There may be room again for what was refused. What comes from now on may follow a removal.
      const refused = isFailing ? [...unwritten.values()] : [];
      await store(entries);
      for (const entry of refused) await store([entry]);
      isFailing = false;
    });
    turn = end.catch(noteFailure);
    return end;
  }

  function remove(span: Span): Promise<void> {
    for (const [key, [owner, place]] of unwritten)
      if (isIn(span, owner, place)) unwritten.delete(key);
    unremoved.add(span);
    return bringToDisk();
  }

  return {
    async read(owner, from, to) {
      // As it is now: meanwhile the disk may take some of it.
      const [removed, added] = [[...unremoved], [...unwritten.values()]];
      const kept = (await readDisk(owner, from, to)).filter(
        ([place]) => !removed.some((span) => isIn(span, owner, place)),
      );
      const texts = new Map(kept);
      for (const [of, place, text] of added)
        if (isIn({ owner, from, to }, of, place)) texts.set(place, text);
      return [...texts].sort(([a], [b]) => a - b).map(([, text]) => text);
    },

    async write(entries) {
      for (const entry of entries) unwritten.set(keyOf(entry), entry);
      await bringToDisk(entries).catch(() => {});
    },

    remove: (owner, from = 0, to = Number.MAX_SAFE_INTEGER) =>
      remove({ owner, from, to }).catch(() => {}),

    /** Fails when the disk does: something may stay there that should not. */
    clear: (before = Number.MAX_SAFE_INTEGER) => remove({ from: 0, to: before }),
  };
}
