import type { DynamicDataMessage, EventTable } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { Outlet } from '../../base/Outlet';
import { WS } from '../../base/services';
import { distribute, type Receivers } from './distribute';
import { StaticData } from './StaticData';

/** The members in the order in which they are handed on. */
const MEMBERS = [
  'lastSeen',
  'wirelessLastSeen',
  'isrMap',
  'msyncTS',
  'dealerCities',
  'syncIssueTs',
  'syncStatsData',
] as const satisfies readonly (keyof DynamicDataMessage)[];

/**
 * Takes members of the dynamic data into a feature, one line for each. `lastSeen` brings the last
 * pings along, in the message that is the second argument.
 */
export const dynamicReceivers = new Outlet<Receivers<DynamicDataMessage>>();

dynamicReceivers.plug({ msyncTS: (record) => StaticData.instance.onSyncTS(record) });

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
    if (message) distribute('dynamic data', message, MEMBERS, dynamicReceivers);
  }
}
