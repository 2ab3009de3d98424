import { dynamicReceivers } from '../../net';
import { Realm } from '../../store';
import { DEALER_CITIES } from './dealers/rules';

/** What the servers send for the first steps. */
dynamicReceivers.plug({ dealerCities: (cities) => Realm.setKeyValue(DEALER_CITIES, cities) });
