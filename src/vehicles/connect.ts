import { staticReceivers } from '../net';
import { leavingChores } from '../users';
import { Vehicles } from './Vehicles';
import { storeContacts } from './vehicle/contacts';

staticReceivers.plug({
  bikes: (records) => Vehicles.instance.saveVehicle(records),
  eCont: storeContacts,
});
leavingChores.plug({ vehicles: () => Vehicles.instance.deinit() });
