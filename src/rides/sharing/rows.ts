import type { ServerRecord } from '../../base/bus';
import { Realm, syncRows } from '../../store';

const context = 'shares';

/** Whether a share runs; the phone may not have all the rides of one that has ended. */
export const SHARE_STATUS = { ACTIVE: 1, ENDED: 0, INCOMPLETE: -1 } as const;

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
    status: hasEnded ? SHARE_STATUS.ENDED : SHARE_STATUS.ACTIVE,
    ...(!live && { title, tsFr, tsTo }),
  };
}

const ids = (rid: unknown): number[] =>
  Array.isArray(rid) ? rid.filter((id) => typeof id === 'number') : [];

/** What an ended share of rides is worth: they may be on the phone. */
function endedStatus(rid: unknown): number {
  const rides = ids(rid);
  const isThere = (id: number) => id > 0 && !!Realm.objectForPrimaryKey('Rides', id);
  return rides.length && rides.every(isThere) ? SHARE_STATUS.ENDED : SHARE_STATUS.INCOMPLETE;
}

/** The row of a share of rides that somebody's phone has recorded. */
export function rideShareRow(share: ServerRecord, hasEnded = false) {
  const { tkn, rid, vid, uh, ts, rTitle } = share;
  return {
    tkn,
    rid: ids(rid),
    vid,
    shareUh: uh,
    status: hasEnded ? endedStatus(rid) : SHARE_STATUS.ACTIVE,
    ts: Math.floor(Number(ts) / 1000),
    // A live share has no title.
    ...(ids(rid)[0] ? { rTitle: rTitle ?? null } : {}),
  };
}

export const storeShare = (row: ServerRecord) => syncRows('TlLocationShare', [row], { context })[0];

/** Keeps shared rides that were found by the link to them. */
export const storeRideShare = (share: ServerRecord, vehicle: object) =>
  syncRows('SharedWithMe', [{ ...rideShareRow(share), ...vehicle }], { context })[0];

/** Forgets what the user shares no more. */
export function removeShare(tkn: string): void {
  const rows = [
    Realm.objectForPrimaryKey('TlLocationShare', tkn),
    Realm.objectForPrimaryKey('RideShare', tkn),
  ].filter((row) => row !== undefined);
  Realm.write(() => Realm.delete(rows));
}

/** Somebody else's share has ended: it is kept, but listed no more. */
export function markEnded(tkn: string): void {
  const location = Realm.objectForPrimaryKey('TlLocationShare', tkn);
  const rides = Realm.objectForPrimaryKey('SharedWithMe', tkn);
  Realm.write(() => {
    if (location) location.status = SHARE_STATUS.ENDED;
    if (rides) rides.status = endedStatus(rides.rid);
  });
}
