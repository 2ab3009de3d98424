import { getLabel, Realm, type Values } from '../store';

export type OwnVehicle = Values<'Bikes'>;
/** A vehicle that somebody shares live with the user. */
export type SharedVehicle = Values<'TlLocationShare'>;
/** Whatever can be chosen on the live map. */
export type MapVehicle = OwnVehicle | SharedVehicle;

/** One of the user's vehicles as it is stored now. */
export const ownVehicle = (vid: number): OwnVehicle | undefined =>
  Realm.objectForPrimaryKey('Bikes', vid)?.toJSON();

export const isOwn = (vehicle: MapVehicle): vehicle is OwnVehicle => 'idx' in vehicle;
export const idOf = (vehicle: MapVehicle): number => (isOwn(vehicle) ? vehicle.idx : vehicle.vid);
export const typeOf = (vehicle: MapVehicle): number | null =>
  isOwn(vehicle) ? vehicle.typ : vehicle.vtyp;
export const registrationOf = (vehicle: MapVehicle): string =>
  (isOwn(vehicle) ? vehicle.reg : vehicle.sBikeReg) ?? '';

/** What the vehicle is called: its model, and for somebody else's whose it is. */
export function nameOf(vehicle: MapVehicle): string {
  if (isOwn(vehicle)) return vehicle.mo || getLabel('TARVO_WISP');
  const { fn, shareUh, sBikeMo } = vehicle;
  return `${fn || shareUh || ''}'s ${sBikeMo ?? ''}`.trim();
}
