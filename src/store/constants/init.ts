import { RV } from '../../host';
import { MONTH_LABELS } from './calendar';
import { type GetLabel, RVAdapters } from './nativeLists';
import { type VehicleKey, vehicleType } from './vehicleTypes';

/** The names of the months in the user's language. */
export let months: readonly string[] = [];

/** Fills what holds texts, as soon as the language is known. */
export function init(getLabel: GetLabel): void {
  for (const type of vehicleType) {
    type.nm = getLabel(`VEHICLE_${type.key.toUpperCase() as Uppercase<VehicleKey>}_SEL`);
  }
  months = MONTH_LABELS.map((key) => getLabel(key));
  for (const { id, resources } of Object.values(RVAdapters)) {
    RV.setLangRes(id, JSON.stringify(resources(getLabel)));
  }
}
