import { type DayStart, dayKeptAs } from '../../base/time/dates';
import { openShelf } from '../storage/shelf';
import { dayAround, now } from './calendar';
import { daysHere } from './otherZones';
import type { TrackPoint } from './timeline';
import type { TimelineEntry } from './types';

/** A day of a vehicle as far as it is known; all times are in epoch seconds. */
export interface Day {
  start: DayStart;
  /** Up to when it is known. */
  until: number;
  /** When the servers last told all of it; 0 when they have to tell it anew. */
  toldAt: number;
  rides: readonly TimelineEntry[];
}

export interface DayWithTrack {
  day: Day;
  /** Absent when it is no longer kept. */
  track?: readonly TrackPoint[];
}

/** The servers tell them again. */
const isReplaceable = true;
const days = openShelf('days', { isReplaceable, isSmall: true });
const tracks = openShelf('tracks', { isReplaceable });

/** A day that may have been kept in another time zone: there it began and ended at other seconds. */
export function dayHere(day: Day): Day {
  const start = dayKeptAs(day.start);
  if (start === day.start) return day;
  return { ...day, start, until: Math.min(day.until + start - day.start, now()), toldAt: 0 };
}

const settle = daysHere<Day>({
  days,
  beside: tracks,
  adopt: (_vid, foreign, known) => foreign.map(dayHere).filter(({ start }) => !known.has(start)),
});

/** A clock that ran ahead has taken the rest of the day for one without rides. */
const trusted = (day: Day): Day => (day.toldAt > now() ? { ...day, toldAt: 0 } : day);

/** The times of some days, those of neighbours as one. */
function spansOf(starts: readonly number[]): [from: number, to: number][] {
  const spans: [from: number, to: number][] = [];
  for (const start of starts) {
    const { to } = dayAround(start);
    const last = spans.at(-1);
    if (last?.[1] === start) last[1] = to;
    else spans.push([start, to]);
  }
  return spans;
}

/** What the phone keeps of the vehicles' past, day by day. */
export const kept = {
  /** The days that begin between two times. */
  async days(vid: number, from: number, to: number): Promise<Map<number, Day>> {
    await settle(vid);
    const found = (await days.read(String(vid), from, to)).map((text): Day => JSON.parse(text));
    return new Map(found.map((day) => [day.start, trusted(day)]));
  },

  /** Absent when there is none any more. */
  async track(vid: number, start: number): Promise<TrackPoint[] | undefined> {
    const [text] = await tracks.read(String(vid), start, start + 1);
    return text === undefined ? undefined : JSON.parse(text);
  },

  async keep(vid: number, entries: readonly DayWithTrack[]): Promise<void> {
    const owner = String(vid);
    const untracked = entries.flatMap(({ day, track }) => (track ? [] : day.start));
    await Promise.all([
      ...spansOf(untracked).map(([from, to]) => tracks.remove(owner, from, to)),
      tracks.write(
        entries.flatMap(({ day, track }) =>
          track ? [[owner, day.start, JSON.stringify(track)]] : [],
        ),
      ),
      kept.note(
        vid,
        entries.map(({ day }) => day),
      ),
    ]);
  },

  /** Keeps days, and leaves their tracks as they are. */
  note: (vid: number, changed: readonly Day[]): Promise<void> =>
    days.write(changed.map((day) => [String(vid), day.start, JSON.stringify(day)])),

  /** Tracks fill the disk, and the servers tell them again; a day's rides take next to nothing. */
  dropTracks: (before: number): Promise<void> => tracks.clear(before),

  async dropAll(): Promise<void> {
    await Promise.all([days.clear(), tracks.clear()]);
  },
};
