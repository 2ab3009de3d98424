import type { VehiclePing } from '../../base/bus';
import type { LabelKey } from '../../store';
import { vehConventions } from '../../store/constants';
import { trackerIn } from '../../store/trackers';
import { getMarkerAsset } from '../../vehicles';
import { idOf, isOwn, type MapVehicle, typeOf } from '../mapVehicle';

/** In a few words how the vehicle is doing, as its marker shows it. */
export function stateOf(vehicle: MapVehicle, latest: VehiclePing | undefined): LabelKey {
  if (!isOwn(vehicle)) return 'VEH_SHARED';
  const vid = idOf(vehicle);
  const type = typeOf(vehicle);
  const look = getMarkerAsset(false, type, { ...latest, vid });
  const isRunning = look.includes('Running');
  if (type === vehConventions.other && trackerIn(vid).followsAnything) {
    return isRunning ? 'DEVICE_IN_MOTION' : 'DEVICE_IDLE';
  }
  if (isRunning) return 'VEH_RUNNING';
  if (look.includes('Motion')) return 'VEH_IN_MOTION';
  return look.includes('Off') ? 'VEH_UNPLUGGED' : 'VEH_PARKED';
}
