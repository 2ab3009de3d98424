import type { RideLook } from './picture';
import type { TrackPoint } from './timeline';

/** In points. */
export const WIDTH = 400;
export const HEIGHT = 200;
const LARGE_HEIGHT = 560;
/** Leaves room for the markers, and for what cards write over the picture's edges. */
const PADDING = { top: 64, right: 40, bottom: 44, left: 40 };

/** On a large picture there are words over the upper and the lower part, which track and markers leave free. */
export const frameOf = ({ isLarge }: Pick<RideLook, 'isLarge'>) =>
  isLarge
    ? {
        height: LARGE_HEIGHT,
        padding: { ...PADDING, top: LARGE_HEIGHT * 0.27, bottom: LARGE_HEIGHT * 0.38 },
      }
    : { height: HEIGHT, padding: PADDING };

interface Line {
  color: string;
  points: TrackPoint[];
}

/** The parts of a track in their colours. Between two rides there is none. */
export function linesOf(
  track: readonly TrackPoint[],
  { color, windows = [] }: Pick<RideLook, 'color' | 'windows'>,
): Line[] {
  const lines: Line[] = [];
  for (const [i, point] of track.entries()) {
    const before = track[i - 1];
    if (!before?.ignition) continue;
    const speed = (before.spd + point.spd) / 2;
    const own = windows.findLast(({ value }) => value <= speed)?.color ?? color;
    const line = lines.at(-1);
    const isNext = line?.color === own && track[i - 2]?.ignition;
    if (isNext) line.points.push(point);
    else lines.push({ color: own, points: [before, point] });
  }
  return lines;
}
