import { Outlet } from '../base/Outlet';

/** How many rides a vehicle had on a day, which is named by its first moment. */
export interface DayNote {
  vid: number;
  sdt: number;
  rideCount: number;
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
}>();
