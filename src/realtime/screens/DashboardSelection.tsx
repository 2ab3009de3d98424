import { PRODUCTS } from '../../store/constants';
import { pageFor } from '../../ui/navigation';
import { Vehicles } from '../../vehicles';
import { RTLocations } from './RTLocations';

/** The live view of the selected vehicle: without a tracker the phone itself records its rides. */
export function DashboardSelection() {
  const isTracked = Vehicles.instance.selVeh?.prod === PRODUCTS.TarvoHW;
  const Page = isTracked ? RTLocations : pageFor('RideRecord');
  return <Page />;
}
