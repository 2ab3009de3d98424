import { EVENT_TYPES } from '../app/bus';
import { EE } from '../app/services';
import { receiveStaticData } from '../net';
import { syncRows } from '../store';
import { Vehicles } from './Vehicles';

/** What the servers send for the vehicles. */
receiveStaticData({
  bikes: (records) => Vehicles.instance.saveVehicle(records),
  eCont: (contacts) => {
    syncRows('EmergencyContact', contacts, { context: 'emergency contacts', prune: true });
    EE.emitEvent(EVENT_TYPES.SHOW_EMER_CONT);
  },
});
