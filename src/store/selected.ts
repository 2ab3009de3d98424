import { Realm, type Row } from '.';
import { PRODUCTS, REALM_KEY_VALUE_KEYS, vehConventions } from './constants';

/**
 * Who is signed in, and the vehicle that is selected, with what belongs to it. Every room asks here,
 * screens by `useCurrentUser` and `useSelectedVehicle`. All are live rows.
 */
export const currentUser = () => Realm.objects('User').at(0);

export const currentSettings = () => Realm.objectForPrimaryKey('UserSettings', currentUser()?.idx);

/** The user's vehicles. Rides by public transport belong to an entry that is none. */
export const ownVehicles = () =>
  Realm.objects('Bikes').filtered('typ != $0', vehConventions.publicTransport);

/** The vehicles to choose from: those with a tracker first; public transport only with one. */
export const vehiclesToChoose = (): Row<'Bikes'>[] => [
  ...Realm.objects('Bikes').filtered('did != null'),
  ...ownVehicles().filtered('did == null'),
];

export const selectedVehicle = () => Realm.objectForPrimaryKey('Bikes', currentUser()?.selVeh);

/** The vehicle to which somebody goes back who can't get on with the selected one. */
export function vehicleBefore() {
  const id = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.VEHICLE_BEFORE);
  return id === currentUser()?.selVeh ? undefined : Realm.objectForPrimaryKey('Bikes', id);
}

/** Without a tracker the phone itself records the rides, and the application shows less. */
export const isAppOnly = (vehicle = selectedVehicle()): boolean =>
  vehicle?.prod === PRODUCTS.TarvoAO;

export const dataPlanOf = (deviceId: number | null | undefined) =>
  deviceId ? Realm.objects('DevSubscriptions').filtered('did == $0', deviceId).at(0) : undefined;

export const warrantyOf = (deviceId: number | null | undefined) =>
  deviceId ? Realm.objects('DevWarranties').filtered('did == $0', deviceId).at(0) : undefined;
