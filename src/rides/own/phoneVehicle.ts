import { Realm, type Values } from '../../store';
import { vehConventions } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';

/** The vehicle whose rides the phone records: public transport where the user has that entry. */
export function phoneVehicle(isAO = true): Values<'Bikes'> | undefined {
  const { publicTransport } = vehConventions;
  const entry = isAO && Realm.objects('Bikes').filtered('typ == $0', publicTransport).at(0);
  return (entry || selectedVehicle())?.toJSON();
}
