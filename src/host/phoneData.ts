import type { FuelFigures } from '../base/fuel';
import { Outlet } from '../base/Outlet';
import type { DayStart } from '../base/time/dates';
import type { Purpose } from './position/onTheWay';
import type { DayLook, RecordedRide } from './rideStore/types';

/** How many rides a vehicle had on a day. */
export interface DayNote {
  vid: number;
  sdt: DayStart;
  rideCount: number;
  /** False once its picture has been drawn anew. */
  refresh?: false;
}

/** A kind of notices. */
export interface NoticeChannel {
  id: string;
  name: string;
  /** The codes of the notices that belong to it. The last channel takes all others. */
  types: readonly number[];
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
  /** The notice that stands while the phone tells its way with the screen off. */
  wayNotice(purposes: readonly Purpose[]): { title: string; text: string };
  /** Said on phones that can't tell it then. */
  keepScreenOn(): string;
  /** Whether the home page is there, from which all others are opened. */
  isAtHome(): boolean;
  /** The `wts` of the newest notification about a vehicle up to which all have come; 0 without any. */
  notifiedUntil(vehicle: number): number;
  /** Takes what the servers have told the user since then. */
  noteNotifications(vehicle: number, notifications: unknown): void;
  /** Said where a picture goes to others without its link, which they paste beside it. */
  linkIsCopied(): string;
  /** The kinds of notices, for each of which the user chooses a sound in the phone's settings. */
  noticeChannels(): readonly NoticeChannel[];
}>();
