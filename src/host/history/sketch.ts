import { getCoordinateBounds } from '../../base/geo';
import type { RideLook } from './picture';
import type { TrackPoint } from './timeline';
import { frameOf, linesOf, WIDTH } from './trackLines';

/** Whoever has hardly moved gets no larger map than this, in degrees. */
const LEAST = 0.002;

/** A track without a map: its lines, and a mark for each end. */
export function sketch(track: readonly TrackPoint[], look: RideLook) {
  const { height, padding } = frameOf(look);
  const { minLng, minLat, maxLng, maxLat } = getCoordinateBounds(track);
  const [midLng, midLat] = [(minLng + maxLng) / 2, (minLat + maxLat) / 2];
  // Meridians come closer to each other towards the poles.
  const narrow = Math.cos((midLat * Math.PI) / 180);
  const room = {
    width: WIDTH - padding.left - padding.right,
    height: height - padding.top - padding.bottom,
  };
  const scale = Math.min(
    room.width / Math.max((maxLng - minLng) * narrow, LEAST),
    room.height / Math.max(maxLat - minLat, LEAST),
  );
  const at = ({ lng, lat }: TrackPoint) => ({
    x: Math.round(padding.left + room.width / 2 + (lng - midLng) * narrow * scale),
    y: Math.round(padding.top + room.height / 2 - (lat - midLat) * scale),
  });
  const lines = linesOf(track, look).map(({ color, points }) => ({
    color,
    d: `M${points
      .map(at)
      .map(({ x, y }) => `${x} ${y}`)
      .join('L')}`,
  }));
  const { color } = look;
  const ends = [
    { ...at(track[0]!), color, fill: '#ffffff' },
    { ...at(track.at(-1)!), color, fill: color },
  ];
  return { height, lines, ends };
}
