import type { ServerRecord } from '../../base/bus';
import { Realm, syncRows } from '../../store';
import { vehConventions } from '../../store/constants';

const { publicTransport } = vehConventions;

/** The vehicles of the user. Rides by public transport belong to an entry that is none. */
export const ownVehicles = () => Realm.objects('Bikes').filtered('typ != $0', publicTransport);

/** A temporary registration stands in for the real one. */
export const toRow = ({ did, reg, treg, ...record }: ServerRecord) => ({
  ...record,
  did: did || null,
  reg: treg || reg,
  tempReg: !!treg,
});

/** Notes how far the installation of the vehicle's tracker has come, and what helps with it. */
function noteInstallation({ idx, inAppInstSpt, instStages, clbdByCrm }: ServerRecord): void {
  Realm.setKeyValue(`IN_APP_SUPPORTED_${idx}`, inAppInstSpt);
  const stage = Array.isArray(instStages) ? instStages.at(-1)?.stage : undefined;
  if (Number.isInteger(stage) && clbdByCrm !== true) {
    Realm.setKeyValue(`CURRENT_INST_STEP_${idx}`, stage + 1);
  }
}

/** Brings the server's list into the store, and returns the trackers that came with it. */
export function storeVehicles(records: readonly ServerRecord[]): ServerRecord[] {
  Realm.write(() => {
    syncRows('Bikes', records, {
      context: 'vehicles',
      prune: ['typ != $0', publicTransport],
      map: toRow,
    });
    records.forEach(noteInstallation);
    Realm.setKeyValue('nimboInstallationMigrated', true);
  });
  return records
    .map(({ dev }) => dev as ServerRecord | null | undefined)
    .filter((device) => device != null && Object.keys(device).length > 0) as ServerRecord[];
}
