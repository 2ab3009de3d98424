import { Realm } from '../../../store';
import { RIDE_TYPE } from '../../../store/constants';
import { phoneVehicle } from '../../own/phoneVehicle';
import { LEAST_POINTS } from '../../own/rows';
import { Rides } from '../../Rides';
import { RideList } from '../cards/RideList';
import type { RecordedRide } from '../cards/RideSection';

/** What the phone has recorded for a vehicle while nobody was signed in to say whose it is. */
export const localRides = (vid: number | undefined) =>
  Realm.objects('LocalRides')
    .filtered('isa == true AND vid == $0 AND rdy == true AND ec >= $1', vid ?? 0, LEAST_POINTS)
    .sorted('sdt', true);

export function LocalRides() {
  const vehicle = phoneVehicle();
  return (
    <RideList
      selVeh={vehicle}
      rideType={RIDE_TYPE.OFFLINE}
      getRides={() => localRides(vehicle?.idx).toJSON() as RecordedRide[]}
      shouldShowDelete={() => true}
      onDeletePress={Rides.instance.alertDeleteRides}
    />
  );
}
