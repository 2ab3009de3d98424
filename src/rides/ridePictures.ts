import { NativeBL } from '../host';
import { getMarkerConfig } from '../store/constants';
import { getCurrentMapStyle } from '../ui/theme/appearance';

/** Has the phone draw its pictures of rides as the maps look now. */
export function prepareRidePictures(): void {
  const { snapshotBegin: a, snapshotEnd: b } = getMarkerConfig();
  NativeBL.initRideSnap(getCurrentMapStyle(), { a, b });
}
