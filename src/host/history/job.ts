import { listen } from '../../base/bus';
import { sendHostEvent } from '../events';
import { dayAround, now } from './calendar';
import { outdate } from './fetchDays';
import { kept } from './kept';
import { latestRides, ridesBetween } from './tracks';

/** Milliseconds after which a day that could not be had is asked for again. */
const PATIENCE = 60_000;

/** Tracks fill the disk, and the servers tell them again; so many seconds of them are kept. */
const TRACKS_KEPT = 60 * 86_400;

/** The vehicles of the latest job; an earlier one is over. */
let wanted: readonly number[] = [];
let stopListening = () => {};

/** Whether the day of each vehicle is known up to a time. */
async function isKnown(vehicles: readonly number[], time: number): Promise<boolean> {
  const { from } = dayAround(time);
  const days = await Promise.all(vehicles.map((vid) => ridesBetween(vid, from, time)));
  return days.every(({ until = 0 }) => until >= time);
}

/** Brings the history up to date, and once more when what is missing now can be had. */
export async function startJob(vehicles: readonly number[]): Promise<void> {
  wanted = vehicles;
  stopListening();
  // The servers name the days that they have worked out anew on the connection that the phone shares.
  stopListening = listen({
    UPDATE_DAILY_RIDE_SERVER({ vid, from, to }) {
      for (const one of vid ? [vid] : vehicles) outdate(one, from || 0, to || now());
    },
  });
  const start = now();
  await Promise.all(vehicles.map(latestRides));
  kept.dropTracks(start - TRACKS_KEPT).catch((error) => console.warn('Old tracks stay', error));
  sendHostEvent('tljc');
  let isMissing = false;
  while (wanted === vehicles && !(await isKnown(vehicles, start))) {
    isMissing = true;
    await new Promise((resolve) => setTimeout(resolve, PATIENCE));
  }
  if (isMissing && wanted === vehicles) startJob(vehicles);
}

export function endJob(): void {
  wanted = [];
  stopListening();
}
