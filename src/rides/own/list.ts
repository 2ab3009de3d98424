import type { ServerRecord } from '../../base/bus';
import { Realm, syncRows } from '../../store';
import { REALM_KEY_VALUE_KEYS, RIDE_STATE } from '../../store/constants';
import type { RideList } from './api';

const context = 'list of rides';
/** The device of what this phone has recorded. */
export const THIS_PHONE = -2;
const { GOT_OLDEST_RID } = REALM_KEY_VALUE_KEYS;

/** What the phone has of the rides that phones have recorded; nothing when no vehicle has such. */
export function knownRides() {
  const vehicles = Realm.objects('Bikes').filtered('did == null');
  if (!vehicles.length) return undefined;
  const told = Realm.objects('Rides').filtered(
    '(did != $0 OR did == null) AND own == true',
    THIS_PHONE,
  );
  const vidMap = Object.fromEntries(
    vehicles.map(({ idx }) => [idx, told.filtered('vid == $0', idx).max('idx') ?? 0]),
  );
  const unclear = told.filtered('rdy == true AND runningTime == null').sorted('idx', true);
  return {
    vidMap,
    ...(!Realm.getValueFromKeyValue(GOT_OLDEST_RID) && { oldestRidWithRunningTime: true as const }),
    ...(unclear.length && { ridsWithoutRunningTime: unclear.map(({ idx }) => idx) }),
  };
}

/** Older rides have no running time, and never get one. */
function markOlderRides(oldest: number | undefined): void {
  if (!oldest) return;
  const older = Realm.objects('Rides').filtered('idx < $0 AND runningTime == null', oldest);
  Realm.write(() => {
    for (const ride of [...older]) ride.runningTime = -1;
    Realm.setKeyValue(GOT_OLDEST_RID, true, true);
  });
}

const LIVE = 0;
const ids = (rid: unknown): number[] =>
  Array.isArray(rid) ? rid.filter((id) => typeof id === 'number') : [];

/** The row of a share by the user: of rides, or of the phone's position in their place. */
export const ownShare = (share: ServerRecord) => {
  const rid = ids(share.rid);
  return {
    ...share,
    rid,
    live: rid.length === 1 && rid[0] === LIVE,
    ts: Math.floor(Number(share.ts) / 1000),
    rTitle: share.rTitle ?? null,
  };
};

export const knownShares = (): string[] => Realm.objects('RideShare').map(({ tkn }) => tkn);

/**
 * Keeps what the servers list, and returns which shared rides the phone does not know. A share that has
 * begun or ended since the list was asked for is known better than the list has it.
 */
export function storeList(list: RideList, sharesBefore: readonly string[]): number[] {
  const { rides = [], sharedRides = [], rideWithRunningTime = [] } = list;
  const recorded = Realm.objects('Rides')
    .filtered('state != $0', RIDE_STATE.SERVER)
    .map(({ idx }) => idx);
  const ended = sharesBefore.filter((tkn) => !Realm.objectForPrimaryKey('RideShare', tkn));
  const begun = Realm.objects('RideShare')
    .toJSON()
    .filter(({ tkn }) => !sharesBefore.includes(tkn));
  const listed = sharedRides.filter(({ tkn }) => !ended.includes(String(tkn))).map(ownShare);
  Realm.write(() => {
    syncRows('Rides', rideWithRunningTime, { context });
    syncRows(
      'Rides',
      rides.filter(({ idx }) => !recorded.includes(idx as number)),
      {
        context,
        map: ({ idx, vid, sdt, app, tag, did, runningTime, pubTransType }) => ({
          idx,
          vid,
          sdt,
          app,
          tag,
          did: did ?? null,
          runningTime: runningTime ?? null,
          pubTransType: pubTransType ?? null,
          isa: true,
          visible: true,
          own: true,
          state: RIDE_STATE.SERVER,
        }),
      },
    );
    syncRows('RideShare', [...listed, ...begun], { context, prune: true });
  });
  markOlderRides(list.oldestRidWithRunningTime?.rid);
  const ofPhones = sharedRides.filter(({ did }) => !(Number(did) > 0));
  return ofPhones
    .flatMap(({ rid }) => ids(rid))
    .filter((id) => id !== LIVE && !Realm.objectForPrimaryKey('Rides', id));
}

/** Own rides that are shared, and of which the phone knew nothing. */
export function storeSharedRides(rides: readonly ServerRecord[]): void {
  syncRows('Rides', rides, {
    context: 'shared rides',
    map: ({ idx, vid, sdt, did, runningTime, pubTransType }) => ({
      idx,
      vid,
      sdt,
      did,
      runningTime: runningTime ?? null,
      pubTransType: pubTransType ?? null,
      isa: true,
      share: true,
      own: true,
    }),
  });
}
