import { Realm } from '.';
import { FUEL_TYPES, HARNESS_TYPE, HW_TYPE, TARVO_PRODUCT_TYPES } from './constants';

type Id = number | null | undefined;

const vehicleWith = (id: Id) => Realm.objectForPrimaryKey('Bikes', id);

/** A vehicle that names no tracker model has the wired one. */
function hasTracker(id: Id, model: number): boolean {
  const vehicle = vehicleWith(id);
  return vehicle !== undefined && (vehicle.hwtyp || HW_TYPE.TARVO_WIRED) === model;
}

export const checkTarvoDevice = (vehicleId: Id) => hasTracker(vehicleId, HW_TYPE.TARVO_WIRED);
export const checkTarvoWisp = (vehicleId: Id) => hasTracker(vehicleId, HW_TYPE.TARVO_WIRELESS);
export const checkTarvoNimbo = (vehicleId: Id) => hasTracker(vehicleId, HW_TYPE.TARVO_NIMBO);

/** Whether a tracker with this `wiredConf` can lock the engine; higher numbers than 4 can, too. */
export const hasFourWires = (harness: Id): boolean => (harness ?? 0) >= HARNESS_TYPE.FOUR_WIRED;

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
