import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { type Fitting, fittingOf } from '../../store/trackers';

/** The selected vehicle with its tracker, as far as it matters to the installation. */
export const selectedFitting = (): Fitting => fittingOf(selectedVehicle() ?? {});

/** The step at which the installation in the selected vehicle is; null when there is none. */
export function storedStep(): number | null {
  const vehicle = selectedVehicle();
  if (!vehicle) return null;
  return Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(vehicle.idx));
}
