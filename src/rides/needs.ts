import type { ComponentType } from 'react';
import type { FuelFigures } from '../base/fuel';
import { Outlet } from '../base/Outlet';
import type { Values } from '../store';

/** What rides want of rooms that ask for rides themselves, or stand above. */
export const rideNeeds = new Outlet<{
  /** At a moment in epoch seconds. */
  fuelAt(vid: number, time: number): FuelFigures;
  /** Works out what is left in the tank. */
  calcRemFuel(vehicle: { vid: number }): void;
  /** Something has gone well: a moment to ask what the user thinks of the application. */
  checkForAppReview(): void;
  /** Sells the activation of the SIM card in a vehicle's tracker, in place of a page's content. */
  NimboRecharge: ComponentType<{ vehicle?: Values<'Bikes'> }>;
}>();

export const fuelAt = (vid: number, time: number): FuelFigures =>
  rideNeeds.get('fuelAt')?.(vid, time) ?? {};
