import { sendHostEvent } from '../events';
import { phoneData } from '../phoneData';
import { dayAround, latestRides, now } from './days';
import { catchUp, trackOf } from './tracks';

/** Milliseconds after which a day that could not be had is asked for again. */
const PATIENCE = 60_000;

/** The vehicles of the latest job; an earlier one is over. */
let wanted: readonly number[] = [];

async function bringUpToDate(vid: number): Promise<void> {
  await catchUp(vid);
  const counts = new Map<number, number>();
  for (const { fromTs } of await latestRides(vid)) {
    const sdt = dayAround(fromTs).from;
    counts.set(sdt, (counts.get(sdt) ?? 0) + 1);
  }
  for (const [sdt, rideCount] of counts) phoneData.get('noteDay')?.({ vid, sdt, rideCount });
}

/** Whether the day of each vehicle is known up to a time. */
async function isKnown(vehicles: readonly number[], time: number): Promise<boolean> {
  const days = await Promise.all(vehicles.map((vid) => trackOf(vid, dayAround(time).from, time)));
  return days.every(({ until = 0 }) => until >= time);
}

/** Brings the history up to date, and once more when what is missing now can be had. */
export async function startJob(vehicles: readonly number[]): Promise<void> {
  wanted = vehicles;
  const start = now();
  await Promise.all(vehicles.map(bringUpToDate));
  sendHostEvent('tljc');
  let isMissing = false;
  while (wanted === vehicles && !(await isKnown(vehicles, start))) {
    isMissing = true;
    await new Promise((resolve) => setTimeout(resolve, PATIENCE));
  }
  if (isMissing && wanted === vehicles) startJob(vehicles);
}

export const endJob = (): void => {
  wanted = [];
};
