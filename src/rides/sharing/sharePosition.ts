import { CL } from '../../base/services';
import { EB } from '../../host';
import { goOnWatchingFor, unwatchPhone, watchPhoneFor } from '../../platform/phonePositions';
import { Realm } from '../../store';

/** The phone tells the servers where it is from now on, in place of a vehicle. */
export function sharePosition(vid: number): void {
  watchPhoneFor('sharing');
  EB.sendMessage({ action: 'startLocShare', data: { vid } });
  CL.logCustom(CL.analyticsEvents.button_click.startLocationShare);
}

/**
 * The phone has gone on with that while the application was closed. After a log-in it does not begin
 * by itself: the share may be that of another phone of the same user.
 */
export function resumeSharedPosition(): void {
  if (Realm.objects('RideShare').filtered('live == true').length) goOnWatchingFor('sharing');
}

export function endSharedPosition(): void {
  EB.sendMessage({ action: 'stopLocShare' });
  unwatchPhone('sharing');
  CL.logCustom(CL.analyticsEvents.button_click.stopLocationShare);
}
