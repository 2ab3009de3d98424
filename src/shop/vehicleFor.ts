import { ownVehicles, selectedVehicle } from '../store/selected';

/** The vehicle that somebody looks for a tracker for: the one that was handed on, else the selected one. */
export const vehicleFor = (vid: unknown) =>
  ownVehicles().find(({ idx }) => idx === vid) ?? selectedVehicle();
