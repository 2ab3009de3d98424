import type { ServerRecord } from '../../../base/bus';
import { CL } from '../../../base/services';
import { saveIntoFallPref } from '../../../platform';
import { getLang, Realm, syncRows } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { currentSettings, currentUser } from '../../../store/selected';
import { languageAfter } from './language';
import { changeUser } from './user';

const isEmailVerified = () => currentUser()?.emv === true;

/** Takes over the server's record. Returns whether the e-mail address has just been verified. */
export function storeUser(record: ServerRecord): boolean {
  const wasVerified = isEmailVerified();
  syncRows('User', [record], { context: 'user details' });
  return !wasVerified && isEmailVerified();
}

const ENGLISH = 1;

const integer = (value: unknown): number | undefined => Math.trunc(Number(value)) || undefined;

/** Takes over the server's record; returns the application's language if it names one. */
export function storeSettings(record: ServerRecord): number | undefined {
  const user = currentUser();
  if (!user) return undefined;
  const lang = integer(record.lang);
  const alang = languageAfter(integer(record.alang));
  const known = currentSettings();
  Realm.write(() => {
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.CLANG, lang);
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.ALANG, alang);
    syncRows('UserSettings', [record], {
      context: 'user settings',
      map: (settings) => ({
        ...settings,
        uid: user.idx,
        lang: lang ?? ENGLISH,
        alang: alang ?? known?.alang ?? Number(getLang()),
        atyp: integer(record.atyp) ?? known?.atyp,
        prosdt: integer(record.prosdt) ?? known?.prosdt,
        fsSed: integer(record.fsSed) ?? known?.fsSed,
      }),
    });
  });
  // It may have been switched on this phone or on another one.
  if (typeof record.isSosOff === 'boolean') changeUser({ isSosOff: record.isSosOff });
  CL.setDefaultUserProperties();
  return alang;
}

const HEALTH = 1;
const VEHICLE = 2;

/** Takes over the insurances that the server lists, and tells the phone of them. */
export function storeInsurances(list: readonly ServerRecord[]): void {
  if (!list.length) {
    Realm.write(() => Realm.delete(Realm.objects('Insurance')));
    return;
  }
  syncRows('Insurance', list, {
    context: 'insurances',
    map: (record) => ({ ...record, iprovnm: (record.prov_doc as ServerRecord | undefined)?.nm }),
  });
  const insurances = Realm.objects('Insurance');
  const health = insurances.filtered('ityp == $0', HEALTH).at(0);
  const vehicles = insurances.filtered('ityp == $0', VEHICLE);
  if (health) saveIntoFallPref('H_INS', { hIprov: health.iprovnm, hIno: health.ino });
  if (vehicles.length) {
    saveIntoFallPref(
      'B_INS',
      vehicles.map(({ iprovnm, ino, vid }) => ({ bIprov: iprovnm, bIno: ino, vid })),
    );
  }
}
