import type { DayStart } from '../../base/time/dates';
import { sendHostEvent } from '../events';
import { phoneData } from '../phoneData';
import { withRecorded } from '../rideStore/recordings';
import { dayAround, daysBetween, now } from './calendar';
import { type Day, type DayWithTrack, kept } from './kept';
import { askTrack, MOST_DAYS } from './server';
import { ridesOf, type TrackPoint } from './timeline';

/**
 * Trackers report late what they saw without a network. So the last hour is always asked for again, and
 * recent days from time to time.
 */
const LATE = 3600;
const SETTLED_AFTER = 7 * 86_400;
const ASKED_EVERY = 6 * 3600;

const isOutdated = ({ start, toldAt }: Day) =>
  toldAt < Math.min(dayAround(start).to + SETTLED_AFTER, now() - ASKED_EVERY);

/** After a logout nobody may hear of the user's vehicles any more, nor may they be kept. */
let user = {};

/** Tells from now on whether the same user is still signed in. */
export function watchUser(): () => boolean {
  const atStart = user;
  return () => user === atStart;
}

export async function forgetAll(): Promise<void> {
  user = {};
  await kept.dropAll();
}

/** Tells the application that these days of a vehicle have other rides than before. */
export const tellOfDays = (vid: number, starts: readonly number[]): void =>
  sendHostEvent('epd', { vid, fromTs: starts[0]!, toTs: dayAround(starts.at(-1)).to - 1 });

/** Keeps days, and tells the application how many rides they had. */
export async function keepDays(vid: number, entries: readonly DayWithTrack[]): Promise<void> {
  await kept.keep(vid, entries);
  for (const { start: sdt, rides } of entries.map(({ day }) => day))
    if (rides.length) phoneData.get('noteDay')?.({ vid, sdt, rideCount: rides.length });
}

/** What a track has of each of some days, the oldest first: a month's is long, and gone through once. */
function partsOf(track: readonly TrackPoint[], starts: readonly number[]): TrackPoint[][] {
  let next = 0;
  const skipTo = (time: number) => {
    while (next < track.length && track[next]!.ts < time) next += 1;
    return next;
  };
  return starts.map((start) => track.slice(skipTo(start), skipTo(dayAround(start).to)));
}

/** Asks the servers for the days that are wanted among some, and for what lies between them. */
async function fetchDays(
  vid: number,
  starts: readonly number[],
  isWanted: (start: number, day?: Day) => boolean,
): Promise<void> {
  const isSameUser = watchUser();
  const known = await kept.days(vid, starts[0]!, starts.at(-1)! + 1);
  const wanted = starts.filter((start) => isWanted(start, known.get(start)));
  const [first] = wanted;
  if (first === undefined) return;

  const begun = known.get(first);
  const beginning = begun && !isOutdated(begun) ? await kept.track(vid, first) : undefined;
  const lastRide = beginning && begun?.rides.at(-1);
  const from = lastRide ? Math.max(first, lastRide.toTs - LATE) : first;
  const time = now();
  const to = Math.min(dayAround(wanted.at(-1)).to, time);
  const told = await withRecorded(vid, from, to, await askTrack(vid, from, to));
  if (!isSameUser()) return;

  const asBefore = beginning?.filter(({ ts }) => ts >= from);
  // Most of the time a vehicle stands. When the application is ended, a track may be kept without its rides.
  if (
    to <= dayAround(first).to &&
    JSON.stringify(told) === JSON.stringify(asBefore) &&
    JSON.stringify(ridesOf(beginning!)) === JSON.stringify(begun!.rides)
  ) {
    await kept.note(vid, [{ ...begun!, until: to, toldAt: first < from ? begun!.toldAt : time }]);
    return;
  }

  const days = daysBetween(first, to);
  const parts = partsOf(told, days);
  const entries = days.map((start, i): DayWithTrack => {
    const { to: end } = dayAround(start);
    const earlier = start < from ? beginning!.filter(({ ts }) => ts < from) : [];
    const track = [...earlier, ...parts[i]!];
    const toldAt = start < from ? begun!.toldAt : time;
    return { day: { start, until: Math.min(end, to), toldAt, rides: ridesOf(track) }, track };
  });
  await keepDays(vid, entries);
}

/** What is done with each vehicle's days, one thing after another. */
const turns = new Map<number, Promise<void>>();

export function inTurn(vid: number, work: () => Promise<void>): Promise<void> {
  const turn = (turns.get(vid) ?? Promise.resolve()).then(work);
  turns.set(
    vid,
    turn.catch(() => {}),
  );
  return turn;
}

const noteGap = (error: unknown) => console.warn('A part of the history is missing', error);

/** Whether the servers have yet to tell some of a day, up to a time. */
const isMissing = (start: number, day: Day | undefined, to = Number.POSITIVE_INFINITY) =>
  !day?.toldAt || day.until < Math.min(dayAround(start).to, to);

/** So many days of a gap are asked for at once: whoever wants to see another day waits for them. */
const AT_ONCE = 7;

/** Has the servers tell those days between two times that are wanted, as far as they can be reached. */
export async function fill(
  vid: number,
  from: number,
  to: number,
  isWanted: (start: number, day?: Day) => boolean,
  atOnce = AT_ONCE,
): Promise<void> {
  const starts = daysBetween(from, to);
  if (!starts.length) return;
  const known = await kept.days(vid, starts[0]!, to);
  try {
    for (let i = 0; i < starts.length; i += atOnce) {
      const some = starts.slice(i, i + atOnce);
      // What is known does not wait for what is asked meanwhile.
      if (some.some((start) => isWanted(start, known.get(start))))
        await inTurn(vid, () => fetchDays(vid, some, isWanted));
    }
  } catch (error) {
    noteGap(error);
  }
}

/** Has the servers tell what is missing between two times. */
export const complete = (vid: number, from: number, to: number): Promise<void> =>
  fill(vid, from, to, (start, day) => isMissing(start, day, to), MOST_DAYS);

/** A day's track, also when it is no longer kept; nothing when the servers can't be reached for it. */
export async function trackOn(vid: number, start: number) {
  const track = await kept.track(vid, start);
  if (track) return track;
  await inTurn(vid, () => fetchDays(vid, [start], () => true)).catch(noteGap);
  return kept.track(vid, start);
}

/** The vehicles whose days are just being asked for once more. */
const renewed = new Set<number>();

/**
 * Asks once more for those of some known days that are not settled yet. Nobody waits for this: an event
 * tells when there was something new.
 */
export async function renew(vid: number, known: readonly Day[]): Promise<void> {
  // The present day is asked for all the time.
  const outdated = known.filter((day) => isOutdated(day) && dayAround(day.start).to <= now());
  if (!outdated.length || renewed.has(vid)) return;
  renewed.add(vid);
  const isSameUser = watchUser();
  try {
    const changed: number[] = [];
    for (const { start, rides } of outdated) {
      await fetchDays(vid, [start], (_start, day) => !day || isOutdated(day));
      if (!isSameUser()) return;
      const day = (await kept.days(vid, start, start + 1)).get(start);
      if (day && JSON.stringify(day.rides) !== JSON.stringify(rides)) changed.push(start);
    }
    if (changed.length) tellOfDays(vid, changed);
  } catch (error) {
    noteGap(error);
  } finally {
    renewed.delete(vid);
  }
}

/** Has known days asked for again as soon as somebody wants to know of them. */
export function doubt(
  vid: number,
  from: number,
  to: number,
  onDoubt?: (starts: readonly number[]) => void,
): Promise<void> {
  return inTurn(vid, async () => {
    const known = [...(await kept.days(vid, from, to)).values()];
    if (!known.length) return;
    await kept.note(
      vid,
      known.map((day) => ({ ...day, toldAt: 0 })),
    );
    onDoubt?.(known.map(({ start }) => start));
  });
}

/** The same for days that the servers have worked out anew. */
export const outdate = (vid: number, from: number, to: number): Promise<void> =>
  doubt(vid, from, to, (starts) => tellOfDays(vid, starts));

/** Notes the rides of past days that were never told to their end, or have to be told anew, without their tracks. */
export const notePast = (vid: number, starts: readonly DayStart[]): Promise<void> =>
  inTurn(vid, async () => {
    const isSameUser = watchUser();
    const known = await kept.days(vid, starts[0]!, starts.at(-1)! + 1);
    const missing = starts.filter((start) => isMissing(start, known.get(start)));
    const [first, last] = [missing[0], missing.at(-1)];
    if (first === undefined) return;
    const { to } = dayAround(last);
    const track = await withRecorded(vid, first, to, await askTrack(vid, first, to));
    if (!isSameUser()) return;
    const toldAt = now();
    const parts = partsOf(track, missing);
    const entries = missing.map((start, i): DayWithTrack => {
      const rides = ridesOf(parts[i]!);
      return { day: { start, until: dayAround(start).to, toldAt, rides } };
    });
    await keepDays(vid, entries);
  });
