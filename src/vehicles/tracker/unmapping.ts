import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { Realm, type Row } from '../../store';
import { PRODUCTS, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { currentUser } from '../../store/selected';

/** The live share of a vehicle; a vehicle with a tracker shares its position, others their ride. */
export function liveShare(vehicle: Pick<Row<'Bikes'>, 'prod'> | undefined, vid: number) {
  const table = vehicle?.prod === PRODUCTS.TarvoHW ? 'TlLocationShare' : 'RideShare';
  return Realm.objects(table).filtered('live == true && vid == $0', vid);
}

/** Forgets a tracker that has been taken off its vehicle, with all that needs one. */
export function forgetDevice(device: Row<'Device'>, keepsSelection = false): void {
  const { idx: did, vid } = device;
  const vehicle = Realm.objectForPrimaryKey('Bikes', vid);
  const user = currentUser();
  Realm.write(() => {
    for (const table of ['EmergencyContact', 'LastSeen'] as const) {
      Realm.delete(Realm.objects(table).filtered('vid == $0', vid));
    }
    for (const table of ['DevSubscriptions', 'DevWarranties'] as const) {
      Realm.delete(Realm.objects(table).filtered('did == $0', did));
    }
    Realm.delete(liveShare(vehicle, vid));
    Realm.delete(device);
    if (vehicle) Object.assign(vehicle, { did: null, clbdByCrm: null, rly: null });
    if (user && !keepsSelection) user.selVeh = null;
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(vid), 0);
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.UNTOLD_INST_STEP(vid), 0);
  });
  EE.emitEvent(EVENT_TYPES.UN_MAP_FROM_APP);
  EE.emitEvent(EVENT_TYPES.CHANGE_FETCHED_ONCE_STATE);
}
