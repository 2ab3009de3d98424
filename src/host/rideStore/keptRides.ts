import { sendHostEvent } from '../events';
import type { TrackPoint } from '../history/timeline';
import { phoneData } from '../phoneData';
import { finalRide } from './finalRide';
import { type Recording, recordings } from './recordings';

const OFFLINE = 1;

/** A ride that is nowhere but on this phone. */
export interface KeptRide {
  ride: Recording;
  track: readonly TrackPoint[];
}

/** The rides that have been recorded to stay on this phone, by vehicle. */
export async function keptRides(vehicles: readonly number[]): Promise<Map<number, KeptRide[]>> {
  const kept = new Map<number, KeptRide[]>();
  for (const ride of await recordings.all()) {
    const { typ, hasEnded, vid } = ride;
    if (typ !== OFFLINE || !hasEnded || !vehicles.includes(vid)) continue;
    kept.set(vid, [...(kept.get(vid) ?? []), { ride, track: await recordings.track(ride) }]);
  }
  return kept;
}

/** Notes that a backup has these rides, too. */
export async function noteCopies(rides: readonly KeptRide[]): Promise<void> {
  for (const { ride } of rides) {
    // It may have been deleted or labelled anew meanwhile.
    const current = await recordings.find(ride);
    if (current) await recordings.keep({ ...current, isSent: true });
  }
}

/** Brings back the rides that the phone does not have any more, except those that were deleted. */
export async function restoreRides(vid: number, rides: readonly KeptRide[]): Promise<void> {
  for (const { ride, track } of rides) {
    if (phoneData.get('isDeletedRide')?.(ride.rid)) continue;
    if (!(await recordings.find(ride))) {
      await recordings.add(ride.no, track);
      await recordings.keep({ ...ride, isSent: true });
    }
    phoneData.get('noteRide')?.(finalRide(ride, track));
  }
  sendHostEvent('olrf', { vid });
}
