import { sendHostEvent } from '../events';
import { dailyRides } from './dailyRides';
import { dayAround, latestRides, now, ridesBetween, totalOf } from './days';
import { ridesOf } from './timeline';
import { catchUp, knownUntil, trackOf } from './tracks';
import type { HistoryModule, RideHistory } from './types';

export { forgetPictures } from './dailyRides';
export { forgetTracks } from './tracks';
export type * from './types';

/** Notes how many rides a vehicle had on a day; the application says where that is kept. */
export type DayNotes = (day: { vid: number; sdt: number; rideCount: number }) => void;
let noteDay: DayNotes = () => {};
export const setDayNotes = (notes: DayNotes): void => {
  noteDay = notes;
};

/** Nothing at all when nobody knows anything of the day. */
async function dayOf(
  vid: number,
  dayStart: number,
  fuelKnown: number,
): Promise<RideHistory | null | undefined> {
  const until = now();
  const points = await trackOf(vid, dayStart, until);
  const known = await knownUntil(vid, dayStart);
  if (!known) return undefined;
  const day = ridesOf(points);
  const [first] = day;
  if (!first) return null;
  const sinceFuel = ridesOf(points.filter(({ ts }) => ts >= fuelKnown));
  return {
    vid,
    sdt: first.fromTs,
    rideStartTs: first.fromTs,
    ...totalOf(day),
    ignOndst: totalOf(sinceFuel).dst,
    isBehind: known < until,
  };
}

async function bringUpToDate(vid: number): Promise<void> {
  await catchUp(vid);
  const counts = new Map<number, number>();
  for (const { fromTs } of await latestRides(vid)) {
    const sdt = dayAround(fromTs).from;
    counts.set(sdt, (counts.get(sdt) ?? 0) + 1);
  }
  for (const [sdt, rideCount] of counts) noteDay({ vid, sdt, rideCount });
}

/** The history comes from the tracks that the servers have recorded, and from nowhere else. */
export const history: HistoryModule = {
  ...dailyRides,
  startTimelineJob(_connection, vehicles) {
    Promise.all(vehicles.map(bringUpToDate)).then(() => sendHostEvent('tljc'));
  },
  fetchRideHistory(vehicles, dayStart, callback) {
    const days: Record<string, RideHistory | null> = {};
    const notes = vehicles.map(async ({ vid, remFuelTs }) => {
      const day = await dayOf(vid, dayStart, remFuelTs);
      if (day !== undefined) days[vid] = day;
    });
    Promise.all(notes).then(() => callback(days));
  },
  async fetchTimelineData(vehicle, from, to, callback) {
    const rides = await ridesBetween(vehicle, from, to);
    callback(to <= from || (await knownUntil(vehicle, from)) ? rides : null);
  },
};
