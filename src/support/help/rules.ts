import { ONE_DAY_MS } from '../../base/time/boundaries';
import type { UserIssue } from '../../users';
import { Vehicles } from '../../vehicles';

/** How long the next request for a call has to wait, in ms; a time ahead is none to wait for. */
export function waitForCall(lastRequest: number | null, now: number): number {
  const passed = now - (lastRequest ?? 0);
  return passed >= 0 && passed < ONE_DAY_MS ? ONE_DAY_MS - passed : 0;
}

/** Make and model of the vehicle that an issue is about, if it is surely one of the user's. */
export function vehicleOf({ vid, bmid, bmo }: UserIssue): string {
  const vehicles = Vehicles.instance.getVehiclesByIdOrMakeId(vid ?? undefined, bmid, bmo);
  const [vehicle] = vehicles ?? [];
  return vehicles?.length === 1 && vehicle ? `${vehicle.vmk ?? ''} ${vehicle.mo ?? ''}` : 'N/A';
}
