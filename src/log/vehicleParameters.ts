/*
 * Describes the selected vehicle for analytics, with the state of its plan and warranty if it has
 * a device. Known values are laid over the nulls of NO_VEHICLE, so what is not known is sent as
 * null.
 */
import { Realm } from '../store';
import { FUEL_TYPE_NAMES, FUEL_TYPES, VEH_TYPE_NAMES } from '../store/constants';
import { selectedVehicle } from '../store/selected';
import { HW_TYPE_NAMES, modelOf } from '../store/trackers';

export const NO_VEHICLE = {
  subscription_state: null,
  warranty_state: null,
  hardware: null,
  vehicle_type: null,
  fuel_type: null,
};

/** How near the end of a plan or a warranty is; `end` in ms. */
function stateUntil(end: number): string {
  if (end < Date.now()) return 'Expired';
  const soon = new Date();
  soon.setHours(0, 0, 0, 0);
  soon.setDate(soon.getDate() + 15);
  // The limit is a midnight, not an hour of the day: on any hour of 1 March it is 16 March at
  // 00:00. An end at 23:59 on the 15th is 'Expiring Soon', and one at that midnight is 'Active'.
  return end < soon.getTime() ? 'Expiring Soon' : 'Active';
}

function deviceParameters(did: number, hwtyp: number | null) {
  const plan = Realm.objects('DevSubscriptions').filtered('did == $0', did).at(0);
  const warranty = Realm.objects('DevWarranties').filtered('did == $0', did).at(0);
  // A missing plan or warranty spreads nothing, which leaves the null of NO_VEHICLE standing.
  return {
    hardware: HW_TYPE_NAMES[modelOf({ hwtyp })],
    ...(plan && { subscription_state: stateUntil(plan.sed), monthly_amt: plan.monthAmt }),
    ...(warranty && { warranty_state: stateUntil(warranty.sed) }),
  };
}

/** What analytics adds to every event about the selected vehicle; absent when there is none. */
export function vehicleParameters(): Record<string, unknown> | undefined {
  const vehicle = selectedVehicle();
  if (!vehicle) return undefined;
  // The order counts, since later entries replace the nulls. Without a did no device is looked up.
  return {
    ...NO_VEHICLE,
    vehicle_type: VEH_TYPE_NAMES[vehicle.typ],
    fuel_type: FUEL_TYPE_NAMES[vehicle.ftyp || FUEL_TYPES.PETROL],
    vehicle_make: vehicle.vmk,
    ...(vehicle.did && deviceParameters(vehicle.did, vehicle.hwtyp)),
  };
}
