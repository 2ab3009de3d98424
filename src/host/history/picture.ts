import type { MarkerPicture } from '../map/types';
import type { SpeedWindows } from '../rideStore/types';
import { unavailable } from '../unavailable';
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

/** The address of a map picture with a track, or nothing where none can be drawn. */
export async function drawRide(
  _track: readonly TrackPoint[],
  _look: RideLook,
): Promise<string | undefined> {
  unavailable('draw rides');
  return undefined;
}

/** To be called when there are no more rides to draw. */
export function closeMap(): void {}
