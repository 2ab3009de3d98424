import { EVENT_TYPES, type ServerRecord } from '../../base/bus';
import { EE } from '../../base/services';
import { Realm, syncRows } from '../../store';

const context = 'shares';

const ENDED = 0;
const ACTIVE = 1;

/** Everything that the servers know of the shares by and with the user. */
interface Sharing {
  active?: readonly ServerRecord[];
  /** Ended shares, by the vehicle that they showed. */
  inactive?: readonly (ServerRecord & { stats?: readonly ServerRecord[] })[];
  veh?: readonly ServerRecord[];
}

/** The row of a share as a server describes it. Only a share of past rides has a title and a span. */
export function getSharingDbObj(share: ServerRecord, hasEnded = false) {
  const { tkn, vid, uid, fn, vtyp, duration, uh, mo, ts, title = null, tsFr, tsTo } = share;
  const live = share.liveSharing ?? false;
  return {
    tkn,
    vid,
    uid,
    fn,
    vtyp,
    duration,
    live,
    shareUh: uh,
    sBikeMo: mo,
    ts: Number(ts) / 1000,
    status: hasEnded ? ENDED : ACTIVE,
    ...(!live && { title, tsFr, tsTo }),
  };
}

export const storeShare = (row: ServerRecord) => syncRows('TlLocationShare', [row], { context })[0];

export function removeShare(tkn: string): void {
  const row = Realm.objectForPrimaryKey('TlLocationShare', tkn);
  if (row) Realm.write(() => Realm.delete(row));
}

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
function nameVehicles(vehicles: readonly ServerRecord[]): void {
  const named = new Map(vehicles.map((vehicle) => [Number(vehicle.idx), vehicle]));
  const rows = Realm.objects('TlLocationShare').toJSON();
  const changes = rows.flatMap(({ tkn, vid, vtyp }) => {
    const vehicle = named.get(vid);
    if (!vehicle) return [];
    const { reg, treg, mo, typ } = vehicle;
    return [{ tkn, sBikeReg: reg || treg, sBikeMo: mo, vtyp: typ || vtyp }];
  });
  syncRows('TlLocationShare', changes, { context });
}

/** Takes the servers' whole list: a live share that it lacks has ended. */
export function storeSharing({ active = [], inactive = [], veh = [] }: Sharing): void {
  const ended = inactive.flatMap(({ stats = [], vid, uid, uh }) =>
    stats.map((share) => getSharingDbObj({ ...share, vid, uid, uh }, true)),
  );
  Realm.write(() => {
    syncRows(
      'TlLocationShare',
      active.map((share) => getSharingDbObj(share)),
      { context, prune: ['live == true'] },
    );
    syncRows('TlLocationShare', ended, {
      context,
      ...(!ended.length && { prune: ['status != $0', ACTIVE] }),
    });
    if (active.length) storeViewers(active);
    nameVehicles(veh);
  });
  EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED);
  EE.emitEvent(EVENT_TYPES.SHARED_WITH_ME_DATA);
}
