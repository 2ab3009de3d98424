import { EVENT_TYPES, type ServerRecord } from '../../base/bus';
import { EE } from '../../base/services';
import { Realm, syncRows } from '../../store';

const context = 'shares with the user';

/** Whether a share runs, and if not whether the phone has all its rides. */
export const RECEIVED = { ACTIVE: 1, COMPLETE: 0, ENDED: -1 } as const;

/** What others share of their rides, as the servers list it. */
interface Received {
  active?: readonly ServerRecord[];
  /** Ended shares, by the rides that they showed. */
  inactive?: readonly (ServerRecord & { stats?: readonly ServerRecord[] })[];
  veh?: readonly ServerRecord[];
}

const ids = (rid: unknown): number[] =>
  Array.isArray(rid) ? rid.filter((id) => typeof id === 'number') : [];

/** What an ended share is worth: its rides may be on the phone. */
export function endedStatus(rid: unknown): number {
  const rides = ids(rid);
  const isThere = (id: number) => id > 0 && !!Realm.objectForPrimaryKey('Rides', id);
  return rides.length && rides.every(isThere) ? RECEIVED.COMPLETE : RECEIVED.ENDED;
}

const rowOf = ({ tkn, rid, vid, uh, ts, rTitle }: ServerRecord, status: number) => ({
  tkn,
  rid: ids(rid),
  vid,
  shareUh: uh,
  status,
  ts: Math.floor(Number(ts) / 1000),
  // A live share has no title.
  ...(ids(rid)[0] ? { rTitle: rTitle ?? null } : {}),
});

/** Keeps shared rides that were found by the link to them. */
export const storeRideShare = (share: ServerRecord, vehicle: object) =>
  syncRows('SharedWithMe', [{ ...rowOf(share, RECEIVED.ACTIVE), ...vehicle }], { context })[0];

/** The shared vehicles as they are called now. */
function nameVehicles(vehicles: readonly ServerRecord[]): void {
  const named = new Map(vehicles.map((vehicle) => [Number(vehicle.idx), vehicle]));
  Realm.write(() => {
    for (const share of [...Realm.objects('SharedWithMe')]) {
      const { reg, treg, mo } = named.get(share.vid) ?? {};
      if (named.has(share.vid)) {
        Object.assign(share, { sBikeReg: (reg || treg) ?? null, sBikeMo: mo ?? null });
      }
    }
  });
}

/** Takes the servers' whole list of the rides that others share with the user. */
export function storeReceived({ active = [], inactive = [], veh = [] }: Received): void {
  const ended = inactive.flatMap(({ stats = [], rid, vid, uh, rTitle }) =>
    stats.map(({ tkn, ts }) => rowOf({ tkn, ts, rid, vid, uh, rTitle }, endedStatus(rid))),
  );
  const running = active.map((share) => rowOf(share, RECEIVED.ACTIVE));
  syncRows('SharedWithMe', ended, {
    context,
    ...(!ended.length && { prune: ['status != $0', RECEIVED.ACTIVE] }),
  });
  syncRows('SharedWithMe', running, { context });
  nameVehicles(veh);
  EE.emitEvent(EVENT_TYPES.SHARED_WITH_ME_DATA);
}
