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

function inMemory(): Shelf {
  const owners = new Map<string, Map<number, string>>();
  return {
    async read(owner, from, to) {
      const entries = [...(owners.get(owner) ?? [])].filter(([at]) => at >= from && at < to);
      return entries.sort(([a], [b]) => a - b).map(([, text]) => text);
    },
    async write(entries) {
      for (const [owner, place, text] of entries) {
        const texts = owners.get(owner) ?? new Map();
        owners.set(owner, texts.set(place, text));
      }
    },
    async remove(owner, from = 0, to = Number.MAX_SAFE_INTEGER) {
      const texts = owners.get(owner) ?? new Map<number, string>();
      for (const place of texts.keys()) if (place >= from && place < to) texts.delete(place);
    },
    async clear(before = Number.MAX_SAFE_INTEGER) {
      for (const texts of owners.values())
        for (const place of texts.keys()) if (place < before) texts.delete(place);
    },
  };
}

/** A shelf on the phone's disk. When the disk fails or is full, it goes on in memory. */
export function openShelf(name: string): Shelf {
  const disk = openDisk(name) ?? inMemory();
  let shelf = disk;
  const use = async <Result>(work: (shelf: Shelf) => Promise<Result>): Promise<Result> => {
    const used = shelf;
    try {
      return await work(used);
    } catch (error) {
      console.warn(`"${name}" can’t be kept any longer than the application runs`, error);
      if (shelf === used) shelf = inMemory();
      return work(shelf);
    }
  };
  return {
    read: (...span) => use((on) => on.read(...span)),
    write: (entries) => use((on) => on.write(entries)),
    remove: (...span) => use((on) => on.remove(...span)),
    async clear(before) {
      if (shelf !== disk) await shelf.clear(before);
      await disk.clear(before);
    },
  };
}
