import { receiveStaticData } from '../net';
import { whenUserLeaves } from '../users';
import { Vehicles } from './Vehicles';
import { storeContacts } from './vehicle/contacts';

receiveStaticData({
  bikes: (records) => Vehicles.instance.saveVehicle(records),
  eCont: storeContacts,
});
whenUserLeaves(() => Vehicles.instance.deinit());
