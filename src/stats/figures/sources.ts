import { Realm, type Values } from '../../store';
import { PRODUCTS } from '../../store/constants';
import { type RecentDay, type RecentDays, recentFrom } from '../days/RecentDays';
import { type daysOf, daysWithin } from '../days/rows';
import type { Way } from '../fuel/estimate';
import type { Span } from '../range/ranges';

export type Vehicle = Values<'Bikes'>;

/** The figures of rides and days: metres, seconds, top and average speed in km/h, degrees. */
type Field = 'dst' | 'dur' | 'tps' | 'avs' | 'mang';

/** Something that tells what a vehicle has done; rows are summed where they are stored. */
export interface Source {
  length: number;
  sum(field: Field): number;
  max(field: Field): number;
  /** When each part of the way began. */
  ways(): Way[];
}

interface Stored {
  readonly length: number;
  sum(field: string): number;
  max(field: string): number | undefined;
}

const stored = (rows: Stored, ways: () => Way[]): Source => ({
  length: rows.length,
  sum: (field) => rows.sum(field),
  max: (field) => rows.max(field) ?? 0,
  ways,
});

/** Figures that are not in the store; they begin at `fromTs`, in ms. */
type Figures = Readonly<Partial<Record<Field, number>> & { fromTs: number; dst: number }>;

export const toldBy = (entries: readonly Figures[]): Source => ({
  length: entries.length,
  sum: (field) => entries.reduce((total, entry) => total + (entry[field] ?? 0), 0),
  max: (field) => entries.reduce((largest, entry) => Math.max(largest, entry[field] ?? 0), 0),
  ways: () => entries.map(({ fromTs, dst }) => ({ time: fromTs, dst })),
});

/** The rides that the phone has recorded itself, with those that the servers do not have yet. */
export function phoneRides(vid: number, { frTs, toTs }: Span, tags: readonly string[] = []) {
  const span = [vid, Math.round(frTs / 1000), Math.round(toTs / 1000)] as const;
  const condition =
    'vid == $0 AND sdt >= $1 AND sdt < $2 AND ec >= 2 AND rdy == true AND isa == true';
  const all = Realm.objects('Rides').filtered(`${condition} AND visible == true`, ...span);
  const local = Realm.objects('LocalRides').filtered(condition, ...span);
  if (!tags.length) return { all, local };
  const isTagged = tags.map((_, i) => `tag == $${i}`).join(' OR ');
  return { all: all.filtered(isTagged, ...tags), local: local.filtered(isTagged, ...tags) };
}

const wayOfRide = ({ sdt, dst }: { sdt: number | null; dst: number | null }): Way => ({
  time: (sdt ?? 0) * 1000,
  dst: dst ?? 0,
});

/** All that is known of a vehicle between two times in ms. */
export interface Past {
  sources: Source[];
  /** The days that the servers have settled, if the span has any, and those that they have not. */
  days?: ReturnType<typeof daysOf>;
  recent: readonly RecentDay[];
}

export const isOfPhone = ({ prod }: Pick<Vehicle, 'prod'>): boolean => prod === PRODUCTS.TarvoAO;

export function pastOf(
  vehicle: Pick<Vehicle, 'idx' | 'prod'>,
  span: Span,
  latest: RecentDays,
  tags?: readonly string[],
): Past {
  const vid = vehicle.idx;
  if (isOfPhone(vehicle)) {
    const { all, local } = phoneRides(vid, span, tags);
    const sources = [all, local].map((rides) => stored(rides, () => rides.map(wayOfRide)));
    return { sources, recent: [] };
  }
  const { frTs, toTs } = span;
  const settled = Math.max(frTs, Math.min(toTs, recentFrom()));
  const days = daysWithin(vid, frTs, settled);
  const recent = settled < toTs ? latest.daysOf(vid, settled, toTs) : [];
  const entries = recent
    .flatMap((day) => day.entries)
    .map((entry) => ({ ...entry, fromTs: entry.fromTs * 1000 }));
  // Days that only hold a place would count in an average.
  const told = days.filtered('dummy != true');
  const ways = () => told.map(({ ts, dst }) => ({ time: ts, dst }));
  return {
    sources: [stored(told, ways), toldBy(entries)],
    ...(frTs < settled && { days }),
    recent,
  };
}
