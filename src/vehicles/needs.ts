import type { ComponentType } from 'react';
import { Outlet } from '../base/Outlet';
import type { DuePlan } from './plans/rules';

/** Someone touches a parked vehicle; the user has `timerTs` seconds to react. */
export interface ParkingBreach {
  vid: number;
  ignition: boolean;
  /** Epoch seconds. */
  ts: number;
  t: number;
  timerTs: number;
}

interface VehicleNeeds {
  openSafeParkingAlert(breach: ParkingBreach): void;
  /** Offers to renew data plans. */
  Subscription: ComponentType<{ subArr: readonly DuePlan[]; modalKey: string }>;
  /** Opens the page on which the data plan of a tracker is renewed; `path` says from where. */
  openSubscriptionRenewal(page: { device: number; path: string }): void;
  /** What the user sees while our staff works on a tracker; it closes the overlay `modalKey`. */
  RemoteSupport: ComponentType<{ did: number; modalKey: string }>;
  /** Says that a data plan ended so long ago that its SIM no longer works. */
  showSimBlockedPopup(plan: DuePlan): void;
}

/** What the vehicles want of rooms that may be there or not. */
export const vehicleNeeds = new Outlet<VehicleNeeds>();
