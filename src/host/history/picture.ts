import { observable } from '../../base/observable';
import type { MarkerPicture } from '../map/types';
import type { SpeedWindows } from '../rideStore/types';
import { within } from '../within';
import type { TrackPoint } from './timeline';

/** How a ride is drawn, with a marker at each end. */
export interface RideLook {
  /** Rules in the Google Maps styling format, as JSON text. */
  mapStyle: string;
  /** Of the track. */
  color: string;
  /** Other colours for it, each from so many km/h on. */
  windows?: SpeedWindows;
  /** For a card that is sent to others, and not for a row of a list. */
  isLarge?: boolean;
  begin?: MarkerPicture;
  end?: MarkerPicture;
}

/** What is being drawn, and who waits for it. */
interface Job {
  no: number;
  track: readonly TrackPoint[];
  look: RideLook;
  done: (address: Promise<string>) => void;
}
export const easel = observable<Job | undefined>(undefined);

let latest = 0;

/** No page may be there that could draw, as while the phone works in the background; in ms. */
const PATIENCE = 6000;

/** The address of a picture with a track, without a map; nothing where none can be drawn. */
export async function drawRide(
  track: readonly TrackPoint[],
  look: RideLook,
): Promise<string | undefined> {
  latest += 1;
  const drawn = new Promise<string>((done) => easel.set({ no: latest, track, look, done }));
  const address = await within(PATIENCE, drawn);
  easel.set(undefined);
  return address;
}

/** To be called when there are no more rides to draw. */
export function closeMap(): void {}
