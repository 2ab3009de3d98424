import { Realm } from '.';

/** What belongs to the signed-in user's selected vehicle, as live rows. */
export function selectedVehicle() {
  const id = Realm.objects('User').at(0)?.selVeh;
  return id ? Realm.objectForPrimaryKey('Bikes', id) : undefined;
}

export const dataPlanOf = (deviceId: number | null | undefined) =>
  deviceId ? Realm.objects('DevSubscriptions').filtered('did == $0', deviceId).at(0) : undefined;

export const warrantyOf = (deviceId: number | null | undefined) =>
  deviceId ? Realm.objects('DevWarranties').filtered('did == $0', deviceId).at(0) : undefined;
