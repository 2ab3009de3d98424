import type { VehiclePing } from '../../base/bus';
import { RDH, WS_S } from '../../base/services';
import { isRunning } from '../../rides';
import { Realm, syncRows } from '../../store';
import type { SharedVehicle } from '../mapVehicle';

/** The vehicles that others share live and that the user has not hidden, by id. */
export function sharedVehicles(): Map<number, SharedVehicle> {
  const shares = Realm.objects('TlLocationShare')
    .filtered('live == true AND status == 1 AND shouldPlot == true')
    .sorted('ts')
    .toJSON();
  const others = shares.filter((share) => isRunning(share) && share.uid !== RDH.userInRealm?.idx);
  return new Map(others.map((share) => [share.vid, share]));
}

/** Has the server tell where a shared vehicle is, at once and from then on. */
export const follow = ({ tkn }: SharedVehicle) =>
  WS_S.sendJson('timelineSharingSubscribe', { tkn });

export const lastSeenOf = (vid: number): VehiclePing | undefined =>
  Realm.objects('LastSeen').filtered('vid == $0', vid).toJSON()[0];

/** Keeps where a shared vehicle was last; false when nobody shares it with the user. */
export function keepPosition(ping: VehiclePing): boolean {
  if (!Realm.objects('TlLocationShare').filtered('vid == $0', ping.vid).length) return false;
  if ((lastSeenOf(ping.vid)?.ts ?? 0) > ping.ts) return true;
  const row = { ...ping, spd: ping.spd ?? 0, hepe: ping.hepe ?? 0 };
  return syncRows('LastSeen', [row], { context: 'shared vehicle' }).length > 0;
}
