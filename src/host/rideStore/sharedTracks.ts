import { sendHostEvent } from '../events';
import { askSharedTrack } from '../history/server';
import type { TrackPoint } from '../history/timeline';
import { phoneData } from '../phoneData';
import type { RidesModule } from './types';

/** What others share of their vehicles, as long as the application runs. */
const shared = new Map<number, { from: number; to: number; track: readonly TrackPoint[] }[]>();

export const forgetShared = (): void => shared.clear();

/** The track of somebody else's vehicle between two times, if it was shared. */
export const sharedBetween = (vid: number, from: number, to: number) =>
  shared
    .get(vid)
    ?.findLast((span) => span.from < to && span.to > from)
    ?.track.filter(({ ts }) => ts >= from && ts < to);

/** The days of the user's own vehicles are there anyway. */
const isOwn = (vid: number) => !!phoneData.get('owner')?.()?.vehicles.includes(vid);

export const getSharingLocationData: RidesModule['getSharingLocationData'] = async (
  _connection,
  vid,
  from,
  to,
  token,
  callback,
) => {
  if (isOwn(vid)) return callback(true);
  try {
    const track = await askSharedTrack(token);
    const span = { from: from ?? track[0]?.ts ?? 0, to: to ?? (track.at(-1)?.ts ?? 0) + 1, track };
    const others = shared.get(vid)?.filter((one) => one.from !== span.from) ?? [];
    shared.set(vid, [...others, span]);
    callback(true);
  } catch (error) {
    console.warn('A shared track does not come', error);
    callback(false);
    // Whoever has been told to wait hears the end of it.
    sendHostEvent('slp');
  }
};
