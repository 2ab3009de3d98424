import type { ServerRecord, SyncRecord } from '../base/bus';
import type { SeenLock } from '../device/relay/rules';
import type { OwnSteps } from '../documents/insurance/rules';
import type { MarkerColor } from '../markers/types';
import type { OpenPayment } from '../payments/api';
import type { PhoneShare } from '../rides/sharing/phoneShare';
import type { Greeting } from '../texts/greeting';
import type { ReachUsContact } from '../users/account/help/api';
import type { ProductCatalogue } from '../users/account/offers/api';
import type { FeatureVideos } from '../users/account/offers/catalogue';
import type { MapStyle } from './constants/mapStyles';
import type { HOME_VIDEOS, THEME_OPTIONS } from './constants/settingsKeys';

declare const kept: unique symbol;
/** A key of the key-value store, with the type of what is kept under it. */
export type StoreKey<Value> = string & { readonly [kept]: Value };

const one = <Value>(key: string) => key as StoreKey<Value>;

/** A key for each vehicle, tracker ...: what tells them apart stands in place of each `$`. */
function each<Value, Ids extends readonly (string | number | undefined)[] = [id: number]>(
  pattern: string,
) {
  const pieces = pattern.split('$');
  const keyOf = (...ids: Ids) =>
    pieces.map((piece, i) => piece + (ids[i] ?? '')).join('') as StoreKey<Value>;
  return Object.assign(keyOf, { prefix: pieces[0]! });
}

type OneOf<Table> = Table[keyof Table];

/** What stays on the phone, whoever uses it next. */
const ofPhone = {
  // The application
  /** The ids of the languages: of the application, and of calls. */
  ALANG: one<number>('alang'),
  CLANG: one<number>('cLang'),
  SELECTED_THEME: one<OneOf<typeof THEME_OPTIONS>>('SELECTED_THEME'),
  /** The newest version that the server knows of. */
  LATEST_APP_VER: one<number>('LATEST_APP_VER'),
  /** The version whose introduction is done with. */
  FEATURE_VERSION: one<number>('FEATURE_VERSION'),
  /** The announcement of a new version that was shown last. */
  CURRENT_FEATURE_FLAG: one<number>('CURRENT_FEATURE_FLAG'),
  CURRENT_FEATURE_FLAG_SP: one<number>('CURRENT_FEATURE_FLAG_SP'),
  /** By parameter and method, whether staff want to see it. */
  DEBUG_PARAMETER_VALUES:
    one<Partial<Record<string, Partial<Record<string, boolean>>>>>('DEBUG_PARAMETER_VALUES'),
  /** Is there once the host has the user's record. */
  BG_OPTS: one<unknown>('bgOpts'),

  // First steps
  /** True from sign-up until the user has passed the dealer step. */
  SHOW_MAP_DEALER_FLAG: one<boolean>('showMapDealer'),
  /** True from sign-up until the onboarding carousel ends. */
  SHOW_ONBOARDING_FLAG: one<boolean>('showOnboarding'),
  SHOW_CHOOSE_PATH_FLAG: one<boolean>('showChoosePath'),
  SHOWN_FEATURE_HIGHLIGHTS: one<boolean>('showFeatureHighlights'),
  /** Absent counts as English. */
  SELECTED_AUDIO_LANG: one<string>('SELECTED_AUDIO_LANG'),

  // Maps and figures
  /** Absent while the map follows the theme. */
  MAP_STYLE_KEY: one<MapStyle>('mapStyleKey'),
  MAP_SHOW_TRAFFIC: one<boolean>('mapShowTraffic'),
  /** Absent counts as true. */
  MAP_SHOW_DETAILED: one<boolean>('mapShowDetailed'),
  HEAT_MAP: one<boolean>('HEAT_MAP'),
  /** The live map shows where the phone is. */
  SHOW_USER_LOC_ON_MAP: one<boolean>('SHOW_USER_LOC_ON_MAP'),
  DASHBOARD_ACTIVE_STAT: one<string>('dashboardActiveStat'),
  /** A ride has been played once. */
  PLAYED_ONCE: one<boolean>('pbPlayedOnce'),

  // Home
  /** Absent counts as enabled. */
  SHOW_HOME_VIDEO: one<OneOf<typeof HOME_VIDEOS>>('SHOW_HOME_VIDEO'),
  /** As the server sent them. */
  GREETINGS: one<unknown>('GREETINGS'),
  LAST_GREETING: one<Greeting>('LAST_GREETING'),
  /** True once the user has opened one of `EXPLORE_FEATURES`. */
  FEATURE_VISITED: each<boolean, [feature: string]>('$'),

  // From the server
  /** It has sent a list of vehicles. */
  FS_FETCH_KEY: one<unknown>('FS_FETCH_KEY'),
  /** The links that the server names itself; among them the next two, where pictures are. */
  STATIC_LINK: each<unknown, [name: string]>('$'),
  VEHICLE_PREFIX: one<string>('VEHICLE_PREFIX'),
  BILLS_PREFIX: one<string>('BILLS_PREFIX'),
  STATIC_WARRANTY_PLANS: one<unknown>('STATIC_WARRANTY_PLANS'),
  REACH_US_CONTACTS: one<ReachUsContact[]>('reachUsContacts'),
  /** By the id of a city, as JSON text, what its dealers offer. */
  DEALER_CITIES: one<ServerRecord>('dealerCities'),

  // What was shown, and when, in epoch ms
  /** True for a popup that comes once, the time for one that comes daily. */
  POPUP_SHOWN: each<true | number, [name: string, frequency: number | undefined]>('$-$'),
  SHOW_TOOLTIP: one<{ date: number }>('SHOW_TOOLTIP'),
  TIME_IN_APP_FOR_WEEK: one<{
    weekStartTs: number;
    msSpent: number;
    appOpenTs: number;
    reviewShown: boolean;
  }>('timeInAppForWeek'),

  /** Payments of everybody who has paid here, each until its end is known; they hold no names. */
  OPEN_PAYMENTS: one<readonly OpenPayment[]>('openPayments'),

  // Backups and rides of older versions
  /** When the user was last asked whether to restore, in epoch ms. */
  RESTORE_PROMPT_TS: one<number>('restorePromptTs'),
  MIGRATION_DONE: one<boolean>('migrationDone'),
  REALM_MIGRATION_DONE: one<boolean>('realmMigrationDone'),
};

/** What goes when its user logs out. */
const ofUser = {
  // Signing in
  OTP: one<{ ph: string }>('otp'),
  /** The wait for another code; `timer` seconds were left at the time `ts`, in seconds, too. */
  LOGIN_OTP_COUNTER: one<{ timer: string; ts: number; to: string } | 0>('loginOtpCounter'),
  /** The application's language, as long as the server is not known to have heard of it. */
  UNTOLD_LANGUAGE: one<number>('untoldLanguage'),
  /** When the reminder was last answered, in epoch seconds, and how. */
  EML_VERIF_REMINDER: one<{ ts?: number; checkLinkSent?: boolean }>('EmlVerifReminder'),

  // In step with the server
  MSYNC: one<SyncRecord>('msync'),
  FETCHED_SDATA_FOR_OFWV: one<boolean>('FETCHED_SDATA_FOR_OFWV'),
  FETCHED_SDATA_FOR_WARRANTIES: one<boolean>('FETCHED_SDATA_FOR_WARRANTIES'),
  WEB_TOKEN: one<ServerRecord>('webtkn'),

  /** The vehicle that was selected before the user has chosen another one. */
  VEHICLE_BEFORE: one<number>('vehicleBefore'),

  // Vehicles, by id
  /** The step at which to resume the installation; 0 when there is none. */
  CURRENT_INST_STEP: each<number>('CURRENT_INST_STEP_$'),
  /** The step at which it has begun, as long as the server is not known to have heard of it; else 0. */
  UNTOLD_INST_STEP: each<number>('UNTOLD_INST_STEP_$'),
  /** The IMEI of the tracker that was to be connected last; nobody may have answered. */
  CONNECTING_IMEI: one<number>('connectingImei'),
  IN_APP_SUPPORTED: each<unknown>('IN_APP_SUPPORTED_$'),
  SHOWN_GUIDE_SCRN: each<boolean>('SHOWN_GUIDE_SCRN_$'),
  IAI_GUIDELINES_VID_WATCHED: each<boolean>('IAI_GUIDELINES_VID_WATCHED_$'),
  VOICE_MONITOR_WATCHED: each<boolean>('VOICE_MONITOR_WATCHED_$'),
  /** The chosen marker. */
  SEL_VEH_ICON: each<number>('SEL_VEH_ICON_$'),
  SEL_VEH_COLOR: each<MarkerColor>('SEL_VEH_COLOR_$'),
  /** The address of the photo. */
  CACHED_VEH: each<string>('CACHED_VEH_$'),
  /** The plan of the SIM card was activated or recharged here. */
  NIMBO_SIM_RECHARGED: each<boolean>('NIMBO_SIM_RECHARGED_$'),
  RIDE_SCORE: each<
    { score: number; counts: Readonly<Record<string, number>>; dst: number; ts: number },
    [vid: number, day: number]
  >('RIDE_SCORE_$_$'),
  /** From when on its driving events are here, in epoch ms. */
  OLDEST_DRIVING_EVENT: each<number>('OLDEST_DRIVING_EVENT_$'),
  /** Until when they are here; later ones are still to be fetched. */
  NEWEST_DRIVING_EVENT: each<number>('NEWEST_DRIVING_EVENT_$'),
  /** Vehicles whose recorded data the phone has to mend. */
  PERFORM_MIGRATION: one<{ vid: number }[]>('PERFORM_MIGRATION'),
  NIMBO_INSTALLATION_MIGRATED: one<boolean>('nimboInstallationMigrated'),

  // Trackers
  /** By tracker, the engine lock as seen by Bluetooth, and what was ordered of it without an answer. */
  BT_RELAY_COUNT: one<SeenLock[]>('BT_RelayCount'),
  /** By vehicle, the number of the SIM card in its tracker, which listening calls. */
  DEVICE_MOB: each<string>('DEVICE_MOB_$'),
  BATTERY_MODE: each<number>('BATTERY_MODE_$'),
  WARRANTY_OFFER: each<{ offer?: { endTs?: number } }>('WARRANTY_OFFER_$'),
  /** In epoch ms. */
  WARRANTY_OFFER_SHOWN: each<number>('WARRANTY_OFFER_$_lastShown'),

  // Rides of the phone
  SELECTED_RIDE_TYPE: one<number>('selectedRideType'),
  /** The last id given to a ride that the server does not know yet. */
  NEG_RIDE_COUNTER: one<number>('negRideCounter'),
  GOT_OLDEST_RID: one<boolean>('gotOldestRid_runningTime'),
  /** Absent counts as true. */
  SHOW_APP_KILL_INFO: one<boolean>('showAppKillInfo'),
  /** The live share of this phone, whose position it tells; false once that is over. */
  PHONE_SHARE: one<PhoneShare | false>('phoneShare'),
  /** Live shares of this phone that its user has ended, as long as the server is not known to have heard of it. */
  UNTOLD_SHARE_ENDS: one<readonly PhoneShare[]>('untoldShareEnds'),

  // Emergencies
  EMERGENCY_IN_PROGRESS: one<unknown>('emergencyInProgress'),
  /** The user is about to call for help. */
  EMERGENCY_COUNT: one<unknown>('emergencyCount'),
  /** The user has not read yet that nobody was called. */
  EMERGENCY_UNREAD: one<unknown>('emergencyUnread'),
  FALL_PREF: one<boolean>('VESSA_FALL_PREF'),
  /** One of `FALL_SENSITIVITY_VAL`; absent counts as low. */
  FALL_SENSITIVITY: one<number>('FALL_SENSITIVITY'),

  // Backups
  LAST_BACK_UP_TS: one<number>('lastBackUpTs'),
  RESTORE_DONE_KEY: one<boolean>('restoreDoneKey'),

  // Notices and offers
  /** By vehicle, the notifications that have not been seen. */
  UNREAD_NOTIFS: one<Record<string, ServerRecord[]>>('unreadNotifs'),
  /** The `wts` of the newest notification up to which all are here. */
  NOTIFS_KNOWN_UNTIL: each<number>('NOTIFS_KNOWN_UNTIL_$'),
  BDAY_WISHED: one<boolean>('bdayWished'),
  CACHED_BANNERS: one<unknown>('cachedBanners'),
  DEMO_FEATURE_VIDEOS: one<FeatureVideos>('DEMO_FEATURE_VIDEOS'),
  DEMO_FEATURE_COMPARISON: one<ProductCatalogue>('DEMO_FEATURE_COMPARISON'),
  DEMO_REVIEWS: one<ServerRecord[]>('DEMO_REVIEWS'),
  /** When the user last asked for a call, in epoch ms. */
  LAST_SCHEDULED_CALLBACK: one<number>('lastscheduledcallbackts'),

  /** By vehicle, the orders that were there before the user last began to pay for a tracker, or seen since. */
  ORDERS_BEFORE: each<readonly string[], [vid: number | undefined]>('ordersBefore_$'),

  /** What was done here about the insurance against accidents. */
  INSURANCE_STEPS: one<OwnSteps>('insuranceSteps'),

  // What the user says about us
  LAST_RATING_ASKED_TS: one<number>('lastRatingAskedTs'),
  /** The time in ms from which on the user may be asked for a review. */
  NEXT_REVIEW_REMINDER: one<number>('nextRatingReminder'),
  NEVER_ASK_APP_REVIEW: one<boolean>('neverAskReview'),
  /** The user's review of the tracker as JSON text, or false. */
  DEV_REVIEW_SUBMITTED: one<string | false>('deviceReviewSubmitted'),
  DEV_REVIEW_APPROVED: one<boolean>('deviceReviewApproved'),
  /** JSON text. */
  DEV_REVIEW_DETAILS: one<string>('deviceReviewDetails'),
  /** The user was sent to the shop where trackers are reviewed, and has not sent a screenshot yet. */
  DEV_REVIEW_SHOP_VISITED: one<boolean>('deviceReviewShopVisited'),
};

/** Every key of the key-value store. One that is not here cannot be read or written. */
export const REALM_KEY_VALUE_KEYS = { ...ofPhone, ...ofUser };

/** What nobody reads any more, though files of older versions hold it. */
const OF_FORMER_USERS = [
  'AddVehicle_Skipped',
  'BATTERY_MODE',
  'begunPayment',
  'bikePoolSurveyDone',
  'CCnums',
  'DEVICE_MOB',
  'firstPingRide',
  'fuelOpened',
  'gotDev',
  'HideFullTankInfo',
  'lastBackUpTsSlot',
  'LastSeen',
  'liveRides',
  'NIMBO_SIM_RECHARGED',
];
/** Older versions had more keys for one vehicle or tracker. */
const HAS_ID = /_\d+(_|$)/;

const usersKeys = new Set<string>(OF_FORMER_USERS);
const usersPrefixes: string[] = [];
for (const key of Object.values(ofUser)) {
  if (typeof key === 'string') usersKeys.add(key);
  else usersPrefixes.push(key.prefix.toLowerCase());
}

/** Whether a key that was found in the store belongs to the user, and not to the phone. */
export const goesWithUser = (key: string): boolean =>
  usersKeys.has(key) ||
  HAS_ID.test(key) ||
  usersPrefixes.some((prefix) => key.toLowerCase().startsWith(prefix));
