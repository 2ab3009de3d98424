import { notedDays } from '../rideStore/notedDays';
import { dayAround, now } from './calendar';
import { dailyRides } from './dailyRides';
import { forgetAll } from './fetchDays';
import { endJob, startJob } from './job';
import { totalOf } from './timeline';
import { ridesBetween, trackOf } from './tracks';
import type { HistoryModule, RideHistory } from './types';

export { type KeptVehicle, keptHistory, restoreHistory } from './backup';
export type * from './types';

/** After a logout nothing is known any more, nor asked for. */
export async function forgetTracks(): Promise<void> {
  endJob();
  await forgetAll();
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
  async getRidewiseStatsDevice(vehicle, from, to) {
    const { rides } = await ridesBetween(vehicle, from, to);
    return rides.map(({ fromTs, toTs, dst, dur, avs, tps }) => {
      return { fromTs: fromTs * 1000, toTs: toTs * 1000, dst, dur, avs, tps, rideScore: 0 };
    });
  },
  async checkDailyRidesExists(vehicle, from, to, callback) {
    const { rides } = await ridesBetween(vehicle, from, to);
    callback(rides.length > 0);
  },
  async getLocEventByTs(vehicle, time, callback) {
    const { points } = await trackOf(vehicle, dayAround(time).from, time + 1);
    const { lat, lng, ts } = points.at(-1) ?? {};
    callback(ts === undefined ? null : JSON.stringify({ lat, lng, ts }));
  },
  editFuelDataInRides: (vehicle, prices) => void notedDays.price(vehicle, prices),
};
