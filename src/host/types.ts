/** The modules that the phone offers the scripts, under the names it registers them with. */
import type { HistoryModule } from './history/types';
import type { LocationState } from './position/locationStates';
import type { RVModule } from './rideList/types';
import type { RideKey, RidesModule } from './rideStore/types';

export type ColorScheme = 'light' | 'dark';

export interface HostPlatform {
  readonly os: 'android' | 'ios';
  /** The API level of Android, the system version of iOS. */
  readonly version: number;
  readonly isAndroid: boolean;
  /** Null when the system reports none. */
  colorScheme(): ColorScheme | null;
  onColorScheme(listener: (scheme: ColorScheme | null) => void): () => void;
}

export interface DeviceInfo {
  systemManufacturer: string;
  model: string;
  systemName: string;
  systemVersion: string;
  /** Random, and kept for the life of the installation. */
  uniqueId: string;
  brand: string;
  buildNumber: string;
  /** The maker's id of the model. */
  deviceId: string;
  appFlavour: string;
}

export interface Address {
  premises?: string;
  knownName?: string;
  sublocality?: string;
  locality?: string;
  city?: string;
  state?: string;
  country?: string;
  postalCode?: string;
  /** The whole address in one line, or in two. */
  address?: string;
  line1?: string;
  line2?: string;
}

export interface Coordinates {
  lat: number;
  lng: number;
}

/** A position of the phone: its possible error in metres, its speed in metres a second. */
export interface Fix extends Coordinates {
  hepe: number;
  spd: number;
}

export type FallPreference =
  'USD' | 'H_INS' | 'B_INS' | 'EMC' | 'VEH' | 'AUTH_COOKIE' | 'CCU' | 'AO_REPORT_FALL_URL';
export type ParkingPreference = 'SP_UPDATE' | 'SP_DELETE' | 'FOUR_WHEELER_IMG' | 'TWO_WHEELER_IMG';

/** Keeps the rides of this phone in an account of the user, and brings them back. */
export interface BackupModule {
  /** The Google accounts on the phone, by name. */
  getGoogleAccounts(callback: (accounts: string[]) => void): void;
  /** An error says that the account may not be used. */
  loginAndAuthorise(account: string, callback: (error: unknown, result?: unknown) => void): void;
  /** The last account of a backup, or an empty text, and whether it is still signed in. */
  getLastSignedInAccount(callback: (account: string, isSignedIn: boolean) => void): void;
  checkUploadInProgress(callback: (isRunning: boolean) => void): void;
  /** Forgets a backup that was not finished. */
  resetLastBackUp(): void;
  /** Both report their progress by events of the bus. */
  startBackup(vehicles: number[]): void;
  startRestore(): void;
}

/** The phone's own part of the business logic. */
export interface NativeBLModule extends BackupModule, HistoryModule, RidesModule {
  readonly deviceInfo: DeviceInfo;

  /** The cookies that requests to this address carry, by name; null when they could not be read. */
  getCookie(address: string, callback: (cookies: Record<string, string> | null) => void): void;
  clearAllCookies(): void;

  initFallPrefs(key: FallPreference, value: unknown): void;
  initSPPrefs(key: ParkingPreference, value: string): void;

  getLMStatus(callback: (state: LocationState) => void): void;
  /** iOS: asks for the permission. */
  askLocationPermission(callback: (state: LocationState) => void): void;
  /** Android: asks to switch location on. */
  enableLocation(callback: (state: LocationState) => void): void;
  /** Answers "granted" when drawing over other applications is allowed. */
  checkAndRequestOverlayPermission(callback: (answer: string) => void): void;
  /** The record is empty when nothing is known about the place. */
  getAddressForLatLng(place: Coordinates, callback: (address: Address) => void): void;
  /** Finds a place by its name or address; there may be none. */
  getAddressDetailsFromString(text: string, callback: (place?: Coordinates) => void): void;

  /** Gives the digest of a text with a key, or null for an algorithm that the phone doesn't have. */
  hmac(
    text: string,
    key: string,
    algorithm: string,
    callback: (digest: string | null) => void,
  ): void;
  /** Keeps the screen on, and lets it go off again. */
  addScreenOnFlag(): void;
  clearScreenOnFlag(): void;

  /** Takes back a notification that the phone shows. */
  cancelNotifWithId(id: number): void;
  /** The same for all those about a vehicle, and for those about messages of dealers. */
  cancelNotif(vehicle: number): void;
  cancelDealerChatNotifs(): void;

  /** iOS: asks for a review. True when that is left to the store's page. */
  askForReview(callback: (isForStore: boolean) => void): void;
  /** Android: shows the store's review sheet, and calls back once it has gone. */
  openInAppReview(callback: () => void): void;

  checkForAppUpdate(immediate: boolean): void;
  finishDownloadedUpdate(): void;
  ignoreBatteryOptimisation(): void;
  /** Starts to read the next one-time code from the text messages; it arrives as an event. */
  initializeSMSRetriever(): void;
  resetFCMInstanceId(): void;
  openInChrome(address: string, callback: (opened: boolean) => void): void;
  /** The phone's page about this application. */
  navigateToAppSettings(): void;
  /** The phone's page about the notifications of one kind. */
  openNotificationChannelSettings(channel: string): void;

  /** Three times -1 opens the count: the callback is asked for each vehicle and day. */
  setRideCount(
    vehicle: number,
    dayStart: number,
    count: number,
    callback: (vehicle: number, dayStart: number) => void,
  ): void;
}

type Message<Actions> = {
  [Action in keyof Actions]: { action: Action } & Actions[Action];
}[keyof Actions];
type Nothing = Record<never, never>;

/** What the application tells the phone about its position, in either way. */
export interface LocationActions {
  /** `data` is the time between two positions in ms. */
  startLocUpdates: { data?: number | { locReqInterval: number } };
  stopLocUpdates: Nothing;
  /** Shows the phone's position to whoever has the link of a share, as that of a vehicle. */
  startLocShare: { data: { vid: number } };
  stopLocShare: Nothing;
}

/** What the application tells the phone, with the data of each action. */
export interface HostActions extends LocationActions {
  ready: Nothing;
  clearSplash: Nothing;
  getFCMToken: Nothing;
  /** The text for the user is `displayMsg`; the reason comes under one of the two other names. */
  reload: { exception?: string; data?: string; displayMsg?: string };
  chkNet: { data: string };
  notifAckUrl: { data: string };
  jsup: { d: string; v: string };
  openPerm: Nothing;
  STOP_RECORDING_RIDE: Nothing;
  /** Answered by an event: how far a recorded ride has come. */
  getRideHist: { data: RideKey & { vid: number } };
  COOKIE_FLUSH: Nothing;
}

/** What the application tells the phone's background services. */
export interface ServiceActions extends LocationActions {
  saveAppEPHost: { retryDuration: number; host: string };
  connectNotif: { retryDuration: number; notificationHost: string };
  /** Starts to watch for falls of whoever rides this vehicle, and stops it. */
  startFd: { data: { vid: number } };
  stopFd: Nothing;
  /** The rides in the application's tables have changed. */
  refreshNativeRide: Nothing;
  /** Takes back the notice that recording ends with the application. */
  cancelAppKillNotif: Nothing;
  logoutCleanData: Nothing;
  /** The user has no health insurance any more. */
  HEALTHINS: { ins: null };
  /** How hard a jolt has to be to count as a fall. */
  saveFallSensitivity: { data: { fds: number } };
  /** Each is answered by an event: whether falls are watched for, and whether they can be. */
  getFdStatus: Nothing;
  checkSensors: Nothing;
}

/** What the application tells the service that makes videos of rides; events tell how it fares. */
interface VideoActions {
  getstate: Nothing;
  getCaptureData: Nothing;
  start: { data: Readonly<Record<string, unknown>> };
  stop: Nothing;
}

type HostAction = Message<HostActions>;
type ServiceAction = Message<ServiceActions>;
type VideoAction = Message<VideoActions>;

export interface EBModule {
  sendMessageToNative(message: HostAction): void;
  sendMessage(message: ServiceAction): void;
  sendMessageToMC(message: VideoAction): void;
}

export interface StackFrame {
  src: string;
  line: number;
  col: number;
  fn: string;
  file: string;
}

type Details = Record<string, unknown>;

/** Analytics and crash reports; no operation has a result. */
export interface FirebaseModule {
  log(line: string): void;
  recordException(report: {
    message: string;
    isUnhandledRejection: boolean;
    frames: StackFrame[];
  }): void;
  logEvent(name: string, parameters?: Details): void;
  setCurrentScreen(name: string, parameters: Details): void;
  logLogin(method: string, success: boolean, details: Details): void;
  logSignup(details: Details): void;
  logCheckout(checkout: Details, item: Details): void;
  setUserId(id: string | null): void;
  setUserProperty(name: string, value: string | null): void;
  setUserProperties(properties: { name: string; value: string | null }[]): void;
  setDefaultParameters(parameters: Details): void;
}

interface EventBusModule {
  /** Forgets what the phone itself keeps about these vehicles, then calls back once. */
  cleanAppData(vehicles: number[], done: () => void): void;
}

export interface HostModules {
  NativeBL: NativeBLModule;
  EB: EBModule;
  Firebase: FirebaseModule;
  RV: RVModule;
  EventBus: EventBusModule;
}

export type Permission =
  | 'android.permission.ACCESS_FINE_LOCATION'
  | 'android.permission.ACCESS_COARSE_LOCATION'
  | 'android.permission.ACCESS_BACKGROUND_LOCATION'
  | 'android.permission.CAMERA'
  | 'android.permission.READ_CONTACTS'
  | 'android.permission.RECORD_AUDIO'
  | 'android.permission.WRITE_EXTERNAL_STORAGE'
  | 'android.permission.BLUETOOTH_SCAN'
  | 'android.permission.BLUETOOTH_CONNECT'
  | 'android.permission.POST_NOTIFICATIONS';
export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

/** Android's permissions: looking at one, and asking the user for one or several. */
export interface PermissionsModule {
  check(permission: Permission): Promise<boolean>;
  request(permission: Permission, rationale?: Rationale): Promise<PermissionAnswer>;
  requestMultiple(permissions: Permission[]): Promise<Record<Permission, PermissionAnswer>>;
}
export interface Rationale {
  title: string;
  message: string;
  buttonPositive: string;
  buttonNegative?: string;
  buttonNeutral?: string;
}
