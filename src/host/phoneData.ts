import { Outlet } from '../base/Outlet';
import type { DayLook, FuelFigures, RecordedRide } from './rideStore/types';

/** How many rides a vehicle had on a day, which is named by its first moment. */
export interface DayNote {
  vid: number;
  sdt: number;
  rideCount: number;
  /** False once its picture has been drawn anew. */
  refresh?: false;
}

/** The signed-in user by id, with the ids of their vehicles. */
export interface Owner {
  idx: number;
  vehicles: readonly number[];
}

/** What the phone has to know of the application, and whom it tells what it finds out. */
export const phoneData = new Outlet<{
  owner(): Owner | undefined;
  noteDay(day: DayNote): void;
  /** A ride that stays on the phone is in a backup; false when the user has deleted it since. */
  noteRide(ride: RecordedRide): boolean;
  /** What fuel took and cost at a time in epoch seconds. */
  fuelAt(vehicle: number, time: number): FuelFigures;
  dayLook(vehicle: number): DayLook;
}>();
