import { openShelf } from '../storage/shelf';
import type { FuelFigures, RideOfDay, SpeedWindows } from './types';

/** What the list of days shows of one. */
export interface NotedDay {
  /** The first second of the day. */
  start: number;
  /** Metres and seconds. */
  dst: number;
  dur: number;
  rideCount: number;
  fuel: FuelFigures;
  /** The colours of the track in the picture. */
  color: string;
  windows?: SpeedWindows;
  /** The rides that a phone has recorded; absent for what a tracker has told. */
  rides?: readonly RideOfDay[];
}

const notes = openShelf('notedDays');
const pictures = openShelf('dayPictures');

type Listener = (vid: number) => void;
const listeners = new Set<Listener>();

/** After the running script: several days in a row are told once. */
const changed = new Set<number>();
function tell(vid: number): void {
  if (!changed.size) {
    setTimeout(() => {
      const vehicles = [...changed];
      changed.clear();
      for (const one of vehicles) for (const listener of listeners) listener(one);
    }, 100);
  }
  changed.add(vid);
}

/** The days of the vehicles as their list shows them, with the pictures that have been drawn. */
export const notedDays = {
  /** The oldest first. */
  async of(vid: number, from = 0, to = Number.MAX_SAFE_INTEGER): Promise<NotedDay[]> {
    return (await notes.read(String(vid), from, to)).map((text): NotedDay => JSON.parse(text));
  },

  async keep(vid: number, ...noted: readonly NotedDay[]): Promise<void> {
    if (!noted.length) return;
    await notes.write(noted.map((day) => [String(vid), day.start, JSON.stringify(day)]));
    tell(vid);
  },

  async remove(vid: number, start: number): Promise<void> {
    await Promise.all(
      [notes, pictures].map((shelf) => shelf.remove(String(vid), start, start + 1)),
    );
    tell(vid);
  },

  /** The picture that was drawn of a day as it is described. */
  async picture(vid: number, start: number, description: string): Promise<string | undefined> {
    const [text] = await pictures.read(String(vid), start, start + 1);
    if (!text) return undefined;
    const { of, uri }: { of: string; uri: string } = JSON.parse(text);
    return of === description ? uri : undefined;
  },

  keepPicture: (vid: number, start: number, of: string, uri: string): Promise<void> =>
    pictures.write([[String(vid), start, JSON.stringify({ of, uri })]]),

  /** Hears which vehicle has other days than before; the answer withdraws the listener. */
  onChange(listener: Listener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },

  async forget(): Promise<void> {
    await Promise.all([notes.clear(), pictures.clear()]);
  },
};
