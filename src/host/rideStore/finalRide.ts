import { ridesOf, type TrackPoint, totalOf } from '../history/timeline';
import type { Recording } from './recordings';
import type { RecordedRide } from './types';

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
