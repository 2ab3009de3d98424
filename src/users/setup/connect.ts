import { dynamicReceivers } from '../../net';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';

/** What the servers send for the first steps. */
dynamicReceivers.plug({
  dealerCities: (cities) => Realm.setKeyValue(REALM_KEY_VALUE_KEYS.DEALER_CITIES, cities),
});
