import { type DayStart, dayKeptAs } from '../../base/time/dates';
import type { Shelf } from '../storage/shelf';
import { midnightHere } from './calendar';

/** Days of vehicles as JSON texts, each under its first second, and with it a text on another shelf. */
interface Shelves<Kept> {
  days: Shelf;
  beside: Shelf;
  /** Turns days of a vehicle that began at other seconds into days here, but for those that are kept. */
  adopt: (vid: number, days: readonly Kept[], kept: ReadonlySet<DayStart>) => readonly Kept[];
}

/**
 * After a journey to another time zone every day would be there once more. To be waited for before the
 * days of a vehicle are read or written: puts what was kept elsewhere under the days here, unless these
 * are kept already.
 */
export function daysHere<Kept extends { start: DayStart }>({ days, beside, adopt }: Shelves<Kept>) {
  const done = new Map<number, { midnight: number; end: Promise<void> }>();

  async function move(vid: number): Promise<void> {
    const owner = String(vid);
    const texts = await days.read(owner, 0, Number.MAX_SAFE_INTEGER);
    const all = texts.map((text): Kept => JSON.parse(text));
    const foreign = all.filter(({ start }) => dayKeptAs(start) !== start);
    if (!foreign.length) return;
    const taken = new Set(all.map(({ start }) => start));
    const adopted = adopt(vid, foreign, taken);
    await days.write(adopted.map((day) => [owner, day.start, JSON.stringify(day)]));
    for (const { start } of foreign) {
      const [text] = await beside.read(owner, start, start + 1);
      const here = dayKeptAs(start);
      if (text !== undefined && !taken.has(here)) await beside.write([[owner, here, text]]);
      await Promise.all([days, beside].map((shelf) => shelf.remove(owner, start, start + 1)));
    }
  }

  return (vid: number): Promise<void> => {
    const midnight = midnightHere();
    const known = done.get(vid);
    if (known?.midnight === midnight) return known.end;
    const end = move(vid).catch((error) => {
      done.delete(vid);
      throw error;
    });
    done.set(vid, { midnight, end });
    return end;
  };
}
