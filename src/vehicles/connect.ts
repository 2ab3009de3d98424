/*
 * Importing this module has the effect: it plugs the vehicle code into the registries of the net
 * and user modules. The instances are looked up inside the arrow functions, so not before a call
 * comes.
 */
import { replayers, staticReceivers } from '../net';
import { leavingChores, setupNeeds } from '../users';
import { Devices } from './Devices';
import { EmergencyContacts } from './EmergencyContacts';
import { MARKER_PATH } from './look/api';
import { replayMarker } from './look/saveMarker';
import { Vehicles } from './Vehicles';

staticReceivers.plug({
  bikes: (records) => Vehicles.instance.saveVehicle(records),
  eCont: (records) => EmergencyContacts.instance.saveEcontacts(records),
});
replayers.plug({ [MARKER_PATH]: replayMarker });
setupNeeds.plug({
  loadInstallation: (vehicle) => Devices.instance.getInstallationResources(vehicle),
});
leavingChores.plug({ vehicles: () => Vehicles.instance.deinit() });
