import { Realm, type Row } from '../../store';
import { dualAuthCountries, HARNESS_TYPE, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { getCountryFromCountries, getNumAndIsd } from '../../store/constants/callingCodes';
import { checkTarvoDevice } from '../../store/trackers';

/** What still stands between a signed-in user and the main screens; above 0 something does. */
export const SETUP_STAGE = {
  READY: -1,
  SETTINGS_MISSING: 1,
  VEHICLE_UNFINISHED: 2,
  VEHICLE_NOT_CHOSEN: 3,
} as const;
export type SetupStage = (typeof SETUP_STAGE)[keyof typeof SETUP_STAGE];

/** A tracker that is wired to the ignition can tell of a fall, so somebody must be there to hear it. */
export function needsEmergencyContacts(vehicleId: number): boolean {
  const vehicle = Realm.objectForPrimaryKey('Bikes', vehicleId);
  if (!vehicle?.did || !checkTarvoDevice(vehicleId)) return false;
  const harness = Realm.objects('Device').filtered('vid == $0', vehicleId).at(0)?.wiredConf;
  if (!harness || harness === HARNESS_TYPE.OBD) return false;
  return Realm.objects('EmergencyContact').filtered('vid == $0', vehicleId).length === 0;
}

/** Numbers are verified only in some countries; one without a known calling code counts as Indian. */
export function needsMobileVerification({ mbv, cmob }: Pick<Row<'User'>, 'mbv' | 'cmob'>): boolean {
  if (mbv) return false;
  const country = getCountryFromCountries('isd', getNumAndIsd(cmob)?.isd ?? '+91');
  return country !== undefined && dualAuthCountries.includes(country.ctrc);
}

/** How far the signed-in user has come; whoever chooses between set-up and main screens asks here. */
export function setupStage(): SetupStage {
  const user = Realm.objects('User').at(0);
  if (!user || !Realm.objectForPrimaryKey('UserSettings', user.idx)) {
    return SETUP_STAGE.SETTINGS_MISSING;
  }
  const { selVeh } = user;
  if (!selVeh || selVeh < 0) return SETUP_STAGE.VEHICLE_NOT_CHOSEN;
  const isUnfinished =
    !Realm.objectForPrimaryKey('Bikes', selVeh) ||
    needsMobileVerification(user) ||
    needsEmergencyContacts(selVeh) ||
    Boolean(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SHOW_ONBOARDING_FLAG));
  return isUnfinished ? SETUP_STAGE.VEHICLE_UNFINISHED : SETUP_STAGE.READY;
}
