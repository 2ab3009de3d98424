import { replayers, staticReceivers } from '../net';
import { leavingChores } from '../users';
import { MARKER_PATH } from './look/api';
import { replayMarker } from './look/saveMarker';
import { Vehicles } from './Vehicles';
import { storeContacts } from './vehicle/contacts';

staticReceivers.plug({
  bikes: (records) => Vehicles.instance.saveVehicle(records),
  eCont: storeContacts,
});
replayers.plug({ [MARKER_PATH]: replayMarker });
leavingChores.plug({ vehicles: () => Vehicles.instance.deinit() });
