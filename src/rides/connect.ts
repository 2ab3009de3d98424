import { CL } from '../app/services';
import { setDayNotes } from '../host';
import { receiveStaticData } from '../net';
import { RealmWrapper } from '../store';
import { whenUserLeaves } from '../users';
import { storeSharing } from './sharing/rows';

receiveStaticData({ sharing: storeSharing });

/** The phone counts the rides of a day; the count is kept for whoever shows it. */
setDayNotes(({ vid, sdt, rideCount }) => {
  const days = RealmWrapper.file.objects('ServerDailyRide');
  const day = days.filtered('vid == $0 AND sdt == $1', vid, sdt).at(0);
  RealmWrapper.file.write(() => {
    if (day) day.rideCount = rideCount;
    else RealmWrapper.file.create('ServerDailyRide', { vid, sdt, rideCount });
  });
});

whenUserLeaves(() => {
  const { file } = RealmWrapper;
  file.write(() => file.delete(file.objects('ServerDailyRide')));
  file
    .purge()
    .catch((error) => CL.logException('The days of the vehicles stay in the file', error));
});
