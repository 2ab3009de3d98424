import { PRODUCTS } from '../../store/constants';
import { useSelectedVehicle } from '../../ui/hooks';
import { useParams } from '../../ui/navigation';
import { NotifsRoot } from './NotifsRoot';
import { WithoutTracker } from './WithoutTracker';

/** What the user was told about the selected vehicle, or the order that is handed on. */
export function NotifSelection() {
  const { vid, order } = useParams<'Notifications'>();
  const vehicle = useSelectedVehicle();
  if (order) return <WithoutTracker key={vid} vid={vid} known={order} />;
  if (vehicle?.prod !== PRODUCTS.TarvoHW)
    return <WithoutTracker key={vehicle?.idx} vid={vehicle?.idx} />;
  return <NotifsRoot vehicle={vehicle.toJSON()} />;
}
