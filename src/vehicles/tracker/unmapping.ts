import { EVENT_TYPES, type ServerRecord } from '../../base/bus';
import { EE } from '../../base/services';
import { isRecord } from '../../base/shapes';
import { Realm, type Row } from '../../store';
import { PRODUCTS, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { currentUser } from '../../store/selected';

/** The live share of a vehicle; a vehicle with a tracker shares its position, others their ride. */
export function liveShare(vehicle: Pick<Row<'Bikes'>, 'prod'> | undefined, vid: number) {
  const table = vehicle?.prod === PRODUCTS.TarvoHW ? 'TlLocationShare' : 'RideShare';
  return Realm.objects(table).filtered('live == true && vid == $0', vid);
}

/**
 * Forgets what a later tracker of the vehicle must not inherit; only inside a transaction. The next one
 * may have told where it is already, from a time in epoch seconds on.
 */
function forgetTraces(vid: number, did: number, next = Number.POSITIVE_INFINITY): void {
  for (const table of ['LastSeen', 'LastPing'] as const) {
    const last = Realm.objectForPrimaryKey(table, vid);
    if (last && last.ts < next) Realm.delete(last);
  }
  for (const table of ['DevSubscriptions', 'DevWarranties'] as const) {
    Realm.delete(Realm.objects(table).filtered('did == $0', did));
  }
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.DEVICE_MOB(vid), '');
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.NIMBO_SIM_RECHARGED(vid), false);
}

/**
 * Forgets the trackers that were taken off while the phone was offline: the server's list of vehicles
 * has none or others in their place. The contacts and shares that are left come in lists of their own.
 */
export function forgetMissing(records: readonly ServerRecord[]): void {
  const changed = records.flatMap(({ idx, did, dev }) => {
    const vehicle = Realm.objectForPrimaryKey('Bikes', Number(idx));
    const isOther = vehicle?.did && did !== undefined && vehicle.did !== Number(did);
    const next = (!!did && isRecord(dev) && Number(dev.dm) / 1000) || undefined;
    return isOther ? [{ vehicle, did: vehicle.did!, next }] : [];
  });
  if (!changed.length) return;
  Realm.write(() => {
    for (const { vehicle, did, next } of changed) {
      forgetTraces(vehicle.idx, did, next);
      vehicle.did = null;
    }
  });
  EE.emitEvent(EVENT_TYPES.UN_MAP_FROM_APP);
}

/** Forgets a tracker that has been taken off its vehicle, with all that needs one. */
export function forgetDevice(device: Row<'Device'>, keepsSelection = false): void {
  const { idx: did, vid } = device;
  const vehicle = Realm.objectForPrimaryKey('Bikes', vid);
  const user = currentUser();
  Realm.write(() => {
    forgetTraces(vid, did);
    Realm.delete(Realm.objects('EmergencyContact').filtered('vid == $0', vid));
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
