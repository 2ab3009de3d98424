import type { ComponentType } from 'react';
import { Outlet } from '../base/Outlet';
import type { Values } from '../store';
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

/** A tile of a vehicle's profile that works with the tracker. */
type TrackerTile = ComponentType<{ tappedVeh: Values<'Bikes'>; device: Values<'Device'> }>;

interface VehicleNeeds {
  openSafeParkingAlert(breach: ParkingBreach): void;
  /** Offers to renew data plans. */
  Subscription: ComponentType<{ subArr: readonly DuePlan[]; modalKey: string }>;
  /** Opens the page on which the data plan of a tracker is renewed; `path` says from where. */
  openSubscriptionRenewal(page: { device: number; path: string }): void;
  /** The same for its warranty. */
  openWarrantyRenewal(page: { device: number; path: string }): void;
  /** Locks the engine of a vehicle, and unlocks it. */
  Relay: ComponentType<{
    tappedVeh: Values<'Bikes'>;
    deviceId: number | null;
    hideHeader?: boolean;
    hideFooter?: boolean;
  }>;
  /** Says what a tracker with four wires still needs before it can lock the engine. */
  openRelayEnableModal(): void;
  /** Connects the phone with the tracker, and has it learn how the vehicle stands. */
  BtAndClb: TrackerTile;
  EngineCalibration: TrackerTile;
  /** The papers of a vehicle, in its profile. */
  VehiclePapers: ComponentType<{ vehicle: Values<'Bikes'> }>;
  /** What the user sees while our staff works on a tracker; it closes the overlay `modalKey`. */
  RemoteSupport: ComponentType<{ did: number; modalKey: string }>;
  /** Says that a data plan ended so long ago that its SIM no longer works. */
  showSimBlockedPopup(plan: DuePlan): void;
  /** Somebody calls for help, or comes to it: what opens by itself must not cover that. */
  isInEmergency(): boolean;
}

/** What the vehicles want of rooms that may be there or not. */
export const vehicleNeeds = new Outlet<VehicleNeeds>();
