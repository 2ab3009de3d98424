import { Realm } from '../store';
import { vehConventions } from '../store/constants';
import { Vehicles } from '../vehicles';
import type { OwnVehicle } from './mapVehicle';

/** The vehicle whose rides the phone records: public transport where the user has that entry. */
export function phoneVehicle(isAO: boolean): OwnVehicle | undefined {
  const { publicTransport } = vehConventions;
  const [entry] = isAO
    ? Realm.objects('Bikes').filtered('typ == $0', publicTransport).toJSON()
    : [];
  return entry ?? Vehicles.instance.selVeh ?? undefined;
}
