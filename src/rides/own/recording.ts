import { listen } from '../../base/bus';
import { EB, NativeBL } from '../../host';
import { failureText, type Replay } from '../../net';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS, RIDE_STATE, RIDE_TYPE } from '../../store/constants';
import { Common } from '../../users';
import { Rides } from '../Rides';
import { STOP_PATH, tellStop } from './api';
import { THIS_PHONE } from './list';
import { type ActiveRide, activeRide, LEAST_POINTS } from './rows';

type RecordedType = ActiveRide['type'];

/** What the phone tells of a ride that is over. */
interface FinalRide {
  idx: number;
  vid: number;
  typ: number;
  ec: number;
  tag?: string;
}

function nextId(type: RecordedType): number {
  if (type === RIDE_TYPE.OFFLINE) return Math.round(Date.now() / 1000);
  return (Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.NEG_RIDE_COUNTER) ?? 0) - 1;
}

/**
 * The phone's word that it records, or false when it refuses; an event then says why. What the phone has
 * to say of the ride follows at once, so `onStarted` does not wait for the promise.
 */
const start = (ride: { rid: number; vid: number; typ: number }, onStarted: () => void) =>
  new Promise<boolean>((resolve) => {
    const stop = listen({ INVALID_NR_OP: () => end(false) });
    const end = (isStarted: boolean) => {
      stop();
      resolve(isStarted);
    };
    NativeBL.startRide(ride, () => {
      onStarted();
      end(true);
    });
  });

interface NewRide {
  vid: number;
  type: RecordedType;
  /** One of `publicTransportOptions`. */
  pubTransType?: number;
}

/** Has the phone record a ride, and keeps it once the phone does. */
export async function startRecording({
  vid,
  type,
  pubTransType,
}: NewRide): Promise<ActiveRide | undefined> {
  const idx = nextId(type);
  const keep = () =>
    Realm.write(() => {
      const ride = { idx, vid, isa: true, app: true, sdt: 0, state: RIDE_STATE.NEW, pubTransType };
      if (type === RIDE_TYPE.OFFLINE) {
        Realm.create('LocalRides', ride, true);
        return;
      }
      Realm.create('Rides', { ...ride, did: THIS_PHONE, visible: true }, true);
      Realm.setKeyValue(REALM_KEY_VALUE_KEYS.NEG_RIDE_COUNTER, idx, true);
    });
  if (!(await start({ rid: idx, vid, typ: type }, keep))) return undefined;
  EB.sendMessage({ action: 'refreshNativeRide' });
  return activeRide(vid);
}

/** Ends a recording on the phone. One that it knows no more of is taken as it was kept. */
const end = ({ ride, type }: ActiveRide, tag: string) =>
  new Promise<FinalRide>((resolve) => {
    const { idx, vid, ec } = ride;
    NativeBL.stopRide({ typ: type, rid: idx, tag }, (text) => {
      const final = text ? (JSON.parse(text) as FinalRide) : { idx, vid, ec: ec ?? 0, typ: type };
      resolve({ ...final, tag });
    });
  });

/** Tells the server on the next connection what it could not be told now. */
function tellLater(vid: number, tag: string): void {
  Common.instance.offlineData.saveOfflineData(STOP_PATH, { vid, tag });
}

export async function replayStop({ data, offlineId }: Replay): Promise<void> {
  const { vid, tag } = data as { vid: number; tag: string };
  if (activeRide(vid)?.type === RIDE_TYPE.ONLINE) {
    // It names only the vehicle, and would end this ride in place of the earlier one, which ends with its way.
    Common.instance.offlineData.deleteOfflineData(offlineId, true);
    return;
  }
  const { outcome } = await tellStop(vid, tag);
  // Whatever the server says, there is nobody left to do anything about it.
  if (outcome === 'answer') Common.instance.offlineData.deleteOfflineData(offlineId, true);
}

/**
 * The ride is over, and gone when the phone has found no way to keep; or the server says why it is not
 * over, and then only the server is asked once more.
 */
type StopOutcome = { isStopped: true; isGone?: true } | { isStopped: false; text: string };

/** Ends the ride that the phone records for a vehicle. */
export async function stopRecording(vid: number, tag: string): Promise<StopOutcome> {
  const active = activeRide(vid);
  if (!active) return { isStopped: true };
  const isOffline = active.type === RIDE_TYPE.OFFLINE;
  if (isOffline || active.ride.state !== RIDE_STATE.STOPPING) {
    const final = await end(active, tag);
    if (isOffline) return file(final);
    keepFinal(final);
  }
  const ride = finalOf(vid);
  if (!ride) return { isStopped: true };
  const answer = await tellStop(vid, tag);
  if (answer.outcome === 'answer' && !answer.ok) {
    return { isStopped: false, text: failureText(answer) };
  }
  // The server learns of a ride that it does not know yet when that is sent to it.
  if (!answer.ok && ride.idx > 0) tellLater(vid, tag);
  return file({ ...(finalOf(vid) ?? ride), tag });
}

/** Whatever happens next, the ride is kept as the phone has ended it. */
function keepFinal(final: FinalRide): void {
  // It may have got its number from the server while the phone ended it.
  const idx = activeRide(final.vid)?.ride.idx ?? final.idx;
  Realm.write(() => {
    Realm.create('Rides', { ...final, idx, state: RIDE_STATE.STOPPING }, true);
  });
}

function finalOf(vid: number): FinalRide | undefined {
  const active = activeRide(vid);
  if (active?.type !== RIDE_TYPE.ONLINE) return undefined;
  const { ec, ...ride } = active.ride.toJSON();
  return { ...ride, ec: ec ?? 0, typ: RIDE_TYPE.ONLINE, tag: ride.tag ?? undefined };
}

function file(ride: FinalRide): StopOutcome {
  EB.sendMessage({ action: 'refreshNativeRide' });
  Rides.instance.onNativeRideStop(ride);
  return { isStopped: true, ...(ride.ec < LEAST_POINTS && { isGone: true }) };
}
