import { EVENT_TYPES, type ServerRecord } from '../../app/bus';
import { EE } from '../../app/services';
import { receiveDynamicData, receiveStaticData } from '../../net';
import { Realm, syncRows } from '../../store';
import { vehConventions } from '../../store/constants';
import { DEALER_CITIES } from './dealers/rules';

const context = 'static data';
type Records = readonly ServerRecord[];

/** Keeps where the installation of a tracker goes on. */
function keepInstallationStep({ idx, instStages, clbdByCrm }: ServerRecord): void {
  const last = (instStages as { stage: number }[] | undefined)?.at(-1);
  if (last && !clbdByCrm) Realm.setKeyValue(`CURRENT_INST_STEP_${idx}`, last.stage + 1);
}

function storeVehicles(records: Records): void {
  syncRows('Bikes', records, {
    context,
    prune: ['typ != $0', vehConventions.publicTransport],
    map: ({ treg, reg, did, ...record }) => ({
      ...record,
      did: did || null,
      reg: treg ?? reg,
      tempReg: treg !== undefined,
    }),
  });
  const devices = records.flatMap(({ dev }) => (dev ? [dev as ServerRecord] : []));
  syncRows('Device', devices, { context, prune: true });
  records.forEach(keepInstallationStep);
  EE.emitEvent(EVENT_TYPES.REFRESH_BIKES);
}

// What the first steps decide by. The rooms of the vehicles, of safety and of the dealers take these
// lists over with managers of their own.
receiveStaticData({
  bikes: storeVehicles,
  eCont: (contacts) => syncRows('EmergencyContact', contacts, { context, prune: true }),
});
receiveDynamicData({ dealerCities: (cities) => Realm.setKeyValue(DEALER_CITIES, cities) });
