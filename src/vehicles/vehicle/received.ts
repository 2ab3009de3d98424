import type { ServerRecord } from '../../base/bus';
import { isRecord } from '../../base/shapes';
import { Realm, syncRows } from '../../store';
import { REALM_KEY_VALUE_KEYS, vehConventions } from '../../store/constants';
import { forgetConnecting, noteConnected } from '../installation/stages';
import { forgetMissing } from '../tracker/unmapping';

const { publicTransport } = vehConventions;

/** A temporary registration stands in for the real one. */
export const toRow = ({ did, reg, treg, ...record }: ServerRecord) => ({
  ...record,
  did: did || null,
  reg: treg || reg,
  tempReg: !!treg,
});

/** Notes how far the installation of the vehicle's tracker has come, and what helps with it. */
function noteInstallation(record: ServerRecord): void {
  const { idx, inAppInstSpt, instStages, clbdByCrm, dev } = record;
  const vid = Number(idx);
  if (!vid) return;
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.IN_APP_SUPPORTED(vid), inAppInstSpt);
  const stage = Array.isArray(instStages) ? instStages.at(-1)?.stage : undefined;
  if (stage !== undefined && isRecord(dev)) forgetConnecting(dev.imei);
  if (clbdByCrm === true) return;
  if (Number.isInteger(stage)) {
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.CURRENT_INST_STEP(vid), stage + 1);
  } else if (isRecord(dev)) {
    noteConnected(vid, dev.imei);
  }
}

/** Brings the server's list into the store, and returns the trackers that came with it. */
export function storeVehicles(records: readonly ServerRecord[]): ServerRecord[] {
  forgetMissing(records);
  Realm.write(() => {
    syncRows('Bikes', records, {
      context: 'vehicles',
      prune: ['typ != $0', publicTransport],
      map: toRow,
    });
    records.forEach(noteInstallation);
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.NIMBO_INSTALLATION_MIGRATED, true);
  });
  return records
    .map(({ dev }) => dev as ServerRecord | null | undefined)
    .filter((device) => device != null && Object.keys(device).length > 0) as ServerRecord[];
}
