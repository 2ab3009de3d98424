import { PRODUCTS } from '../store/constants';
import type { Routes } from '../ui/navigation';
import { Vehicles } from '../vehicles';
import { sharedVehicles } from './live/sharedVehicles';
import { type MapVehicle, type OwnVehicle, ownVehicle } from './mapVehicle';

/** What the live map is about when it is opened. */
export interface Subject {
  vehicle?: MapVehicle;
  /** Somebody else's live share to open; until it is known, another vehicle is shown. */
  link?: { tkn: string };
}

const isTracked = (vehicle: OwnVehicle | null | undefined) => vehicle?.prod === PRODUCTS.TarvoHW;

/** Nothing when there is no tracker to follow: the phone itself records the rides. */
export function subjectOf({ vid, tkn }: NonNullable<Routes['Dashboard']>): Subject | undefined {
  const asked = vid ? ownVehicle(vid) : undefined;
  const vehicle = isTracked(asked) ? asked : Vehicles.instance.selVeh;
  if (!vehicle || !isTracked(vehicle)) return undefined;
  if (!tkn) return { vehicle };
  const shared = [...sharedVehicles(tkn).values()].find((share) => share.tkn === tkn);
  return { vehicle: shared ?? vehicle, link: { tkn } };
}
