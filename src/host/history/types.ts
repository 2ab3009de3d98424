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
}

/** What the phone knows about the past rides of vehicles with a tracker. */
export interface HistoryModule {
  /** Brings the history up to date, and ends with an event. The phone shares the named connection. */
  startTimelineJob(connection: number | undefined, vehicles: number[]): void;
  /** A vehicle that has not moved since `dayStart`, in epoch seconds, has no history. */
  fetchRideHistory(
    vehicles: { vid: number; remFuelTs: number }[],
    dayStart: number,
    callback: (days: Record<string, RideHistory | null>) => void,
  ): void;
  /** The rides between two times in epoch seconds, the oldest first. */
  fetchTimelineData(
    vehicle: number,
    from: number,
    to: number,
    callback: (entries: TimelineEntry[]) => void,
  ): void;
}
