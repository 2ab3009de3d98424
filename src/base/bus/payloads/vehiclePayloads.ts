import type { ReactNode } from 'react';
import type { ServerRecord, VehiclePing, VehicleSpan } from './records';

/** The day's figures of one vehicle; the same object is changed and sent again and again. */
export interface ComputedRealtimeData {
  vid?: number;
  ride: {
    /** Epoch seconds. */
    sdt: number;
    /** Metres. */
    dst: number;
    /** Seconds. */
    dur: number;
    /** Average and top speed in km/h. */
    avs: number;
    tps: number;
    /** Degrees. */
    mang: number;
    latestEvt?: VehiclePing;
    rideStartTs?: number;
  };
  fuel: {
    /** Metres since the last refuel. */
    dst: number;
    /** Epoch ms. */
    dstTs?: number;
    /** Litres. */
    remFuelFrmLastRefuel: number;
    remFuel: number;
    remKms: number;
  };
  /** Kilometres. */
  odoDst: number;
}

/** The look of a vehicle on the map, as its owner has chosen it. */
export interface VehicleMarkerChange {
  /** A new photo: nothing has to be sent. */
  noAPI?: boolean;
  icon?: number;
  color?: unknown;
  idx?: number;
  iconColor?: number;
  vehicle?: unknown;
}

/** A position of the phone; a number reports the state of the location service instead. */
export type PhoneLocation = { lat: number; lng: number; hepe?: number; spd?: number } | number;

/** Vehicles, trackers and their live positions. */
export interface VehiclePayloads {
  BIKES_WS: [vehicles: ServerRecord[]];
  /** `isReload` asks whoever shows the selected vehicle to read it again. */
  REFRESH_BIKES: [isReload?: boolean];
  CHANGE_FETCHED_ONCE_STATE: [];
  NO_VEH_INSERT_RES: [vehicle: ServerRecord];
  PUBLIC_VEH_INSERT_RES: [vehicle: ServerRecord];
  UPDATE_MWC: [change: VehicleMarkerChange];
  PERFORM_KEY_MIGRATION: [record: { vid: number }];

  DEVICES: [devices: ServerRecord[]];
  DEVICES_WS: [devices: unknown];
  UN_MAP: [device: { devId: number }];
  UN_MAP_FROM_APP: [];
  SAVE_DEV_IN_REALM: [devices: ServerRecord[]];
  SAVE_SUBS_IN_REALM: [subscriptions: ServerRecord[], showsExpiry?: boolean];
  SAVE_WARRANTY_IN_REALM: [warranties: ServerRecord[]];
  UPDATE_SUBS_IN_DRAWER: [duePlans: ServerRecord[]];
  UPDATED_BATTERY_STATUS: [status: { vid: number; voltLvl: number }];

  RT_RIDE_DETAILS: [ping: VehiclePing];
  LAST_SEEN: [];
  LAST_SEEN_WS: [lastSeen: VehiclePing[], lastPing?: VehiclePing[]];
  /** A point from the phone's own records. */
  HISTORY: [point: VehiclePing];
  COMPUTED_REALTIME_DATA: [data: ComputedRealtimeData, isReload?: boolean];
  RDH_INIT_FINISH: [];
  USER_LOC: [location: PhoneLocation];
  MAP_STYLE_UPDATED: [];
  PLOT_MARKER: [vid: number];
  CLEAR_MARKER: [vid: number];
  SEC_ICON_PRESS_DASH: [];

  ODO_CHANGED: [];
  MILEAGE_EDITED: [kmPerLitre: number];
  FUEL_LOGS_EDITED: [];
  REM_FUEL_UPDATED: [];
  CALCULATE_FUEL_STATS: [isRecomputed: boolean];
  FUEL_TANK_CAPACITY: [capacity: unknown];
  ADD_FUEL_LOG_ON_TITLE: [options: { title: string }];

  RE_FETCH_STATS_SERVER: [spans: VehicleSpan[]];
  DELETE_DUMMY_SERVER: [vehicles?: { vids: number[] }];
  FETCH_IGN_ON_DST: [
    vid: number,
    fromSeconds: number,
    cb: (error: unknown, figures?: { distance: number; duration: number }) => void,
  ];
  UPDATED_STATS_RANGE: [
    option: { label: string; prop?: number; frTs?: number; toTs?: number; custom?: boolean },
    selection: { group: string; range: string; custom?: { frTs: number; toTs: number } },
  ];
  UPDATED_DEFAULT_STATS_RANGE: [selection: { group: string; range: string }];
  UPDATE_STATS_OPTIONS: [options: { title?: string; headerLeft?: () => ReactNode }];
}
