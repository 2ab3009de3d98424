import { sendHostEvent } from '../events';
import { dailyRides } from './dailyRides';
import { dayAround, latestRides, ridesBetween, totalOf } from './days';
import { catchUp } from './tracks';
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

async function dayOf(
  vid: number,
  dayStart: number,
  fuelKnown: number,
): Promise<RideHistory | null> {
  const day = await ridesBetween(vid, dayStart);
  const [first] = day;
  if (!first) return null;
  const sinceFuel = await ridesBetween(vid, Math.max(dayStart, fuelKnown));
  return {
    vid,
    sdt: first.fromTs,
    rideStartTs: first.fromTs,
    ...totalOf(day),
    ignOndst: totalOf(sinceFuel).dst,
  };
}

async function bringUpToDate(vid: number): Promise<void> {
  await catchUp(vid, dayAround().from);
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
    const days = vehicles.map(async ({ vid, remFuelTs }) => [
      vid,
      await dayOf(vid, dayStart, remFuelTs),
    ]);
    Promise.all(days).then((entries) => callback(Object.fromEntries(entries)));
  },
  fetchTimelineData(vehicle, from, to, callback) {
    ridesBetween(vehicle, from, to).then(callback);
  },
};
