import { receiveDynamicData } from '../../net';
import { Realm } from '../../store';
import { DEALER_CITIES } from './dealers/rules';

/** What the servers send for the first steps. */
receiveDynamicData({ dealerCities: (cities) => Realm.setKeyValue(DEALER_CITIES, cities) });
