import type { TrackPoint } from '../../history/timeline';

const METRES_TO_A_DEGREE = (Math.PI / 180) * 6_371_000;

/** A point of a drive to the north, 100 m in 10 seconds. */
export const pointAt = (ts: number, more: Partial<TrackPoint> = {}): TrackPoint => ({
  ts,
  lat: 26 + (ts * 10) / METRES_TO_A_DEGREE,
  lng: 75,
  spd: 36,
  ang: 0,
  ignition: true,
  ...more,
});

/** It ends with the ignition off. */
export function drive(from: number, to: number): TrackPoint[] {
  const points = [];
  for (let ts = from; ts < to; ts += 10) points.push(pointAt(ts));
  return [...points, pointAt(to, { ignition: false, spd: 0 })];
}
