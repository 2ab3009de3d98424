import type { Disk } from './shelf';

/**
 * A disk with few and short texts that are read all the time: an owner's are read from it once, and only
 * what has changed goes to it. Nobody else may write there.
 */
export function remembered(disk: Disk): Disk {
  const owners = new Map<string, Promise<Map<number, string>>>();

  function textsOf(owner: string): Promise<Map<number, string>> {
    const known = owners.get(owner);
    if (known) return known;
    const texts = disk
      .read(owner, 0, Number.MAX_SAFE_INTEGER)
      .then((entries) => new Map(entries))
      .catch((error) => {
        if (owners.get(owner) === texts) owners.delete(owner);
        throw error;
      });
    owners.set(owner, texts);
    return texts;
  }

  const readSpan = async (owner: string, from: number, to: number) =>
    [...(await textsOf(owner))].filter(([place]) => place >= from && place < to);

  return {
    read: readSpan,
    async write(entries) {
      const known = await Promise.all(entries.map(([owner]) => textsOf(owner)));
      const changed = entries.filter(([, place, text], i) => known[i]!.get(place) !== text);
      if (!changed.length) return;
      await disk.write(changed);
      for (const [i, [, place, text]] of entries.entries()) known[i]!.set(place, text);
    },
    async remove(owner, from, to) {
      const gone = await readSpan(owner, from, to);
      if (!gone.length) return;
      await disk.remove(owner, from, to);
      const texts = await textsOf(owner);
      for (const [place] of gone) texts.delete(place);
    },
    async clear(before) {
      // Also when it fails: some of it may be gone.
      owners.clear();
      await disk.clear(before);
      owners.clear();
    },
  };
}
