import { platform } from '../../../host';
import { Realm } from '../../../store';
import { PRODUCTS, vehConventions } from '../../../store/constants';
import { currentUser } from '../../../store/selected';

const SHARED_WITH_USER = 1;

/** The vehicles of which the phone itself keeps something. */
export function vehiclesOfHost(): number[] {
  const vehicles = Realm.objects('Bikes');
  if (platform.isAndroid) return vehicles.map(({ idx }) => idx);
  const tracked = vehicles
    .filtered('typ != $0 && prod == $1', vehConventions.publicTransport, PRODUCTS.TarvoHW)
    .map(({ idx }) => idx);
  const selected = currentUser()?.selVeh ?? null;
  const shared = Realm.objects('TlLocationShare')
    .filtered('status == $0 && vid != $1', SHARED_WITH_USER, selected)
    .map(({ vid }) => vid);
  return [...tracked, ...new Set(shared)];
}
