import { Realm, type Row, type Rows, type Values } from '../../store';
import { currentUser } from '../../store/selected';
import { SHARE_STATUS } from './rows';

const HOUR = 3600;

/** A share for some hours is over when they have passed, whether anybody has said so or not. */
const isRunning = ({ live, ts, duration }: Values<'TlLocationShare'>): boolean =>
  live && (!duration || ts + duration * HOUR > Date.now() / 1000);

/** The live shares by the user of a vehicle, as they are now. */
export const runningShares = (vid: number): Row<'TlLocationShare'>[] =>
  [...Realm.objects('TlLocationShare').filtered('vid == $0 AND live == true', vid)].filter(
    isRunning,
  );

/** Where phones of the user are, shared live in place of one vehicle, or of any. */
export function phoneShares(vid?: number): Rows<'RideShare'> {
  const live = Realm.objects('RideShare').filtered('live == true');
  return vid === undefined ? live : live.filtered('vid == $0', vid);
}

/** The past days of vehicles with a tracker that the user shares. */
export const sharedDays = (): Values<'TlLocationShare'>[] =>
  Realm.objects('TlLocationShare')
    .filtered('live == false AND status == $0', SHARE_STATUS.ACTIVE)
    .filtered('uid == $0', currentUser()?.idx ?? 0)
    .toJSON();

/** The live shares by others, as they are now, the newest last. */
export function sharedWithUser(): Values<'TlLocationShare'>[] {
  const user = currentUser()?.idx;
  return Realm.objects('TlLocationShare')
    .filtered('live == true AND status == $0', SHARE_STATUS.ACTIVE)
    .sorted('ts')
    .toJSON()
    .filter((share) => isRunning(share) && share.uid !== user);
}

/** What somebody else shared live is over; of what the user has removed nothing is kept. */
export const hasShareEnded = (tkn: string): boolean =>
  !!Realm.objectForPrimaryKey('TlLocationShare', tkn) &&
  !sharedWithUser().some((share) => share.tkn === tkn);
