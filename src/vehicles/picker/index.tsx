import { showBottomSheet } from '../../ui/sheet';
import { PICKER, SelectVehicle, type SelectVehicleProps } from './SelectVehicle';

/** Lets the user choose a vehicle: for the whole application, or for the caller alone. */
export const openSelVehPopup = (options: SelectVehicleProps = {}): void =>
  showBottomSheet({
    body: { renderable: <SelectVehicle {...options} /> },
    butConfig: { mkey: PICKER, container: { width: '100%', paddingHorizontal: 0 } },
  });
