import type { FuelFigures } from '../../base/fuel';
import { type DayStart, dayKeptAs, getSDTfromTS } from '../../base/time/dates';
import { daysHere } from '../history/otherZones';
import type { FuelPrice } from '../history/types';
import { phoneData } from '../phoneData';
import { openShelf } from '../storage/shelf';
import type { RideOfDay, SpeedWindows } from './types';

/** What the list of days shows of one. */
export interface NotedDay {
  start: DayStart;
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

/** They come out of the rides, and are drawn, again. */
const isReplaceable = true;
const notes = openShelf('notedDays', { isReplaceable, isSmall: true });
const pictures = openShelf('dayPictures', { isReplaceable });

/** What some rides by phone amount to as a day. */
export function dayOfRides(rides: readonly RideOfDay[]) {
  const sum = (field: 'dst' | 'dur') => rides.reduce((all, ride) => all + (ride[field] ?? 0), 0);
  return { dst: sum('dst'), dur: sum('dur'), rideCount: rides.length, rides };
}

/** The days here for those that were noted in another time zone: rides by phone may lie on others. */
function adopt(
  vid: number,
  foreign: readonly NotedDay[],
  known: ReadonlySet<DayStart>,
): readonly NotedDay[] {
  const here = new Map<DayStart, NotedDay>();
  for (const day of foreign) {
    const start = dayKeptAs(day.start);
    if (!day.rides) here.set(start, { ...day, start });
    for (const ride of day.rides ?? []) {
      const begun = phoneData.get('startOfRide')?.(ride.idx);
      const own = begun ? getSDTfromTS(begun) : start;
      const rides = [...(here.get(own)?.rides ?? []), ride];
      here.set(own, { ...day, start: own, ...dayOfRides(rides) });
    }
  }
  const changed = new Set([...foreign.map(({ start }) => dayKeptAs(start)), ...here.keys()]);
  return [...changed].flatMap((sdt) => {
    if (known.has(sdt)) return [];
    const day = here.get(sdt);
    phoneData.get('noteDay')?.({ vid, sdt, rideCount: day?.rideCount ?? 0 });
    return day ?? [];
  });
}

const settle = daysHere<NotedDay>({ days: notes, beside: pictures, adopt });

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

/** Changes wait for each other, so that none brings back what another one has replaced. */
let latest: Promise<unknown> = Promise.resolve();
function inTurn(change: () => Promise<void>): Promise<void> {
  const turn = latest.then(change, change);
  latest = turn;
  return turn;
}

async function write(vid: number, noted: readonly NotedDay[]): Promise<void> {
  if (!noted.length) return;
  await settle(vid);
  await notes.write(noted.map((day) => [String(vid), day.start, JSON.stringify(day)]));
  tell(vid);
}

/** The days of the vehicles as their list shows them, with the pictures that have been drawn. */
export const notedDays = {
  /** The oldest first. */
  async of(vid: number, from = 0, to = Number.MAX_SAFE_INTEGER): Promise<NotedDay[]> {
    await settle(vid);
    return (await notes.read(String(vid), from, to)).map((text): NotedDay => JSON.parse(text));
  },

  keep: (vid: number, ...noted: readonly NotedDay[]): Promise<void> =>
    inTurn(() => write(vid, noted)),

  /** From now on fuel took and cost something else on the days of these times. */
  price: (vid: number, prices: readonly FuelPrice[]): Promise<void> =>
    inTurn(async () => {
      const changed = (await notedDays.of(vid)).flatMap((day) => {
        const { start, fuel } = day;
        const price = prices.find(({ fromDate, toDate }) => fromDate <= start && start < toDate);
        const { mlg, frate } = price?.fuelData ?? fuel;
        return mlg === fuel.mlg && frate === fuel.frate ? [] : { ...day, fuel: { mlg, frate } };
      });
      await write(vid, changed);
    }),

  remove: (vid: number, start: number): Promise<void> =>
    inTurn(async () => {
      const span = [String(vid), start, start + 1] as const;
      await Promise.all([notes, pictures].map((shelf) => shelf.remove(...span)));
      tell(vid);
    }),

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

  forget: (): Promise<void> =>
    inTurn(async () => {
      await Promise.all([notes.clear(), pictures.clear()]);
    }),
};
