import { getLabel, Realm } from '../../../store';
import { RIDE_TYPE } from '../../../store/constants';
import { useTables } from '../../../ui/hooks';
import { phoneVehicle } from '../../own/phoneVehicle';
import { Rides } from '../../Rides';
import { RideList } from '../cards/RideList';
import type { RecordedRide } from '../cards/RideSection';
import { useRideHeader } from '../day/useRideHeader';

/** The mark of what the phone has recorded itself. */
const BY_PHONE = -2;

/** Rides that the phone has recorded and the servers do not know yet, the earliest first. */
export const unSyncedRides = (vid: number | undefined) =>
  Realm.objects('Rides')
    .filtered(
      'isa == true AND did == $0 AND thumb == false AND rdy == true AND vid == $1',
      BY_PHONE,
      vid ?? 0,
    )
    .sorted('sdt');

export function UnSyncedRides() {
  const vehicle = phoneVehicle();
  useTables('Rides');
  useRideHeader(getLabel('UNSYNCED_RIDES'));
  return (
    <RideList
      selVeh={vehicle}
      rideType={RIDE_TYPE.ONLINE}
      getRides={() => unSyncedRides(vehicle?.idx).toJSON() as RecordedRide[]}
      // What the servers refuse stays here until the user gives it up.
      shouldShowDelete={(ride) => (ride as { upgerr?: boolean }).upgerr === true}
      onDeletePress={Rides.instance.alertDeleteRides}
      emptyText={getLabel('ALL_RIDES_UPLOADED')}
    />
  );
}
