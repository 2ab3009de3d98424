import { geo } from '../../base/geo';
import type { Sighting } from '../data/TrackedVehicle';

/** What the map shows of a vehicle. */
export interface Shown {
  lat: number;
  lng: number;
  bearing: number;
  ts: number;
}

const TURNS_FROM_KMH = 5;
const LONGEST_GLIDE = 10;

/** A vehicle turns as it drives; one that stands keeps the heading with which it arrived. */
export function headingOf(before: Shown, { lat, lng, brg, spd }: Sighting): number {
  if ((spd ?? 0) < TURNS_FROM_KMH && before.bearing) return before.bearing;
  return brg ?? geo.bearing(before.lat, before.lng, lat, lng);
}

/** The marker is as long under way as the vehicle was, in ms. */
export const glideTime = (before: Shown, { ts }: Sighting): number =>
  Math.max(1, Math.min(LONGEST_GLIDE, ts - before.ts)) * 1000;
