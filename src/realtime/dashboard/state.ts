import type { VehiclePing } from '../../base/bus';
import type { LabelKey } from '../../store';
import { vehConventions } from '../../store/constants';
import { trackerIn } from '../../store/trackers';
import { getMarkerAsset } from '../../vehicles';
import type { Doing } from '../data/doing';
import { idOf, isOwn, type MapVehicle, typeOf } from '../mapVehicle';

interface Seen {
  /** The name of the picture that shows the vehicle. */
  look: string;
  doing: Doing;
  ignition?: boolean | null;
  /** The tracker follows something that is no vehicle. */
  isThing?: boolean;
}

/** In a few words how the vehicle is doing; nothing while nobody can know. */
export function stateOf({ look, doing, ignition, isThing }: Seen): LabelKey | undefined {
  if (look.includes('Shared')) return 'VEH_SHARED';
  if (doing === 'lost') return undefined;
  const isRunning = look.includes('Running');
  if (isThing) return isRunning ? 'DEVICE_IN_MOTION' : 'DEVICE_IDLE';
  if (isRunning) return 'VEH_RUNNING';
  if (look.includes('Motion')) return 'VEH_IN_MOTION';
  if (look.includes('Off')) return 'VEH_UNPLUGGED';
  if (doing === 'resting') return 'VEH_PARKED';
  // It waits at a light, or somebody carries it off.
  return ignition ? 'VEH_RUNNING' : 'VEH_IN_MOTION';
}

export function seenOf(vehicle: MapVehicle, latest: VehiclePing | undefined, doing: Doing): Seen {
  const vid = idOf(vehicle);
  const type = typeOf(vehicle);
  return {
    look: getMarkerAsset(!isOwn(vehicle), type, { ...latest, vid }),
    doing,
    ignition: latest?.ignition,
    isThing: type === vehConventions.other && trackerIn(vid).followsAnything,
  };
}
