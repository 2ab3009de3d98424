import type { VehiclePing } from '../../base/bus';
import { type Shape, vehiclePing } from '../../base/shapes';

const isUpTo = (limit: number, degrees: number | null | undefined) =>
  Math.abs(degrees ?? 0) <= limit;

/** A vehicle's message. A place that is nowhere on earth is as good as none, and no map can show it. */
export const ping: Shape<VehiclePing> = (value): value is VehiclePing => {
  if (!vehiclePing(value)) return false;
  const isOnEarth = isUpTo(90, value.lat) && isUpTo(180, value.lng);
  if (!isOnEarth) Object.assign(value, { lat: null, lng: null });
  return true;
};
