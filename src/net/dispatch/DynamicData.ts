import type { DynamicDataMessage, EventTable } from '../../app/bus';
import { Manager } from '../../app/Manager';
import { WS } from '../../app/services';
import { type Destinations, distribute } from './distribute';
import { StaticData } from './StaticData';

const nowhere = () => {};

/** In the order of the work. Features put their own destination in place of `nowhere`. */
const destinations: Destinations<DynamicDataMessage> = {
  lastSeen: nowhere,
  wirelessLastSeen: nowhere,
  isrMap: nowhere,
  msyncTS: (record) => StaticData.instance.onSyncTS(record),
  dealerCities: nowhere,
  syncIssueTs: nowhere,
  syncStatsData: nowhere,
};

/**
 * Takes members of the dynamic data into a feature, one line for each. `lastSeen` brings the last
 * pings along, in the message that is the second argument.
 */
export const receiveDynamicData = (own: Destinations<DynamicDataMessage>): void => {
  Object.assign(destinations, own);
};

/** Asks on every connection for what the phone has missed while it was offline. */
export class DynamicData extends Manager<DynamicData>() {
  protected override readonly events: EventTable = {
    WS_ONLINE_STATE: this.onWSReady,
    DYNAMIC_DATA: this.onDynamicDataWS,
  };

  onWSReady(isOnline: boolean): void {
    if (isOnline) WS.sendJson('getDynamicData');
  }

  onDynamicDataWS(message: DynamicDataMessage | null | undefined): void {
    if (message) distribute('dynamic data', message, destinations);
  }
}
