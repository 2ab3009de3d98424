import { CL } from '../../base/services';
import { EB } from '../../host';

/** Between two positions, in ms. */
const INTERVAL = 1000;

/** The phone tells the servers where it is from now on, in place of a vehicle. */
export function sharePosition(vid: number): void {
  EB.sendMessage({ action: 'startLocUpdates', data: { locReqInterval: INTERVAL } });
  EB.sendMessage({ action: 'startLocShare', data: { vid } });
  CL.logCustom(CL.analyticsEvents.button_click.startLocationShare);
}

export function endSharedPosition(): void {
  EB.sendMessage({ action: 'stopLocShare' });
  CL.logCustom(CL.analyticsEvents.button_click.stopLocationShare);
}
