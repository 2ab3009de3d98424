import { CL } from '../base/services';
import { type DayNote, phoneData } from '../host';
import type { RecordedRide } from '../host/rideStore/types';
import { connectionChores, staticReceivers } from '../net';
import { Realm, RealmWrapper } from '../store';
import { leavingChores } from '../users';
import { trackLook } from './days/look';
import { ridePictures } from './days/ridePictures';
import { fuelAt } from './needs';
import { Rides } from './Rides';
import { storeReceived } from './sharing/received';
import { storeSharing } from './sharing/rows';
import { Capture } from './video/Capture';

staticReceivers.plug({ sharing: storeSharing, sharedWithMe: storeReceived });
connectionChores.plug({ upgradeRide: () => void Rides.instance.upgradeRide() });

/** The phone counts the rides of a day; the count is kept for whoever shows it. */
function noteDay({ vid, sdt, rideCount, refresh }: DayNote): void {
  // The phone may end what it has begun for a user who has left.
  if (!Realm.objectForPrimaryKey('Bikes', vid)) return;
  const days = RealmWrapper.file.objects('ServerDailyRide');
  const day = days.filtered('vid == $0 AND sdt == $1', vid, sdt).at(0);
  if (day?.rideCount === rideCount && !(day.refresh && refresh === false)) return;
  RealmWrapper.file.write(() => {
    if (day) Object.assign(day, { rideCount, ...(refresh === false && { refresh }) });
    else RealmWrapper.file.create('ServerDailyRide', { vid, sdt, rideCount });
  });
}

function noteRide({ typ: _type, mang: _lean, ...ride }: RecordedRide): boolean {
  // A deleted ride leaves its row behind.
  if (Realm.objectForPrimaryKey('LocalRides', ride.idx)) return false;
  Realm.write(() => Realm.create('LocalRides', { ...ride, app: true }));
  return true;
}
phoneData.plug({ noteDay, noteRide, fuelAt, dayLook: trackLook });

function forgetDays(): void {
  const { file } = RealmWrapper;
  file.write(() => file.delete(file.objects('ServerDailyRide')));
  file
    .purge()
    .catch((error) => CL.logException('The days of the vehicles stay in the file', error));
}
leavingChores.plug({
  forgetDays,
  ridePictures: ridePictures.forget,
  video: () => Capture.instance?.stopCapture(),
});
