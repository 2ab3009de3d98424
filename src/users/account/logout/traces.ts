import { CL } from '../../../base/services';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { tableNames } from '../tables';

const { NEVER_ASK_APP_REVIEW, DEV_REVIEW_SUBMITTED, DEV_REVIEW_APPROVED, DEV_REVIEW_DETAILS } =
  REALM_KEY_VALUE_KEYS;

/** The entries of the key-value table that belong to the user, and not to the phone. */
const KEYS: ReadonlySet<string> = new Set([
  // Signing in
  'otp',
  'loginOtpCounter',
  'EmlVerifReminder',

  // In step with the server
  'msync',
  'FETCHED_SDATA_FOR_OFWV',
  'FETCHED_SDATA_FOR_WARRANTIES',
  'gotDev',
  'nimboInstallationMigrated',

  // Vehicles and trackers
  'LastSeen',
  'BT_RelayCount',
  'DEVICE_MOB',
  'BATTERY_MODE',
  'AddVehicle_Skipped',
  'PERFORM_MIGRATION',
  'fuelOpened',
  'HideFullTankInfo',

  // Rides
  'liveRides',
  'firstPingRide',
  'selectedRideType',
  'negRideCounter',
  'gotOldestRid_runningTime',
  'showAppKillInfo',

  // Emergencies
  'CCnums',
  'emergencyInProgress',
  'VESSA_FALL_PREF',
  'FALL_SENSITIVITY',

  // Backups
  'lastBackUpTs',
  'lastBackUpTsSlot',
  'restoreDoneKey',
  'restorePromptTs',

  // Notices, offers and what the user has said about us
  'unreadNotifs',
  'bdayWished',
  'cachedBanners',
  'DEMO_FEATURE_VIDEOS',
  'DEMO_FEATURE_COMPARISON',
  'DEMO_REVIEWS',
  'bikePoolSurveyDone',
  'lastRatingAskedTs',
  'nextRatingReminder',
  'lastscheduledcallbackts',
  NEVER_ASK_APP_REVIEW,
  DEV_REVIEW_SUBMITTED,
  DEV_REVIEW_APPROVED,
  DEV_REVIEW_DETAILS,
]);

const PREFIXES = /^(NIMBO_SIM_RECHARGED|WARRANTY_OFFER_|RIDE_SCORE_|OLDEST_DRIVING_EVENT_)/i;
/** Entries for one vehicle or tracker bear its id. */
const HAS_ID = /_\d+(_|$)/;

const isOfUser = (key: string) => KEYS.has(key) || PREFIXES.test(key) || HAS_ID.test(key);

/** Removes everything that the store knows of the user, at one go. */
export function removeTraces(): void {
  Realm.write(() => {
    for (const table of tableNames()) if (table !== 'KeyValue') Realm.delete(Realm.objects(table));
    Realm.delete([...Realm.objects('KeyValue')].filter(({ key }) => isOfUser(key)));
  });
  Realm.purge().catch((error) => CL.logException('Traces of the user are left in the file', error));
}
