/** What a tracker can do, and how it is installed: one table each, and who asks them. */
import { Realm } from '..';
import { FUEL_TYPES, HW_TYPE, TARVO_PRODUCT_TYPES } from '../constants';
import { type Tracker, trackerOf, UNKNOWN } from './models';
import type { Fitting } from './ways';

export { HW_TYPE_NAMES, modelOf, trackerOf } from './models';
export {
  DUE,
  type FirstPage,
  type Fitting,
  hasFourWires,
  hasPlug,
  isUnfinished,
  type StepPage,
  stepDueAt,
  stepsOf,
  wayOf,
} from './ways';

type Id = number | null | undefined;

const vehicleWith = (id: Id) => Realm.objectForPrimaryKey('Bikes', id);

/** The tracker in a stored vehicle. One that has none counts as wired. */
export function trackerIn(vehicleId: Id): Tracker {
  const vehicle = vehicleWith(vehicleId);
  return vehicle ? trackerOf(vehicle) : UNKNOWN;
}

const isModel = (vehicleId: Id, hwtyp: number) => trackerIn(vehicleId) === trackerOf({ hwtyp });

export const checkTarvoDevice = (vehicleId: Id) => isModel(vehicleId, HW_TYPE.TARVO_WIRED);
export const checkTarvoWisp = (vehicleId: Id) => isModel(vehicleId, HW_TYPE.TARVO_WIRELESS);
export const checkTarvoNimbo = (vehicleId: Id) => isModel(vehicleId, HW_TYPE.TARVO_NIMBO);

/** A vehicle with its tracker, as far as it matters to an installation. */
export function fittingOf(vehicle: Omit<Fitting, 'wiredConf'> & { did?: Id }): Fitting {
  const { did, hwtyp, typ, ftyp } = vehicle;
  return { hwtyp, typ, ftyp, wiredConf: Realm.objectForPrimaryKey('Device', did)?.wiredConf };
}

export const checkElectricVehicle = (vehicleId: Id) =>
  vehicleWith(vehicleId)?.ftyp === FUEL_TYPES.ELECTRIC;
export const checkCNGVehicle = (vehicleId: Id) => vehicleWith(vehicleId)?.ftyp === FUEL_TYPES.CNG;

export const checkZelmor = (productType: Id) =>
  productType === TARVO_PRODUCT_TYPES.TARVO_ZELMOR ||
  productType === TARVO_PRODUCT_TYPES.TARVO_ZELMOR_VELMAR;
export const checkBraskMax = (productType: Id) =>
  productType === TARVO_PRODUCT_TYPES.TARVO_BRINDOR_VELMAR;

/** The name of a product type, made from its constant: `BRINDOR VELMAR`. */
export function getProdTypeString(productType: Id): string | undefined {
  const entry = Object.entries(TARVO_PRODUCT_TYPES).find(([, value]) => value === productType);
  return entry?.[0].replace('TARVO_', '').replace('_', ' ');
}

/** Writes a Bluetooth address with colons. */
export const getbtAddrFromMac = (mac: string | null | undefined): string | undefined =>
  mac?.match(/..?/g)?.join(':');
