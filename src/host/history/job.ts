import { listen } from '../../base/bus';
import { sendHostEvent } from '../events';
import { listDays } from '../rideStore/listDays';
import { dayAround, now } from './calendar';
import { fill, outdate, watchUser } from './fetchDays';
import { type Day, kept } from './kept';
import { bringNotifications } from './notifications';
import { latestRides, ridesBetween } from './tracks';

/** Milliseconds after which a day that could not be had is asked for again. */
const PATIENCE = 60_000;

/** Tracks fill the disk, and the servers tell them again; so many seconds of them are kept. */
const TRACKS_KEPT = 60 * 86_400;

/** So many seconds back the servers may have worked out days anew. */
const LISTED = 90 * 86_400;

/** The vehicles of the latest job; an earlier one is over. */
let wanted: readonly number[] = [];
/** Those of all jobs: one may be for a single vehicle. */
const tracked = new Set<number>();
let stopListening: (() => void) | undefined;

/** Whether the day of each vehicle is known up to a time. */
async function isKnown(vehicles: readonly number[], time: number): Promise<boolean> {
  const { from } = dayAround(time);
  const days = await Promise.all(vehicles.map((vid) => ridesBetween(vid, from, time)));
  return days.every(({ until = 0 }) => until >= time);
}

/** Brings the latest days of a vehicle, and tells the application how far that is. */
async function update(vid: number): Promise<void> {
  const isSameUser = watchUser();
  sendHostEvent('vts', { vid, denominator: 1 });
  await Promise.all([latestRides(vid), bringNotifications(vid, isSameUser)]);
  if (!isSameUser()) return;
  await listDays(vid, dayAround(now() - LISTED).from, now());
  sendHostEvent('vts', { vid, numerator: 0 });
}

/** Brings the days between those that are known: the application was not used then. */
async function fillGaps(vid: number): Promise<void> {
  const isSameUser = watchUser();
  const since = dayAround(now() - LISTED).from;
  const today = dayAround().from;
  const [first = today] = (await kept.days(vid, since, today)).keys();
  // Days that have to be told anew wait until somebody looks at them.
  const isGap = (start: number, day?: Day) =>
    isSameUser() && (!day || day.until < dayAround(start).to);
  await fill(vid, first, today, isGap);
  if (isSameUser()) await listDays(vid, since, today);
}

/** Brings the history up to date, and once more when what is missing now can be had. */
export async function startJob(vehicles: readonly number[]): Promise<void> {
  wanted = vehicles;
  for (const vid of vehicles) tracked.add(vid);
  // The servers name the days that they have worked out anew on the connection that the phone shares.
  stopListening ??= listen({
    UPDATE_DAILY_RIDE_SERVER({ vid, from, to }) {
      for (const one of vid ? [vid] : tracked) outdate(one, from || 0, to || now());
    },
  });
  // The same event may have led here; then its days count as outdated before anybody looks at them.
  await null;
  const start = now();
  const isSameUser = watchUser();
  await Promise.all(vehicles.map(update));
  // The next user has a job of their own.
  if (!isSameUser()) return;
  kept.dropTracks(start - TRACKS_KEPT).catch((error) => console.warn('Old tracks stay', error));
  sendHostEvent('tljc');
  // Nobody waits for these.
  await Promise.all(vehicles.map(fillGaps));
  let isMissing = false;
  while (wanted === vehicles && !(await isKnown(vehicles, start))) {
    isMissing = true;
    await new Promise((resolve) => setTimeout(resolve, PATIENCE));
  }
  if (isMissing && wanted === vehicles) startJob(vehicles);
}

/** Whether a tracker tells what this vehicle does. */
export const isTracked = (vid: number): boolean => tracked.has(vid);

export function endJob(): void {
  wanted = [];
  tracked.clear();
  stopListening?.();
  stopListening = undefined;
}
