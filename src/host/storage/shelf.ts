import { openDisk } from './disk';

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

/** For a device without a disk. */
function inMemory(): Disk {
  const owners = new Map<string, Map<number, string>>();
  return {
    read: async (owner, from, to) =>
      [...(owners.get(owner) ?? [])].filter(([at]) => at >= from && at < to),
    async write(entries) {
      for (const [owner, place, text] of entries) {
        const texts = owners.get(owner) ?? new Map();
        owners.set(owner, texts.set(place, text));
      }
    },
    async remove(owner, from, to) {
      const texts = owners.get(owner) ?? new Map<number, string>();
      for (const place of texts.keys()) if (place >= from && place < to) texts.delete(place);
    },
    async clear(before) {
      for (const texts of owners.values())
        for (const place of texts.keys()) if (place < before) texts.delete(place);
    },
  };
}

interface Removal {
  isMeant(owner: string, place: number): boolean;
  run(): Promise<void>;
}

const END = Number.MAX_SAFE_INTEGER;
const keyOf = ([owner, place]: Entry) => `${place} ${owner}`;

/**
 * A shelf on the phone's disk. What the disk does not take, as it is full or fails, is there all the same
 * for as long as the application runs, and is tried again with the next change.
 */
export function openShelf(name: string): Shelf {
  const disk = openDisk(name) ?? inMemory();
  /** What is not on the disk yet, and what is still there and should not be. */
  const missing = new Map<string, Entry>();
  const removals = new Set<Removal>();
  let hasAnswered = false;
  let isFailing = false;

  /** One change after the other: an earlier one that is late would undo a later one. */
  let turn: Promise<unknown> = Promise.resolve();
  function inTurn(change: () => Promise<void>): Promise<void> {
    const end = turn.then(change).catch((error) => {
      if (!isFailing) console.warn(`"${name}" can’t be kept on the disk for now`, error);
      isFailing = true;
      throw error;
    });
    turn = end.catch(() => {});
    return end;
  }

  async function removeMeant(): Promise<void> {
    for (const removal of removals) {
      await removal.run();
      removals.delete(removal);
    }
  }
  function remove(removal: Removal): Promise<void> {
    for (const [key, [owner, place]] of missing)
      if (removal.isMeant(owner, place)) missing.delete(key);
    removals.add(removal);
    return inTurn(removeMeant);
  }

  async function store(entries: readonly Entry[]): Promise<void> {
    const isLatest = (entry: Entry) => missing.get(keyOf(entry)) === entry;
    const latest = entries.filter(isLatest);
    if (!latest.length) return;
    await disk.write(latest);
    hasAnswered = true;
    for (const entry of latest) if (isLatest(entry)) missing.delete(keyOf(entry));
  }

  return {
    async read(owner, from, to) {
      const [gone, added] = [[...removals], [...missing.values()]];
      const kept = await disk.read(owner, from, to).catch((error) => {
        // Where a disk has been, an empty answer would be taken for the truth.
        if (hasAnswered) throw error;
        console.warn(`"${name}" has no disk`, error);
        return undefined;
      });
      hasAnswered ||= !!kept;
      const texts = new Map(
        kept?.filter(([place]) => !gone.some((removal) => removal.isMeant(owner, place))),
      );
      for (const [of, place, text] of added)
        if (of === owner && place >= from && place < to) texts.set(place, text);
      return [...texts].sort(([a], [b]) => a - b).map(([, text]) => text);
    },

    async write(entries) {
      for (const entry of entries) missing.set(keyOf(entry), entry);
      const change = async () => {
        await removeMeant();
        await store(entries);
        // There is room again for what was refused before.
        if (isFailing) for (const entry of missing.values()) await store([entry]);
        isFailing = false;
      };
      await inTurn(change).catch(() => {});
    },

    remove: (owner, from = 0, to = END) =>
      remove({
        isMeant: (of, place) => of === owner && place >= from && place < to,
        run: () => disk.remove(owner, from, to),
      }).catch(() => {}),

    /** Fails when the disk does: something may stay there that should not. */
    clear: (before = END) =>
      remove({ isMeant: (_owner, place) => place < before, run: () => disk.clear(before) }),
  };
}
