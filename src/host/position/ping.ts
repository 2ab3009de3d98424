import type { VehiclePing } from '../../base/bus';
import { hasPosition } from '../../base/geo';
import { type Shape, vehiclePing } from '../../base/shapes';

/** A vehicle's message. A place where no vehicle can be is as good as none. */
export const ping: Shape<VehiclePing> = (value): value is VehiclePing => {
  if (!vehiclePing(value)) return false;
  if (!hasPosition(value)) Object.assign(value, { lat: null, lng: null });
  return true;
};
