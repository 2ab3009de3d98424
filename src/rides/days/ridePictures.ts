import { NativeBL } from '../../host';
import { getMarkerConfig } from '../../store/constants';
import { getCurrentMapStyle } from '../../ui/theme/appearance';

/** Whoever has pictures drawn at the moment. */
const users = new Set<string>();

/**
 * The phone's renderer of ride pictures. Nobody else readies it or lets it go: several jobs and screens
 * use it at the same time, and it goes with the last of them.
 */
export const ridePictures = {
  /** Has the phone draw as the maps look now; to be called again when that has changed. */
  hold(user: string, fullScreen?: boolean): void {
    users.add(user);
    const { snapshotBegin: a, snapshotEnd: b } = getMarkerConfig();
    NativeBL.initRideSnap(getCurrentMapStyle(), { a, b, ...(fullScreen && { fullScreen }) });
  },

  release(user: string): void {
    if (users.delete(user) && !users.size) NativeBL.deinitRideSnap();
  },

  /** Signing out ends whatever the phone draws. */
  forget: (): void => users.clear(),
};
