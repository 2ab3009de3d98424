import { CL } from '../base/services';
import { type DayNote, phoneData } from '../host';
import type { RecordedRide } from '../host/rideStore/types';
import { connectionChores, replayers, staticReceivers } from '../net';
import { getLabel, Realm, RealmWrapper } from '../store';
import { leavingChores, leavingMatters, stayingChores } from '../users';
import { trackLook } from './days/look';
import { ridePictures } from './days/ridePictures';
import { fuelAt } from './needs';
import { STOP_PATH } from './own/api';
import { recordedRides, waitingRides } from './own/leaving';
import { replayStop } from './own/recording';
import { Rides } from './Rides';
import { storeShares } from './sharing/lists';
import * as phoneShare from './sharing/phoneShare';
import { Capture } from './video/Capture';

staticReceivers.plug({
  sharing: storeShares('TlLocationShare'),
  sharedWithMe: storeShares('SharedWithMe'),
});
replayers.plug({ [STOP_PATH]: replayStop });
connectionChores.plug({ upgradeRide: () => void Rides.instance.upgradeRide() });

const HALF_DAY = 43_200;

/** The phone counts the rides of a day; the count is kept for whoever shows it. No ride, no day. */
function noteDay({ vid, sdt, rideCount, refresh }: DayNote): void {
  // The phone may end what it has begun for a user who has left.
  if (!Realm.objectForPrimaryKey('Bikes', vid)) return;
  const { file } = RealmWrapper;
  const noted = file
    .objects('ServerDailyRide')
    .filtered('vid == $0 AND sdt >= $1 AND sdt < $2', vid, sdt - HALF_DAY, sdt + HALF_DAY);
  const day = noted.filtered('sdt == $0', sdt).at(0);
  // In another time zone the same day began at another second.
  const others = noted.filtered('sdt != $0', sdt);
  const isKnown = day?.rideCount === rideCount && !(day.refresh && refresh === false);
  if (rideCount ? isKnown && !others.length : !noted.length) return;
  file.write(() => {
    file.delete(rideCount ? others : noted);
    if (!rideCount) return;
    if (day) Object.assign(day, { rideCount, ...(refresh === false && { refresh }) });
    else file.create('ServerDailyRide', { vid, sdt, rideCount });
  });
}

function noteRide({ typ: _type, mang: _lean, ...ride }: RecordedRide): void {
  if (Realm.objectForPrimaryKey('LocalRides', ride.idx)) return;
  Realm.write(() => Realm.create('LocalRides', { ...ride, app: true }));
}

const startOfRide = (idx: number) => Realm.objectForPrimaryKey('Rides', idx)?.sdt;

/** A deleted ride leaves its row behind. */
const isDeletedRide = (idx: number) => Realm.objectForPrimaryKey('LocalRides', idx)?.isa === false;

/** What the phone says while it tells its way with the screen off. */
const WAY_TITLES = { ride: 'RIDE_IS_RECORDED', share: 'PLACE_IS_SHARED' } as const;

phoneData.plug({
  noteDay,
  noteRide,
  startOfRide,
  isDeletedRide,
  fuelAt,
  dayLook: trackLook,
  wayNotice: (purposes) => ({
    title: purposes.map((purpose) => getLabel(WAY_TITLES[purpose])).join(' · '),
    text: getLabel('TAP_TO_OPEN'),
  }),
  keepScreenOn: () => getLabel('KEEP_SCREEN_ON'),
  linkIsCopied: () => getLabel('LINK_COPIED'),
});

function forgetDays(): void {
  const { file } = RealmWrapper;
  file.write(() => file.delete(file.objects('ServerDailyRide')));
  file
    .purge()
    .catch((error) => CL.logException('The days of the vehicles stay in the file', error));
}
leavingMatters.plug({ recordedRides, waitingRides, phoneShare: phoneShare.leaving });
stayingChores.plug({ phoneShare: phoneShare.restart });
leavingChores.plug({
  forgetDays,
  ridePictures: ridePictures.forget,
  video: () => Capture.instance?.stopCapture(),
});
