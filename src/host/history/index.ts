import { sendHostEvent } from '../events';
import { ridesOf } from './timeline';
import { forgetSince, trackOf } from './tracks';
import type { HistoryModule, RideHistory, TimelineEntry } from './types';

export { forgetTracks } from './tracks';
export type * from './types';

/** Notes how many rides a vehicle had on a day; the application says where that is kept. */
export type DayNotes = (day: { vid: number; sdt: number; rideCount: number }) => void;
let noteDay: DayNotes = () => {};
export const setDayNotes = (notes: DayNotes): void => {
  noteDay = notes;
};

const now = () => Math.floor(Date.now() / 1000);
const midnight = () => new Date().setHours(0, 0, 0, 0) / 1000;

const rides = async (vid: number, from: number, to = now()) =>
  ridesOf(await trackOf(vid, from, to));

const sum = (entries: readonly TimelineEntry[], field: 'dst' | 'dur') =>
  entries.reduce((total, entry) => total + entry[field], 0);
const max = (entries: readonly TimelineEntry[], field: 'tps' | 'mang') =>
  entries.reduce((greatest, entry) => Math.max(greatest, entry[field]), 0);

async function dayOf(
  vid: number,
  dayStart: number,
  fuelKnown: number,
): Promise<RideHistory | null> {
  const day = await rides(vid, dayStart);
  const [first] = day;
  if (!first) return null;
  return {
    vid,
    sdt: first.fromTs,
    rideStartTs: first.fromTs,
    dst: sum(day, 'dst'),
    dur: sum(day, 'dur'),
    tps: max(day, 'tps'),
    mang: max(day, 'mang'),
    ignOndst: sum(await rides(vid, Math.max(dayStart, fuelKnown)), 'dst'),
  };
}

async function bringUpToDate(vid: number): Promise<void> {
  const sdt = midnight();
  forgetSince(vid, sdt);
  noteDay({ vid, sdt, rideCount: (await rides(vid, sdt)).length });
}

/** The history comes from the tracks that the servers have recorded, and from nowhere else. */
export const history: HistoryModule = {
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
    rides(vehicle, from, to).then(callback);
  },
};
