import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import type { Fitting } from './path';

/** The selected vehicle with its tracker, as far as it matters to the installation. */
export function selectedFitting(): Fitting {
  const vehicle = selectedVehicle();
  const device = Realm.objectForPrimaryKey('Device', vehicle?.did);
  return {
    hwtyp: vehicle?.hwtyp,
    typ: vehicle?.typ,
    ftyp: vehicle?.ftyp,
    wiredConf: device?.wiredConf,
  };
}

/** The step at which the installation in the selected vehicle is; null when there is none. */
export function storedStep(): number | null {
  const vehicle = selectedVehicle();
  if (!vehicle) return null;
  return Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(vehicle.idx));
}
