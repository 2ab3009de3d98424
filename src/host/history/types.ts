import type { FuelFigures } from '../../base/fuel';
import type { MarkerPicture } from '../map/types';

/** One ride or a part of it. */
export interface TimelineEntry {
  /** Epoch seconds. */
  fromTs: number;
  toTs: number;
  /** Metres and seconds. */
  dst: number;
  dur: number;
  /** Top and average speed in km/h. */
  tps: number;
  avs: number;
  /** The greatest lean angle in degrees. */
  mang: number;
}

/** A vehicle's day until now. */
export interface RideHistory {
  vid: number;
  /** Epoch seconds of the day's first data and of its first ride. */
  sdt: number;
  rideStartTs: number;
  dst: number;
  dur: number;
  tps: number;
  mang: number;
  /** Metres since the fuel that is left was last worked out. */
  ignOndst: number;
  /** The latest part of the day is missing, as the servers could not be asked. */
  isBehind?: boolean;
}

/** A ride, or a whole day: times in epoch seconds, metres and seconds, speeds in km/h. */
export interface RideRecord {
  vid: number;
  sdt: number;
  edt: number;
  dst: number;
  dur: number;
  tps: number;
  avs: number;
  /** The greatest lean angle in degrees. */
  mang: number;
  /** How many points of the track it has. */
  ec: number;
}

/** Past days of vehicles with a tracker, and pictures of their rides. */
export interface DailyRideModule {
  /** How pictures look from now on, and the markers at both ends of the track. */
  initRideSnap(
    mapStyle: string,
    markers: { a: MarkerPicture; b: MarkerPicture; fullScreen?: boolean },
  ): void;
  deinitRideSnap(): void;
  /** The day that a time belongs to, or the latest one with a ride for -1; null without a ride. */
  getDailyRideBySdt(
    vehicle: number,
    time: number,
    callback: (day: (RideRecord & { imgUri?: string }) | null) => void,
  ): void;
  /**
   * The rides of a day, the latest first; null when nobody knows. A pause of so many minutes ends one.
   * The picture of each follows as an event, which comes without a picture when none can be drawn.
   */
  getDailyRideSections(
    vehicle: number,
    dayStart: number,
    pause: number,
    fuel: { frate: number },
    isWireless: boolean,
    isLatestOnly: boolean,
    trackColor: string,
    callback: (rides: RideRecord[] | null) => void,
  ): void;
}

/** A ride: times in epoch ms, metres and seconds, speeds in km/h. */
export interface RideFigures {
  fromTs: number;
  toTs: number;
  dst: number;
  dur: number;
  avs: number;
  tps: number;
  /** 0 as long as only the servers know it. */
  rideScore: number;
}

/** What the fuel of a vehicle costs between two times in epoch seconds. */
export interface FuelPrice {
  fromDate: number;
  toDate: number;
  fuelData: FuelFigures;
}

/** What the phone knows about the past rides of vehicles with a tracker. */
export interface HistoryModule extends DailyRideModule {
  /** Brings the history up to date, and ends with an event. The phone shares the named connection. */
  startTimelineJob(connection: number | undefined, vehicles: number[]): void;
  /**
   * The days since `dayStart`, in epoch seconds. A vehicle that has not moved has none, and one of
   * which nobody knows has no entry.
   */
  fetchRideHistory(
    vehicles: { vid: number; remFuelTs: number }[],
    dayStart: number,
    callback: (days: Record<string, RideHistory | null>) => void,
  ): void;
  /** The rides between two times in epoch seconds, the oldest first; null when nobody knows. */
  fetchTimelineData(
    vehicle: number,
    from: number,
    to: number,
    callback: (entries: TimelineEntry[] | null) => void,
  ): void;
  /** The rides between two times in epoch seconds; none when nobody knows. */
  getRidewiseStatsDevice(
    vehicle: number,
    from: number,
    to: number,
    hardware: number,
  ): Promise<RideFigures[]>;
  /** Whether it is known that the vehicle was ridden between two times in epoch seconds. */
  checkDailyRidesExists(
    vehicle: number,
    from: number,
    to: number,
    callback: (exist: boolean) => void,
  ): void;
  /** Where a vehicle was at a second: `lat`, `lng` and `ts` as JSON text, or nothing. */
  getLocEventByTs(vehicle: number, time: number, callback: (event?: string | null) => void): void;
  /** Has the days between some times priced anew. */
  editFuelDataInRides(vehicle: number, prices: FuelPrice[]): void;
}
