import { dailyRides } from './dailyRides';
import { now, totalOf } from './days';
import { endJob, startJob } from './job';
import { ridesOf } from './timeline';
import { forgetAll, trackOf } from './tracks';
import type { HistoryModule, RideHistory } from './types';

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
  const { points, until } = await trackOf(vid, dayStart, time);
  if (until === undefined) return undefined;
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
    const { points, until } = await trackOf(vehicle, from, to);
    callback(until === undefined ? null : ridesOf(points));
  },
};
