import type { FuelFigures } from '../../base/fuel';
import type { DayStart } from '../../base/time/dates';

/** A ride that the phone records, by the id that the application knows it by. */
export interface RideKey {
  rid: number;
  /** Whether it goes to the servers (0) or stays on the phone (1). */
  typ: number;
}

/** A recorded ride: times in epoch seconds, metres and seconds, speeds in km/h. */
export interface RecordedRide {
  idx: number;
  vid: number;
  typ: number;
  /** Recorded points; a ride needs two. */
  ec: number;
  sdt: number;
  edt: number;
  dst: number;
  dur: number;
  avs: number;
  tps: number;
  mang: number;
  /** The first and the last point. */
  flt?: number;
  fln?: number;
  tlt?: number;
  tln?: number;
  tag?: string;
  /** There is a track to show. */
  rdy: boolean;
}

/** One of the rides that make up a day. */
export interface RideOfDay {
  idx: number;
  src?: number;
  dst?: number | null;
  dur?: number | null;
  tag?: string | null;
  pubTransType?: number | null;
}

/** The colours of a track, each from so many km/h on. */
export type SpeedWindows = readonly { value: number; color: string }[];

/** How the days of a vehicle are drawn. */
export interface DayLook {
  windows: SpeedWindows;
  isHeatMap: boolean;
  color: string;
}

/** The address of a picture, also within a record. */
type Picture = string | { snap?: string } | null | undefined;

/** Records rides, and works out the days of all vehicles. */
export interface RidesModule {
  /** Calls back when it records. A refusal comes as an event. */
  startRide(ride: RideKey & { vid: number }, callback: () => void): void;
  /** Gives a `RecordedRide` as JSON text, or nothing when the phone has recorded no such ride. */
  stopRide(ride: RideKey & { tag?: string }, callback: (ride: string) => void): void;
  /** When a ride began, in epoch seconds; nothing before its first point. */
  getSDT(ride: RideKey, callback: (start: number | null) => void): void;
  /** The servers have ended this ride. */
  markSS(ride: { rid: number }): void;
  /** Gives rides the ids by which the servers know them. */
  upgradeRide(accepted: readonly { idx: number; appidx: number }[], callback: () => void): void;
  /** Rides of type 0 come by day, others by their ids alone. */
  deleteRides(
    chosen: { rides: readonly (number | { rides: readonly number[] })[]; type: number },
    callback: (isDone: boolean) => void,
  ): void;

  /** Puts a day of phone rides together. Its picture is drawn when somebody wants to see it. */
  generateDailyRide(
    vehicle: { vid: number; typ: number },
    windows: SpeedWindows,
    isHeatMap: boolean,
    rides: readonly RideOfDay[],
    day: DayStart,
    fuel: FuelFigures,
    color: string,
    callback: () => void,
  ): void;
  /** The same from what a tracker has told; `pause` is in minutes. */
  generateDeviceDailyRide(
    vehicle: number,
    windows: SpeedWindows,
    isHeatMap: boolean,
    day: DayStart,
    fuel: FuelFigures,
    pause: number,
    color: string,
    callback: (error?: unknown) => void,
  ): void;
  /** The start of the latest day with a ride, in epoch seconds, however long ago it was. */
  getSdtOfLatestRide(vehicle: number, callback: (start: number | null) => void): void;

  /** The picture of the day around a time, as the list of days shows it. */
  getCurrentRideScreenshot(
    vehicle: number,
    time: number,
    callback: (picture: Picture) => void,
  ): void;
  /** The same, large enough for a card that is sent to others. */
  getSharingScreenshot(
    vehicle: number,
    time: number,
    windows: SpeedWindows,
    pause: number,
    isHeatMap: boolean,
    color: string,
    callback: (picture: Picture) => void,
  ): void;
  /**
   * Hands a picture to another application of the user's choice, with a text. The answer is false when
   * the device offers no way to do so.
   */
  shareImage(
    path: string,
    words: { message?: string; title?: string },
    callback?: (isOffered: boolean) => void,
  ): void;

  /** Has the track of somebody else's vehicle fetched; when it is not there yet, an event follows. */
  getSharingLocationData(
    connection: number | undefined,
    vehicle: number,
    from: number | null | undefined,
    to: number | null | undefined,
    token: string,
    callback: (isReady: boolean) => void,
  ): void;

  /** What older versions kept is brought into shape; each calls back when that is done. */
  startMigration(isForced: boolean, callback: () => void): void;
  migrateDynamicRealmToNormal(vehicles: readonly number[], callback: () => void): void;
  migrateToFixPrimaryKey(list: readonly { vid: number }[], callback: () => void): void;

  /** Whether the phone lets the application notice a fall while it is locked. */
  checkAccessibilityService(callback: (isOn: boolean) => void): void;
  openAccessibilitySetting(): void;
}
