import type { StaticDataBundle } from '../../app/bus';
import { Realm } from '../../store';
import type { Destinations } from './distribute';
import {
  storeAccidentInsurance,
  storeFuelLogs,
  storeMileages,
  storePairedDevices,
  storeTriggers,
} from './staticTables';

/** Members that say something also by being absent. */
export const ALWAYS_HANDED = ['devReview', 'documents'] as const;

type StaticDestinations = Destinations<StaticDataBundle, (typeof ALWAYS_HANDED)[number]>;

const nowhere = () => {};

/** In the order of the work. Features put their own destination in place of `nowhere`. */
export const staticDestinations: StaticDestinations = {
  userDetails: nowhere,
  userSett: nowhere,
  insurance: nowhere,
  eCont: nowhere,
  sharedWithMe: nowhere,
  bikes: nowhere,
  triggersData: storeTriggers,
  fuellogs: storeFuelLogs,
  mileages: storeMileages,
  glSubs: nowhere,
  glWarranties: nowhere,
  warrOffers: (plans) => Realm.setKeyValue('STATIC_WARRANTY_PLANS', plans),
  sharing: nowhere,
  pairedDevices: storePairedDevices,
  greetings: (greetings) => Realm.setKeyValue('GREETINGS', greetings),
  devReview: nowhere,
  documents: nowhere,
  staticLinks: (links) => {
    for (const [name, link] of Object.entries(links)) Realm.setKeyValue(name, link);
  },
  accInsurance: storeAccidentInsurance,
};

/**
 * Takes members of the static data into a feature, one line for each:
 *
 *     receiveStaticData({ insurance: (list) => Users.instance.saveInsurance(list) });
 *
 * `documents` brings the bills along, in the bundle that is the second argument.
 */
export const receiveStaticData = (destinations: StaticDestinations): void => {
  Object.assign(staticDestinations, destinations);
};
