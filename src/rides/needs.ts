import { Outlet } from '../base/Outlet';

/** Km per litre and rupees per litre, as far as they are known. */
export interface FuelFigures {
  mlg?: number;
  frate?: number;
}

/** What rides want of the fuel log, which itself asks for rides. */
export const rideNeeds = new Outlet<{
  /** At a moment in epoch seconds. */
  fuelAt(vid: number, time: number): FuelFigures;
  /** Works out what is left in the tank. */
  calcRemFuel(vehicle: { vid: number }): void;
}>();

export const fuelAt = (vid: number, time: number): FuelFigures =>
  rideNeeds.get('fuelAt')?.(vid, time) ?? {};
