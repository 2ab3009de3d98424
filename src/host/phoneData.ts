import type { FuelFigures } from '../base/fuel';
import { Outlet } from '../base/Outlet';
import type { DayStart } from '../base/time/dates';
import type { DayLook, RecordedRide } from './rideStore/types';

/** How many rides a vehicle had on a day. */
export interface DayNote {
  vid: number;
  sdt: DayStart;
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
  /** A ride that stays on the phone has come back from a backup. */
  noteRide(ride: RecordedRide): void;
  /** When a ride that the servers know has begun, in epoch seconds. */
  startOfRide(idx: number): number | null | undefined;
  /** Whether the user has deleted such a ride on this phone. */
  isDeletedRide(idx: number): boolean;
  /** What fuel took and cost at a time in epoch seconds. */
  fuelAt(vehicle: number, time: number): FuelFigures;
  dayLook(vehicle: number): DayLook;
}>();
