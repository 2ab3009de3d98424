import type { KeptVehicle } from '../history';
import { dayHere } from '../history/kept';
import type { KeptRide } from '../rideStore/keptRides';

/** What a backup has of a vehicle. Older ones have nothing of rides that the phone has recorded. */
export type Kept = KeptVehicle & { rides?: readonly KeptRide[] };

const namesIn = (backup: readonly Kept[]) =>
  backup.flatMap(({ vid, days, rides = [] }) => [
    ...days.map(({ day }) => `day ${vid} ${dayHere(day).start}`),
    ...rides.map(({ ride }) => `ride ${vid} ${ride.rid}`),
  ]);

/** Whether a backup has all days and rides of another one. */
export function hasAll(backup: readonly Kept[], wanted: readonly Kept[]): boolean {
  const names = new Set(namesIn(backup));
  return namesIn(wanted).every((name) => names.has(name));
}

/**
 * Adds what the phone has now to an earlier backup, which may have the only copy of its rides: none goes
 * but those that were deleted on this phone. Of a day that is in both, the one counts that is known
 * longer; the servers tell its track again.
 */
export function merge(
  before: readonly Kept[],
  now: readonly Kept[],
  isDeleted: (ride: number) => boolean,
): Kept[] {
  const vehicles = new Map<
    number,
    { days: Map<number, Kept['days'][0]>; rides: Map<number, KeptRide> }
  >();
  for (const { vid, days, rides = [] } of [...before, ...now]) {
    const known = vehicles.get(vid) ?? { days: new Map(), rides: new Map() };
    vehicles.set(vid, known);
    for (const { day: kept, track } of days) {
      const day = dayHere(kept);
      const other = known.days.get(day.start)?.day;
      if (day.until >= (other?.until ?? 0)) known.days.set(day.start, { day, track });
    }
    for (const one of rides) if (!isDeleted(one.ride.rid)) known.rides.set(one.ride.rid, one);
  }
  return [...vehicles]
    .map(([vid, { days, rides }]) => ({
      vid,
      days: [...days.values()].sort((a, b) => a.day.start - b.day.start),
      rides: [...rides.values()],
    }))
    .filter(({ days, rides }) => days.length || rides.length);
}
