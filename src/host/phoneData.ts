import { Outlet } from '../base/Outlet';

/** How many rides a vehicle had on a day, which is named by its first moment. */
export interface DayNote {
  vid: number;
  sdt: number;
  rideCount: number;
}

/** Who keeps the rides of this phone: a backup reads them, and a restore writes them. */
export interface RideData {
  /** What is kept about a vehicle, as anything with a JSON form. */
  of(vehicle: number): unknown;
  bringBack(kept: unknown): void;
}

/** Where the application keeps what the phone finds out; one with modules of its own knows itself. */
export const phoneData = new Outlet<{
  rides: RideData;
  noteDay(day: DayNote): void;
}>();
