import { Realm, type Values } from '../../../store';
import { PRODUCTS } from '../../../store/constants';
import { sharedDays } from '../../sharing/running';

/** A share as the page that shows it gets it; times in epoch seconds. */
export interface ShownShare {
  tkn: string;
  vid: number;
  /** Who shares, or what the user calls it. */
  shareUh?: string | null;
  sBikeMo?: string | null;
  sBikeReg?: string | null;
  vtyp?: number | null;
  /** The span of time that is shared. */
  tsFr?: number | null;
  tsTo?: number | null;
  /** The rides of a phone that are shared. */
  rid?: readonly (number | null)[];
}

/** Something past that the user shares. */
export interface OwnShare extends ShownShare {
  title: string;
  /** When it was shared. */
  ts: number;
  did?: number | null;
  from: number;
  to: number;
}

/** From the start of the first ride to the end of the last, as far as the phone knows them. */
export function spanOfRides(ids: readonly (number | null)[]): { from: number; to: number } {
  const rides = ids.flatMap((id) => {
    const ride = Realm.objectForPrimaryKey('Rides', id ?? undefined);
    return ride?.rdy && ride.sdt && ride.edt ? { from: ride.sdt, to: ride.edt } : [];
  });
  if (!rides.length) return { from: 0, to: 0 };
  return {
    from: Math.min(...rides.map(({ from }) => from)),
    to: Math.max(...rides.map(({ to }) => to)),
  };
}

/** What the user shares of the past of the own vehicles, the newest first. */
export function ownShares(selected: Values<'Bikes'> | undefined): OwnShare[] {
  const shares: Omit<OwnShare, 'sBikeMo'>[] =
    selected?.prod === PRODUCTS.TarvoHW
      ? sharedDays().map(({ tkn, vid, ts, tsFr, tsTo, title }) => ({
          ...{ tkn, vid, ts, tsFr, tsTo, title: title ?? '' },
          from: tsFr ?? 0,
          to: tsTo ?? 0,
        }))
      : Realm.objects('RideShare')
          .filtered('live == false')
          .toJSON()
          .map(({ tkn, vid, ts, rid, did, rTitle }) => ({
            ...{ tkn, vid, ts, rid, did, title: rTitle ?? '' },
            ...spanOfRides(rid),
          }));
  return shares
    .flatMap((share) => {
      const vehicle = Realm.objectForPrimaryKey('Bikes', share.vid);
      if (!vehicle || !share.from || !share.to) return [];
      const { mo, reg, typ } = vehicle;
      return { ...share, sBikeMo: mo, sBikeReg: reg, vtyp: typ, shareUh: share.title };
    })
    .sort((a, b) => b.ts - a.ts);
}
