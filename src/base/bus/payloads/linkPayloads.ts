import type { ServerRecord, VehiclePing } from './records';

/** A message for the main connection: an action with its data, or bytes as they are. */
export type SocketMessage = { action: string; data?: unknown } | ArrayBuffer;

/** When the server last changed the user's static data. */
export interface SyncRecord {
  msync?: number;
  /** The phone has the change already. */
  dontFetch?: boolean;
}

/** Everything about the account that changes rarely. */
export interface StaticDataBundle {
  userDetails?: ServerRecord[];
  userSett?: ServerRecord[];
  insurance?: ServerRecord[];
  eCont?: ServerRecord[];
  sharedWithMe?: ServerRecord;
  bikes?: ServerRecord[];
  triggersData?: ServerRecord[];
  fuellogs?: ServerRecord[];
  mileages?: ServerRecord[];
  glSubs?: ServerRecord[];
  glWarranties?: ServerRecord[];
  warrOffers?: unknown;
  sharing?: ServerRecord;
  msync?: SyncRecord;
  pairedDevices?: ServerRecord[];
  greetings?: unknown;
  devReview?: ServerRecord;
  documents?: ServerRecord[];
  bills?: ServerRecord[];
  staticLinks?: ServerRecord;
  accInsurance?: ServerRecord[];
}

/** What changes all the time, asked for on every connection. */
export interface DynamicDataMessage {
  lastSeen?: VehiclePing[];
  lastPing?: VehiclePing[];
  wirelessLastSeen?: VehiclePing[];
  isrMap?: ServerRecord;
  msyncTS?: SyncRecord;
  dealerCities?: ServerRecord;
  syncIssueTs?: number;
  /** When the server last changed a vehicle's statistics, in ms by vehicle id. */
  syncStatsData?: Readonly<Record<string, number>>;
}

export interface AppVersionNotice {
  version: number;
  /** 1 offers an update. */
  stat_code?: number;
  /** "high" presses the user to take it. */
  status?: string;
  url?: string;
  message?: string;
}

/** The connections to the servers, and what keeps phone and servers in step. */
export interface LinkPayloads {
  WS_INIT: [];
  WS_REQ: [message: SocketMessage];
  WS_ONLINE_STATE: [isOnline: boolean, reason?: string];
  WS_SHARING_READY: [];
  NETWORK_STATE: [isUp: boolean, source: 'ws' | 'api', hasInternet?: boolean | null];
  CHECK_INTERNET: [hasInternet: boolean];
  FCM_TOKEN: [token: string];
  SAVE_TOKENS: [token: string | { apn: string; voip?: string }];
  APP_VERSION: [notice: AppVersionNotice];
  JS_UP: [installedVersion: string];

  SYNC_TS: [record: SyncRecord];
  STATIC_DATA: [bundle?: StaticDataBundle | null];
  STATIC_DATA_FETCHED: [];
  DYNAMIC_DATA: [message: DynamicDataMessage];
  ON_REQ_REALM_DATA: [table: { key: string }];

  SAVE_OFFLINE_DATA: [handler: string, data: unknown, oldData?: unknown];
  UPDATE_OFFLINE_DATA: [id: number, data: string];
  DELETE_OFFLINE_DATA: [id: number, processNext?: boolean];
}
