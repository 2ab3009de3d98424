import { PRODUCTS } from '../store/constants';
import { selectedVehicle } from '../store/selected';
import { useTables } from '../ui/hooks';

/** The selected vehicle, drawn again whenever it changes or another one is chosen. */
export function useSelectedVehicle() {
  useTables('User', 'Bikes');
  return selectedVehicle();
}

/** Without a tracker the phone itself records the rides, and the application shows less. */
export const isAppOnly = (vehicle = selectedVehicle()): boolean =>
  vehicle?.prod === PRODUCTS.TarvoAO;
