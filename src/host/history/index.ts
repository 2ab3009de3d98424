import { now } from './calendar';
import { dailyRides } from './dailyRides';
import { forgetAll } from './fetchDays';
import { endJob, startJob } from './job';
import { totalOf } from './timeline';
import { ridesBetween } from './tracks';
import type { HistoryModule, RideHistory } from './types';

export { type KeptVehicle, keptHistory, restoreHistory } from './backup';
export { forgetPictures } from './dailyRides';
export type * from './types';

/** After a logout nothing is known any more, nor asked for. */
export function forgetTracks(): Promise<void> {
  endJob();
  return forgetAll();
}

/** Nothing at all when nobody knows whether the vehicle has moved. */
async function dayOf(
  vid: number,
  dayStart: number,
  fuelKnown: number,
): Promise<RideHistory | null | undefined> {
  const time = now();
  const { rides, until } = await ridesBetween(vid, dayStart, time);
  if (until === undefined) return undefined;
  const [first] = rides;
  if (!first) return null;
  const sinceFuel = await ridesBetween(vid, Math.max(dayStart, fuelKnown), time);
  return {
    vid,
    sdt: first.fromTs,
    rideStartTs: first.fromTs,
    ...totalOf(rides),
    ignOndst: totalOf(sinceFuel.rides).dst,
    isBehind: until < time,
  };
}

/** The history comes from the tracks that the servers have recorded, and from nowhere else. */
export const history: HistoryModule = {
  ...dailyRides,
  startTimelineJob: (_connection, vehicles) => void startJob(vehicles),
  fetchRideHistory(vehicles, dayStart, callback) {
    const days: Record<string, RideHistory | null> = {};
    const notes = vehicles.map(async ({ vid, remFuelTs }) => {
      const day = await dayOf(vid, dayStart, remFuelTs);
      if (day !== undefined) days[vid] = day;
    });
    Promise.all(notes).then(() => callback(days));
  },
  async fetchTimelineData(vehicle, from, to, callback) {
    const { rides, until } = await ridesBetween(vehicle, from, to);
    callback(until === undefined ? null : rides);
  },
};
