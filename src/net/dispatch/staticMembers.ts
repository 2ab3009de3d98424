import type { StaticDataBundle } from '../../base/bus';
import { Outlet } from '../../base/Outlet';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import type { Receivers } from './distribute';
import {
  storeAccidentInsurance,
  storeMileages,
  storePairedDevices,
  storeTriggers,
} from './staticTables';

/** The members in the order in which they are handed on. */
export const STATIC_MEMBERS = [
  'userDetails',
  'userSett',
  'insurance',
  'eCont',
  'sharedWithMe',
  'bikes',
  'triggersData',
  'fuellogs',
  'mileages',
  'glSubs',
  'glWarranties',
  'warrOffers',
  'sharing',
  'pairedDevices',
  'greetings',
  'devReview',
  'documents',
  'staticLinks',
  'accInsurance',
] as const satisfies readonly (keyof StaticDataBundle)[];

/** Members that say something also by being absent. */
export const ALWAYS_HANDED = ['devReview', 'documents'] as const;

/**
 * Takes members of the static data into a feature, one line for each:
 *
 *     staticReceivers.plug({ insurance: (list) => Users.instance.saveInsurance(list) });
 *
 * `documents` brings the bills along, in the bundle that is the second argument.
 */
export const staticReceivers = new Outlet<
  Receivers<StaticDataBundle, (typeof ALWAYS_HANDED)[number]>
>();

staticReceivers.plug({
  triggersData: storeTriggers,
  mileages: storeMileages,
  warrOffers: (plans) => Realm.setKeyValue(REALM_KEY_VALUE_KEYS.STATIC_WARRANTY_PLANS, plans),
  pairedDevices: storePairedDevices,
  greetings: (greetings) => Realm.setKeyValue(REALM_KEY_VALUE_KEYS.GREETINGS, greetings),
  staticLinks: (links) => {
    for (const [name, link] of Object.entries(links))
      Realm.setKeyValue(REALM_KEY_VALUE_KEYS.STATIC_LINK(name), link);
  },
  accInsurance: storeAccidentInsurance,
});
