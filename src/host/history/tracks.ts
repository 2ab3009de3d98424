import { recordedRide } from '../rideStore/recordings';
import { sharedBetween } from '../rideStore/sharedTracks';
import { dayAround, daysBetween, now } from './calendar';
import { complete, renew, trackOn, watchUser } from './fetchDays';
import { type Day, kept } from './kept';
import { ridesOf, type TrackPoint } from './timeline';
import type { TimelineEntry } from './types';

interface Answer {
  /** Up to when nothing is missing; absent when nobody can say whether the vehicle has moved. */
  until?: number;
}

/** What is known of a vehicle between two times. */
export interface Known extends Answer {
  points: TrackPoint[];
}
interface KnownRides extends Answer {
  rides: TimelineEntry[];
}

/** So many days are looked through for the latest ride: the last ones first, which mostly have it. */
const LOOK_BACK = [1, 7, 30, 90];
const DAY = 86_400;

/** Up to when the days are known; absent when some are missing before others. */
function knownUntil(days: ReadonlyMap<number, Day>, starts: readonly number[]) {
  const gap = starts.findIndex((start) => (days.get(start)?.until ?? 0) < dayAround(start).to);
  if (gap < 0) return dayAround(starts.at(-1)).to;
  if (starts.slice(gap + 1).some((start) => days.has(start))) return undefined;
  return days.get(starts[gap]!)?.until ?? starts[gap];
}

/**
 * Reads what is wanted of each day between two times, once the servers have told what was missing, or
 * could not be reached.
 */
async function recall<Part>(
  vid: number,
  from: number,
  to: number,
  read: (day: Day) => Promise<readonly Part[] | undefined>,
): Promise<{ parts: Part[] } & Answer> {
  if (to <= from) return { parts: [], until: to };
  const isSameUser = watchUser();
  await complete(vid, from, to);
  const starts = daysBetween(from, to);
  const known = await kept.days(vid, starts[0]!, to);
  const days = starts.flatMap((start) => known.get(start) ?? []);
  const parts = (await Promise.all(days.map(read))).flat();
  const until = knownUntil(known, starts);
  if (!isSameUser() || until === undefined) return { parts: [] };
  renew(vid, days);
  const isComplete = !parts.includes(undefined);
  const found = parts.filter((part) => part !== undefined);
  return { parts: found, until: isComplete && (found.length || until >= to) ? until : undefined };
}

/** What was kept in another time zone goes beyond its day, which is cut only if a part is asked for. */
const isWhole = ({ start }: Day, from: number, to: number) =>
  start >= from && dayAround(start).to <= to;

/**
 * Where a vehicle was between two times, whoever has told it: its tracker, the phone that has recorded
 * its ride, or somebody who shares it. Maps, pictures and figures all begin here.
 */
export async function trackOf(vid: number, from: number, to: number): Promise<Known> {
  const isSameUser = watchUser();
  const apart =
    sharedBetween(vid, from, to) ??
    // While the disk fails nobody can say where it was.
    (await recordedRide(vid, from, to - 1).catch(() => null));
  if (!isSameUser() || apart === null) return { points: [] };
  if (apart) return { points: apart, until: Math.min(to, now()) };
  const { parts, until } = await recall(vid, from, Math.min(to, now()), async (day) => {
    const track = await trackOn(vid, day.start);
    return isWhole(day, from, to) ? track : track?.filter(({ ts }) => ts >= from && ts < to);
  });
  return { points: parts, until };
}

/** The rides between two times, the oldest first; a ride that lies on either time is cut there. */
export async function ridesBetween(vid: number, from: number, to: number): Promise<KnownRides> {
  const { parts, until } = await recall(vid, from, Math.min(to, now()), async (day) => {
    if (isWhole(day, from, to)) return day.rides;
    const rides = day.rides.filter(({ fromTs, toTs }) => toTs > from && fromTs < to);
    if (rides.every(({ fromTs, toTs }) => fromTs >= from && toTs < to)) return rides;
    const track = await trackOn(vid, day.start);
    return track && ridesOf(track.filter(({ ts }) => ts >= from && ts < to));
  });
  return { rides: parts, until };
}

/** The rides of the latest days, at least one when there is any. */
export async function latestRides(vid: number): Promise<TimelineEntry[]> {
  for (const days of LOOK_BACK) {
    const { rides } = await ridesBetween(vid, dayAround(now() - days * DAY).from, now());
    if (rides.length) return rides;
  }
  return [];
}
