import { currentUser, selectedVehicle } from '../../store/selected';
import { useTables } from './useRows';

/** The signed-in user, drawn again after each change. */
export function useCurrentUser() {
  useTables('User');
  return currentUser();
}

/** The selected vehicle, drawn again whenever it changes or another one is chosen. */
export function useSelectedVehicle() {
  useTables('User', 'Bikes');
  return selectedVehicle();
}
