import { EVENT_TYPES, type ServerRecord } from '../../base/bus';
import { EE } from '../../base/services';
import { Realm, syncRows } from '../../store';
import { isStillShared } from './ended';
import { getSharingDbObj, rideShareRow, SHARE_STATUS } from './rows';
import { sharedDays } from './running';

const context = 'list of shares';

/** Everything that the servers know of one kind of shares. */
interface ShareList {
  active?: readonly ServerRecord[];
  /** Ended shares, by what they showed. */
  inactive?: readonly (ServerRecord & { stats?: readonly ServerRecord[] })[];
  veh?: readonly ServerRecord[];
}

/** The kinds by their tables: what a row is made of, and which rows end when the list lacks them. */
const KINDS = {
  /** Where a vehicle is or was; by the user and by others. */
  TlLocationShare: { rowOf: getSharingDbObj, ending: ['live == true'] },
  /** Rides that the phones of others have recorded. */
  SharedWithMe: { rowOf: rideShareRow, ending: undefined },
} as const;

/** Who has looked at a share. */
function storeViewers(shares: readonly ServerRecord[]): void {
  Realm.delete(Realm.objects('SharedWithUsers'));
  for (const { tkn, sharedUsers } of shares) {
    for (const { mob, nm } of (sharedUsers ?? []) as readonly ServerRecord[]) {
      if (!mob) continue;
      Realm.create('SharedWithUsers', {
        mob: String(mob),
        nm: String(nm ?? ''),
        tkn: String(tkn),
      });
    }
  }
}

/** The shared vehicles as they are called now. */
function nameVehicles(table: keyof typeof KINDS, vehicles: readonly ServerRecord[]): void {
  const named = new Map(vehicles.map((vehicle) => [Number(vehicle.idx), vehicle]));
  const changes = Realm.objects(table)
    .toJSON()
    .flatMap(({ tkn, vid }) => {
      const vehicle = named.get(vid);
      if (!vehicle) return [];
      const { reg, treg, mo, typ } = vehicle;
      return [{ tkn, sBikeReg: reg || treg, sBikeMo: mo, vtyp: typ || undefined }];
    });
  syncRows(table, changes, { context });
}

/** Past days that the user shares may go on without being listed: the servers are asked for each. */
function reviewPast(listed: readonly ServerRecord[]): void {
  for (const { tkn } of sharedDays()) {
    if (!listed.some((share) => share.tkn === tkn)) isStillShared(tkn);
  }
}

/** Takes the servers' whole list of one kind of shares. */
export const storeShares =
  (table: keyof typeof KINDS) =>
  ({ active = [], inactive = [], veh = [] }: ShareList): void => {
    const { rowOf, ending } = KINDS[table];
    const isOfVehicles = table === 'TlLocationShare';
    const running = active.map((share) => rowOf(share));
    const ended = inactive.flatMap(({ stats = [], ...common }) =>
      stats.map((share) => rowOf({ ...share, ...common }, true)),
    );
    Realm.write(() => {
      syncRows(table, running, { context, prune: ending });
      syncRows(table, ended, {
        context,
        prune: ended.length ? undefined : ['status != $0', SHARE_STATUS.ACTIVE],
      });
      if (isOfVehicles && active.length) storeViewers(active);
      nameVehicles(table, veh);
    });
    if (isOfVehicles) {
      reviewPast(active);
      EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED);
    }
    EE.emitEvent(EVENT_TYPES.SHARED_WITH_ME_DATA);
  };
