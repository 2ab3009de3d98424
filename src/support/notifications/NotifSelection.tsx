import { PRODUCTS } from '../../store/constants';
import { useSelectedVehicle } from '../../ui/hooks';
import { useParams } from '../../ui/navigation';
import { NotifsRoot } from './NotifsRoot';
import { WithoutTracker } from './WithoutTracker';

/** What the user was told about the selected vehicle, or the order for the one that is handed on. */
export function NotifSelection() {
  const { vid } = useParams<'Notifications'>();
  const vehicle = useSelectedVehicle();
  if (vid !== undefined) return <WithoutTracker key={vid} vid={vid} />;
  if (vehicle?.prod !== PRODUCTS.TarvoHW)
    return <WithoutTracker key={vehicle?.idx} vid={vehicle?.idx} />;
  return <NotifsRoot vehicle={vehicle.toJSON()} />;
}
