import { EVENT_TYPES, type PhoneRide } from '../../base/bus';
import { EE } from '../../base/services';
import { NativeBL } from '../../host';
import { getLoaderInstance } from '../../net';
import { Realm } from '../../store';
import { RIDE_STATE, RIDE_TYPE } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { activeRide, LEAST_POINTS } from './rows';

/** A ride as the phone has ended it, with all that it knows of it. */
export type FinishedRide = PhoneRide & Readonly<Record<string, unknown>>;

const tableOf = ({ typ }: Pick<PhoneRide, 'typ'>) =>
  typ === RIDE_TYPE.ONLINE ? 'Rides' : 'LocalRides';

/** Its row may have got another number since the phone has heard of it. */
function withCurrentId<Ride extends PhoneRide>(ride: Ride): Ride {
  if (Realm.objectForPrimaryKey(tableOf(ride), ride.idx)) return ride;
  const active = activeRide(ride.vid);
  return active?.type === ride.typ ? { ...ride, idx: active.ride.idx } : ride;
}

const change = (ride: Pick<PhoneRide, 'idx' | 'typ'>, changes: object = {}) =>
  Realm.create(tableOf(ride), { ...ride, ...changes }, true);

/** The phone records: the ride has begun. */
export function onStart(started: PhoneRide): void {
  const ride = withCurrentId(started);
  Realm.write(() => change(ride, { state: RIDE_STATE.STARTED }));
  EE.emitEvent(EVENT_TYPES.ON_NATIVE_RIDE_START, ride);
}

/** The phone knows now when it began. */
export function onStartTime(ride: Pick<PhoneRide, 'idx' | 'typ' | 'sdt'>): void {
  if (Realm.objectForPrimaryKey(tableOf(ride), ride.idx)) Realm.write(() => change(ride));
}

/** Keeps a ride that has ended, and returns it when there is a way to show. */
export function onStop(ended: FinishedRide): FinishedRide | undefined {
  if (!currentUser()) return undefined;
  const ride = withCurrentId(ended);
  const hasWay = (ride.ec ?? LEAST_POINTS) >= LEAST_POINTS;
  Realm.write(() => {
    const row = change(ride, { state: RIDE_STATE.STOPPED });
    if (!hasWay) Realm.delete(row);
  });
  if (ride.serverStopped) NativeBL.markSS({ rid: ride.idx });
  EE.emitEvent(EVENT_TYPES.ON_NATIVE_RIDE_STOP, ride);
  if (!hasWay) return undefined;
  getLoaderInstance().closeLoader();
  if (ride.typ === RIDE_TYPE.OFFLINE) EE.emitEvent(EVENT_TYPES.RIDE_STATS_COMPUTED, ride);
  return ride;
}
