import { PRODUCTS } from '../../store/constants';
import { useSelectedVehicle } from '../../ui/hooks';
import { NotifsRoot } from './NotifsRoot';
import { WithoutTracker } from './WithoutTracker';

/** What the user was told about the selected vehicle. */
export function NotifSelection() {
  const vehicle = useSelectedVehicle();
  if (vehicle?.prod !== PRODUCTS.TarvoHW)
    return <WithoutTracker key={vehicle?.idx} vid={vehicle?.idx} />;
  return <NotifsRoot vehicle={vehicle.toJSON()} />;
}
