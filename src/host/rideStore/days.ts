import { dayAround, daysBetween, midnightHere, now } from '../history/calendar';
import { doubt, notePast, watchUser } from '../history/fetchDays';
import { isTracked } from '../history/job';
import { totalOf } from '../history/timeline';
import { latestRides, ridesBetween, trackOf } from '../history/tracks';
import { mapLook, pictureOf } from './drawing';
import { listKnown, note } from './listDays';
import { dayOfRides, type NotedDay, notedDays } from './notedDays';
import type { RidesModule } from './types';

type DaysModule = Pick<
  RidesModule,
  | 'generateDailyRide'
  | 'generateDeviceDailyRide'
  | 'getSdtOfLatestRide'
  | 'getCurrentRideScreenshot'
>;

/** The colour in which a slow vehicle is drawn is that of the theme, which may have changed. */
function lookOf({ color, windows }: NotedDay, themeColor = color) {
  const recolored = windows?.map((one) =>
    one.color === color ? { ...one, color: themeColor } : one,
  );
  return { color: themeColor, windows: recolored };
}

/** The map picture of a day; it is drawn once, and again when the day or the colours change. */
export async function pictureOfDay(
  vid: number,
  day: NotedDay,
  themeColor?: string,
): Promise<string | undefined> {
  const look = lookOf(day, themeColor);
  const { mapStyle } = mapLook.get();
  const description = JSON.stringify([Math.round(day.dst), day.rideCount, look, mapStyle.length]);
  const kept = await notedDays.picture(vid, day.start, description);
  if (kept) return kept;
  const isSameUser = watchUser();
  const { points } = await trackOf(vid, day.start, dayAround(day.start).to);
  const uri = await pictureOf(points, look);
  if (uri && isSameUser()) await notedDays.keepPicture(vid, day.start, description, uri);
  return uri;
}

export const days: DaysModule = {
  async generateDailyRide({ vid }, windows, isHeatMap, rides, start, fuel, color, callback) {
    const look = { color, ...(isHeatMap && { windows }) };
    await note(vid, { start, fuel, ...look, ...dayOfRides(rides) });
    // What the phone knows of the day may be from before its latest ride.
    await doubt(vid, start, start + 1);
    callback();
  },

  async generateDeviceDailyRide(vid, windows, isHeatMap, start, fuel, _pause, color, callback) {
    const { rides, until } = await ridesBetween(vid, start, dayAround(start).to);
    if (until === undefined) return callback('Nobody knows this day');
    const { dst, dur } = totalOf(rides);
    const day = { start, dst, dur, rideCount: rides.length, fuel, color };
    await note(vid, { ...day, ...(isHeatMap && { windows }) });
    callback();
  },

  async getSdtOfLatestRide(vid, callback) {
    const noted = (await notedDays.of(vid)).at(-1);
    if (noted) return callback(noted.start);
    const ride = (await latestRides(vid)).at(-1);
    callback(ride ? dayAround(ride.fromTs).from : null);
  },

  async getCurrentRideScreenshot(vid, time, callback) {
    const { from, to } = dayAround(time);
    const [noted] = await notedDays.of(vid, from, to);
    callback(noted && (await pictureOfDay(vid, noted)));
  },
};

const DAY = 86_400;
/** The list of days goes back so far, and so many days are asked for at once. */
const PAST = 366 * DAY;
const AT_ONCE = 30 * DAY;

/** Fetches the past year of a vehicle, the latest days first; tells whether all of it is here. */
async function fetchPast(vid: number): Promise<boolean> {
  const isSameUser = watchUser();
  try {
    const start = now() - PAST;
    for (let to = dayAround().from; to > start && isSameUser(); ) {
      const { from } = dayAround(to - AT_ONCE);
      await notePast(vid, daysBetween(from, to));
      if (isSameUser()) await listKnown(vid, from, to);
      to = from;
    }
    return true;
  } catch (error) {
    console.warn('The past year is not complete', error);
    return false;
  }
}

/** The vehicles whose past year is here, or on its way, and when its days begin. */
const fetched = new Map<number, { midnight: number; end: Promise<boolean> }>();
export const forgetPast = (): void => fetched.clear();

/** Has the past year of a vehicle with a tracker here; tells whether nothing is missing. */
export async function bringPast(vid: number): Promise<boolean> {
  if (!isTracked(vid)) return true;
  const midnight = midnightHere();
  const known = fetched.get(vid);
  if (known?.midnight === midnight) return known.end;
  const run = { midnight, end: fetchPast(vid) };
  fetched.set(vid, run);
  const isWhole = await run.end;
  // The next one who asks has it tried again.
  if (!isWhole && fetched.get(vid) === run) fetched.delete(vid);
  return isWhole;
}
