import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { EB, NativeBL } from '../../host';
import { Realm, type Row } from '../../store';
import { RIDE_TYPE, vehConventions } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { deleteOnServer, uploadRides } from './api';

interface Accepted {
  /** By which the servers know the ride, and the phone did. */
  idx: number;
  appidx: number;
}

type Recorded = Row<'Rides'> | Row<'LocalRides'>;

/** Asks the phone when a ride began of which only that is missing. */
const askStart = (ride: Recorded, typ: number) =>
  new Promise<void>((resolve) =>
    NativeBL.getSDT({ rid: ride.idx, typ }, (start) => {
      if (start && ride.isValid()) {
        Realm.write(() => {
          ride.sdt = Math.floor(start);
        });
      }
      resolve();
    }),
  );

async function askStarts(): Promise<void> {
  const online = Realm.objects('Rides').filtered('idx < 0 AND sdt <= 0');
  const offline = Realm.objects('LocalRides').filtered('sdt == 0');
  for (const ride of [...online]) await askStart(ride, RIDE_TYPE.ONLINE);
  for (const ride of [...offline]) await askStart(ride, RIDE_TYPE.OFFLINE);
}

const describe = ({ idx, vid, sdt, edt, pubTransType, tag }: Row<'Rides'>) => ({
  idx,
  vid,
  sdt,
  edt,
  isApp: true,
  pubTransType,
  typ: Realm.objectForPrimaryKey('Bikes', vid)?.typ ?? vehConventions.bike,
  tag,
});

/** Gives the accepted rides their numbers, and tells whether one of them can be shown now. */
function renumber(accepted: readonly Accepted[]): boolean {
  const unknown: number[] = [];
  let isReady = false;
  Realm.write(() => {
    for (const { idx, appidx } of accepted) {
      const before = Realm.objectForPrimaryKey('Rides', appidx);
      if (before) {
        const ride = Realm.create('Rides', { ...before.toJSON(), idx }, true);
        Realm.delete(before);
        isReady ||= ride.rdy;
      } else if (!Realm.objectForPrimaryKey('Rides', idx)) unknown.push(idx);
    }
  });
  // It was given up while the servers took it in.
  if (unknown.length) deleteOnServer(unknown);
  return isReady;
}

/** Sends what has not been sent; true when one of the rides can be shown now. */
async function send(): Promise<boolean> {
  const user = currentUser()?.idx;
  await askStarts();
  const rides = Realm.objects('Rides').filtered(
    'idx < 0 AND sdt > 0 AND upgerr == false AND isa == true',
  );
  if (!user || !rides.length) return false;
  const { ok, data } = await uploadRides(rides.map(describe));
  if (!ok || currentUser()?.idx !== user) return false;

  const answers = data.map(({ idx, appidx }) => ({ idx: Number(idx), appidx: Number(appidx) }));
  const accepted = answers.filter(({ idx, appidx }) => idx > 0 && appidx < 0);
  const refused = answers.flatMap(
    ({ idx }) => (idx <= 0 && Realm.objectForPrimaryKey('Rides', idx)) || [],
  );
  if (refused.length) {
    Realm.write(() => {
      for (const ride of refused) ride.upgerr = true;
    });
  }
  if (!accepted.length) return false;
  await new Promise<void>((resolve) => NativeBL.upgradeRide(accepted, resolve));
  if (currentUser()?.idx !== user) return false;
  const isReady = renumber(accepted);
  EB.sendMessage({ action: 'refreshNativeRide' });
  EE.emitEvent(EVENT_TYPES.REFRESH_UNSYNC_RIDES);
  return isReady;
}

let sending: Promise<boolean> | undefined;
let isAskedAgain = false;

/**
 * Brings the rides that the phone has recorded to the servers. Two uploads at once would bring a ride
 * there twice: what is asked for meanwhile follows as one more.
 */
export function upload(): Promise<boolean> {
  if (sending) {
    isAskedAgain = true;
    return sending;
  }
  const run = async () => {
    let isReady = false;
    do {
      isAskedAgain = false;
      isReady = (await send()) || isReady;
    } while (isAskedAgain);
    return isReady;
  };
  sending = run().finally(() => {
    sending = undefined;
  });
  return sending;
}
