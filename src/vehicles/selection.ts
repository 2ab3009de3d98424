import { EVENT_TYPES, type VehicleSelectionSource } from '../base/bus';
import { EE } from '../base/services';
import { Realm, type Row } from '../store';
import { REALM_KEY_VALUE_KEYS } from '../store/constants';
import { selectedVehicle, vehiclesToChoose } from '../store/selected';
import { needsEmergencyContacts } from '../users';

/** The vehicles that can be chosen in place of the selected one, those with a tracker first. */
export function otherVehicles(): Row<'Bikes'>[] {
  const selected = selectedVehicle()?.idx;
  return vehiclesToChoose().filter(({ idx }) => idx !== selected);
}

/**
 * Changes the whole application over to another vehicle. `onDone` is not called when that still
 * needs a step of its set-up; there is a way back to the present one then.
 */
export function changeOver(
  vehicle: Row<'Bikes'>,
  source: VehicleSelectionSource,
  onDone: () => void,
): void {
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.VEHICLE_BEFORE, selectedVehicle()?.idx);
  EE.emitEvent(EVENT_TYPES.BIKE_SELECTED, vehicle, source, onDone);
}

/**
 * The server may take the selected vehicle away. Another one takes its place, or else the user is
 * asked for one.
 */
export function replaceSelected(onDone: () => void): void {
  const others = otherVehicles();
  const next = others.find(({ idx }) => !needsEmergencyContacts(idx)) ?? others[0];
  if (next) changeOver(next, 'VehicleSwitcher', onDone);
  else EE.emitEvent(EVENT_TYPES.NAVIGATE_INTERMEDIATE_STACK);
}
