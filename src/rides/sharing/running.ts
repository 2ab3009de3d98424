import { Realm, type Row, type Values } from '../../store';
import { currentUser } from '../../store/selected';

const HOUR = 3600;

/** A share for some hours is over when they have passed, whether anybody has said so or not. */
export const isRunning = ({ live, ts, duration }: Values<'TlLocationShare'>): boolean =>
  live && (!duration || ts + duration * HOUR > Date.now() / 1000);

/** The live shares by the user of a vehicle, as they are now. */
export const runningShares = (vid: number): Row<'TlLocationShare'>[] =>
  [...Realm.objects('TlLocationShare').filtered('vid == $0 AND live == true', vid)].filter(
    isRunning,
  );

/** The live shares by others, as they are now, the newest last. */
export function sharedWithUser(): Values<'TlLocationShare'>[] {
  const user = currentUser()?.idx;
  return Realm.objects('TlLocationShare')
    .filtered('live == true AND status == 1')
    .sorted('ts')
    .toJSON()
    .filter((share) => isRunning(share) && share.uid !== user);
}
