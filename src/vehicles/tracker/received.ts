import type { ServerRecord } from '../../base/bus';
import { WS } from '../../base/services';
import { Realm, syncRows } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';

/** Tells the server of engine locks that this phone has set while the tracker was offline. */
function reportRelays(records: readonly ServerRecord[]): void {
  const seen = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.BT_RELAY_COUNT);
  if (!Array.isArray(seen)) return;
  for (const { idx, rlc } of records) {
    for (const { did, RLYS, RLYC } of seen) {
      if (did !== Number(idx) || !(Number(RLYC) > Number(rlc))) continue;
      WS.sendJson('bt_relay', { idx: did, state: Number(RLYS), count: Number(RLYC) });
    }
  }
}

/** Takes the server's whole list: trackers that it lacks are gone. */
export function storeDevices(records: readonly ServerRecord[]): void {
  syncRows('Device', records, { context: 'trackers', prune: true });
  reportRelays(records);
}
