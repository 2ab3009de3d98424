import { CL } from '../base/services';
import { type DayNote, phoneData } from '../host';
import { staticReceivers } from '../net';
import { RealmWrapper } from '../store';
import { leavingChores } from '../users';
import { storeSharing } from './sharing/rows';

staticReceivers.plug({ sharing: storeSharing });

/** The phone counts the rides of a day; the count is kept for whoever shows it. */
function noteDay({ vid, sdt, rideCount }: DayNote): void {
  const days = RealmWrapper.file.objects('ServerDailyRide');
  const day = days.filtered('vid == $0 AND sdt == $1', vid, sdt).at(0);
  if (day?.rideCount === rideCount) return;
  RealmWrapper.file.write(() => {
    if (day) day.rideCount = rideCount;
    else RealmWrapper.file.create('ServerDailyRide', { vid, sdt, rideCount });
  });
}
phoneData.plug({ noteDay });

function forgetDays(): void {
  const { file } = RealmWrapper;
  file.write(() => file.delete(file.objects('ServerDailyRide')));
  file
    .purge()
    .catch((error) => CL.logException('The days of the vehicles stay in the file', error));
}
leavingChores.plug({ forgetDays });
