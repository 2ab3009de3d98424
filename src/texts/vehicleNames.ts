import { Realm } from '../store';
import {
  FUEL_TYPES,
  kindOf,
  publicTransportOptions,
  TARVO_PRODUCT_FS,
  TARVO_PRODUCT_TYPES_LABELS,
  vehConventions,
} from '../store/constants';
import { pictureAddress } from '../store/constants/pictures';
import { getLabel } from '../store/labels';
import { checkTarvoDevice, hasPlug, trackerOf } from '../store/trackers';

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
  return make + model + registration || getLabel('VEHICLE');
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

/** What a vehicle runs on. A cycle and a mere object run on nothing. */
export function fuelName({ typ, ftyp }: { typ: number; ftyp: number | null }): string | undefined {
  if (!kindOf(typ).fuels) return undefined;
  if (ftyp === FUEL_TYPES.CNG) return 'CNG';
  if (ftyp === FUEL_TYPES.DIESEL) return getLabel('DIESEL');
  return getLabel(ftyp === FUEL_TYPES.ELECTRIC ? 'ELECTRIC' : 'PETROL');
}

/** The product id of the SIM tracker's 4G variant. */
const PID_4G = -3;

/** What the tracker of a vehicle is called, wherever it is named; an empty text without one. */
export function trackerName({ idx, did }: { idx: number; did?: number | null }): string {
  const vehicle = did ? Realm.objectForPrimaryKey('Bikes', idx) : undefined;
  if (!vehicle) return '';
  const { wiredConf, pid } = Realm.objects('Device').filtered('vid == $0', idx).at(0) ?? {};
  const isMax = checkTarvoDevice(idx) && vehicle.fs === TARVO_PRODUCT_FS.BRASK_MAX;
  const product = (isMax && TARVO_PRODUCT_TYPES_LABELS[vehicle.fs!]) || trackerOf(vehicle).name;
  const model = hasPlug(wiredConf) ? 'OBD' : product;
  return pid === PID_4G ? `${model} 4G` : model;
}

export const getPublicTransportIcon = (kind: number | null | undefined): string =>
  publicTransportOptions.find(({ idx }) => idx === kind)?.icon ?? '';

/** The address of the picture that stands for a vehicle of this type on a map. */
export const getVehicleImg = (type: number | null | undefined): string =>
  pictureAddress(kindOf(type).onMap ?? 'staticMarker');
