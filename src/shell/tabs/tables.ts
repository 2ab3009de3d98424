import type { LabelKey } from '../../store';
import type { StackTable } from '../../ui/navigation';
import type { Role } from '../../ui/theme';
import { RIDE_PAGES } from '../rideStacks/pages';
import { StatsNavigator } from '../rideStacks/StatsNavigator';

/** A tab is a stack of pages; the first is the one that it opens on. */
export interface Tab {
  title: LabelKey;
  pages: StackTable;
  headerColor?: Role;
  /** It is there from the start, so that its pages hear events before anybody opens it. */
  isEager?: boolean;
}
export type TabTable = Readonly<Record<string, Tab>>;

const HomeStack: Tab = {
  title: 'HOME',
  pages: { Home: {}, Dashboard: {}, ...RIDE_PAGES },
};
const AccountStack: Tab = { title: 'ACCOUNT', pages: { Account: {} } };

export const MAIN_TABS: TabTable = {
  HomeStack,
  RidesStack: {
    title: 'RIDES',
    pages: { Rides: { label: 'RIDES' }, ...RIDE_PAGES, UnSyncedRides: { label: 'UNSYNCED_RIDES' } },
    isEager: true,
  },
  Statistics: {
    title: 'STATS_HEADER',
    pages: {
      Stats: { component: StatsNavigator, label: 'STATS_HEADER' },
      StatsRange: { label: 'DATE_RANGE_LABEL', animation: 'slide_from_bottom' },
      DrivingEvent: { headerShown: true, title: '' },
      RideLog: RIDE_PAGES.RideLog,
    },
    headerColor: 'HeaderQuaternary',
  },
  AccountStack,
};

/** Without a tracker there are products to see instead; rides open over the tabs. */
export const APP_ONLY_TABS: TabTable = {
  HomeStack,
  ProductsStack: { title: 'PRODUCTS', pages: { DemoFeatures: { label: 'PRODUCTS' } } },
  AccountStack,
};
