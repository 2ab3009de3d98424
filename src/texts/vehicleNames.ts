import { publicTransportOptions, vehConventions } from '../store/constants';
import { type PictureName, pictureAddress } from '../store/constants/pictures';
import { getLabel } from '../store/labels';

interface NamedVehicle {
  typ?: number | null;
  vmk?: string | null;
  mo?: string | null;
  reg?: string | null;
}

/** Make, model and registration in one line, as far as they are known and wanted. */
export function getVehicleName(
  vehicle: NamedVehicle | null | undefined,
  { mo = true, vmk = true, reg = true } = {},
): string {
  const make = vmk && vehicle?.vmk ? `${vehicle.vmk} ` : '';
  const model = mo && vehicle?.mo ? `${vehicle.mo} - ` : '';
  const registration = (reg && vehicle?.reg) || '';
  return make + model + registration || 'Vehicle';
}

/** A vehicle's title in two lines. */
export function getBikeNameObj(
  vehicle: NamedVehicle | null | undefined,
  withMake = false,
): { primary: string; secondary: string } | undefined {
  if (!vehicle) return undefined;
  const model = vehicle.mo ?? '';
  const primary = vehicle.reg || model;
  switch (vehicle.typ) {
    case vehConventions.publicTransport:
      return { primary: getLabel('PUBLIC_TRANSPORT'), secondary: '' };
    case vehConventions.no_veh:
      return { primary: getLabel('NO_VEHICLE'), secondary: '' };
    case vehConventions.cycle:
      return { primary: model, secondary: '' };
    case vehConventions.other:
      return { primary, secondary: getLabel('TARVO_WISP') };
    default:
      return { primary, secondary: withMake ? `${vehicle.vmk ?? ''} ${model}` : model };
  }
}

export const getPublicTransportIcon = (kind: number | null | undefined): string =>
  publicTransportOptions.find(({ idx }) => idx === kind)?.icon ?? '';

const MAP_PICTURES: Readonly<Record<number, PictureName>> = {
  [vehConventions.bike]: 'mapBike',
  [vehConventions.car]: 'mapCar',
  [vehConventions.rick]: 'mapRick',
  [vehConventions.truck]: 'mapTruck',
  [vehConventions.cycle]: 'mapCycle',
};

/** The address of the picture that stands for a vehicle of this type on a map. */
export const getVehicleImg = (type: number | null | undefined): string =>
  pictureAddress(MAP_PICTURES[type ?? 0] ?? 'staticMarker');
