import { WS_S } from '../../base/services';
import { sharedWithUser } from '../../rides';
import { ownVehicle, type SharedVehicle } from '../mapVehicle';

/**
 * The vehicles on the map that others share live, by id: all that the user has not hidden, and the one
 * whose link was opened.
 */
export const sharedVehicles = (linked?: string): Map<number, SharedVehicle> =>
  new Map(
    sharedWithUser()
      .filter(({ tkn, vid, shouldPlot }) => (shouldPlot || tkn === linked) && !ownVehicle(vid))
      .map((share) => [share.vid, share]),
  );

/** Has the server tell where a shared vehicle is, at once and from then on. */
export const follow = ({ tkn }: SharedVehicle) =>
  WS_S.sendJson('timelineSharingSubscribe', { tkn });
