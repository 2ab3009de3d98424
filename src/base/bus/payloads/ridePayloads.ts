import type {
  PhoneRide,
  RideReference,
  ServerRecord,
  ShareChange,
  VehiclePing,
  VehicleSpan,
} from './records';

interface MigrationProgress {
  /** Epoch seconds of the day at work. */
  day?: number;
  percent?: number;
}

interface AddressLines {
  line1: string;
  line2: string;
}

/** What the card of a ride shows, by the start of the ride. */
interface SectionPicture {
  sdt: number;
  /** Absent when no map could be drawn. */
  snap?: string;
  /** Where the ride began and ended. */
  pointA?: AddressLines;
  pointB?: AddressLines;
}

/** A token that opens someone's share. */
interface ShareToken {
  tkn: string;
  showPopup?: boolean;
}

/** Rides, timelines, their recording and export, and shares. */
export interface RidePayloads {
  FETCH_NEW_RIDES: [];
  GET_RECENT_RIDE_DATA: [];
  START_RIDE_LOADER: [isLoading: boolean];
  SET_RIDE_NOTIF_LOADER_STATE: [isLoading: boolean];
  RIDE_STATS_COMPUTED: [ride: PhoneRide];
  SHOW_RIDES: [ride: { vid: number }];
  DAILY_RIDE_DONE: [];
  RIDE_NOT_FOUND: [];
  RIDE_PROCESSED: [ride: { stats: unknown }];
  /** Without a vehicle or an end the days of all are meant. */
  UPDATE_DAILY_RIDE_SERVER: [span: { vid?: number; from?: number; to?: number }];
  STAT_DONE: [ride?: (ServerRecord & { ec?: number; shared?: boolean }) | null];
  /** How many days the list of a vehicle has. */
  SERVER_DAILY_RIDE_COUNT: [rides: { vid?: number; count: number }];
  NAVIGATE_DAILY_RIDE: [ride: RideReference];
  DAILY_RIDE_MOUNT_STATE: [screen: { mounted: boolean; sdt?: number | null; share?: boolean }];
  SECTION_SNAPSHOT: [picture: SectionPicture];
  SECTION_SNAPSHOT_UPDATED: [];

  TIMELINE_JOB_STATUS_CHANGED: [isRunning: boolean];
  TIMELINE_JOB_COMPLETED: [];
  FETCH_TIMELINE_SERVER: [job: unknown];
  /** Up to now when `toTs` is -1. */
  EVENT_POOL_DONE: [events: VehicleSpan];
  VEH_TL_STATUS: [progress: { vid: number; denominator?: number; numerator?: number }];
  UPDATED_TL_STATUS: [];
  MIGRATION_DONE: [];
  TL_MIGRATION_PROGRESS_DATA: [progress: MigrationProgress];
  REALM_MIGRATION_PROGRESS: [progress: MigrationProgress];

  START_DONE: [ride: PhoneRide];
  STOP_DONE: [ride: PhoneRide];
  RIDE_SDT: [ride: Omit<PhoneRide, 'vid'>];
  ON_NATIVE_RIDE_START: [ride: PhoneRide];
  ON_NATIVE_RIDE_STOP: [ride: PhoneRide];
  ON_LOCAL_RIDE_REFRESH: [vehicle: { vid: number }];
  STOPPED_LIVE_RIDES: [vehicle: { vid: number }];
  /** The phone refuses a ride: it has no room for one when it `isFull`, or else records another one. */
  INVALID_NR_OP: [refusal: { cstate?: unknown; rstate?: unknown; isFull?: true }];
  REFRESH_UNSYNC_RIDES: [];
  RIDE_MODE_SETTING_CHANGED: [mode: number];
  /** Seconds, metres, recorded points and km/h of the ride that is being recorded. */
  USER_RIDE_HIST: [totals: { vid: number; dur: number; dst: number; ec: number; tps: number }];

  FALL_PREF_CHANGED: [isOn: boolean];
  FD_STATUS: [isRunning: boolean];
  REFRESH_FD_STATUS: [];
  CHECK_SENSOR_RES: [areUsable: boolean];

  MC_PERMISSIONS_STATUS: [areGranted: boolean];
  MC_STATE: [state: string];
  MC_PROGRESS: [percent: number];
  MC_DATA: [ride: RideReference];
  MC_TOGGLED: [isCapturing: boolean, ride: Omit<RideReference, 'rid'>];

  RIDE_SHARE_ON: [share: ServerRecord & { tkn: string; vid: number }];
  RIDE_SHARE_OFF: [share: { vid: number; tkns?: string[] }];
  RIDE_SHARE_ERROR: [failure: { err?: string }];
  TIMELINE_SHARING_STARTED_WS: [share: ServerRecord & { tkn: string; vid: number }];
  TIMELINE_SHARING_STOPPED_WS: [share: { tkn: string; vid: number }];
  TIMELINE_SHARING_START: [change: ShareChange];
  TIMELINE_SHARING_STOP: [change: ShareChange];
  /** Without a change everything about shares may be new. */
  SHARING_STATUS_CHANGED: [change?: Partial<ShareChange>];
  UPDATE_LIVE_SHARES: [isChanged: boolean];
  /** How many people watch, by device or vehicle id. */
  LIVE_VIEW_COUNT: [viewers?: Readonly<Record<string, number>> | null];

  SHARED_URL: [address: string];
  SHARE_TOKEN: [link: ShareToken];
  SHARED_WITH_ME_DATA: [];
  SHARED_WITH_ME_ON_TITLE: [
    options: { title?: string; splitTitle?: { title1: string; title2: string } },
  ];
  SHARED_WITH_ME_ON_RIGHT_BUT: [button?: unknown];
  SHARED_RIDE_AVAILABLE: [];
  SHARED_RIDE_FETCH_DONE: [];
  LIVE_SHARE_DETAILS: [position: VehiclePing];
  LAST_SEEN_SHARED: [position: VehiclePing];
  /** One point at a time; a `ts` of 0 ends the series. */
  LS_CURRENT_RIDE_DETAILS: [point: Pick<VehiclePing, 'ts'> & Partial<VehiclePing>];
  TL_SHARING_LOC_PROCESSED: [];
  /** `rid` names the shared rides; it is [0] for a live position. */
  SHARE_STOPPED: [share: { vid: number; rid?: readonly number[] }];
  SHARING_WS_ERR: [message: string];
}
