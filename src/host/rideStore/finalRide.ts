import { ridesOf, type TrackPoint, totalOf } from '../history/timeline';
import type { Recording } from './recordings';
import type { RecordedRide } from './types';

const ONLINE = 0;

/** A ride without two points has no way. */
const LEAST_POINTS = 2;

/** What a track amounts to that is one ride, however long its pauses are. */
export const figuresOf = (track: readonly TrackPoint[]) => {
  const total = totalOf(ridesOf(track, Number.POSITIVE_INFINITY));
  return { ...total, avs: total.dur && (total.dst / total.dur) * 3.6, ec: track.length };
};

/** A recorded ride as the application keeps it. */
export function finalRide(
  { rid: idx, vid, typ, tag }: Recording,
  track: readonly TrackPoint[],
): RecordedRide {
  const [first, last] = [track[0], track.at(-1)];
  return {
    idx,
    vid,
    typ,
    tag,
    sdt: first?.ts ?? 0,
    edt: last?.ts ?? 0,
    ...figuresOf(track),
    flt: first?.lat,
    fln: first?.lng,
    tlt: last?.lat,
    tln: last?.lng,
    rdy: track.length >= LEAST_POINTS,
  };
}

/** A ride whose track can't be read just now; when it began and ended is known all the same. */
export function untrackedRide(ride: Recording): RecordedRide {
  const { typ, sdt = 0, edt = 0 } = ride;
  const ec = edt > sdt ? LEAST_POINTS : 0;
  // Of a ride that is not ready the servers are asked for the figures; one that stays here has no others.
  return { ...finalRide(ride, []), sdt, edt, dur: edt - sdt, ec, rdy: !!ec && typ !== ONLINE };
}
