import { INSURANCE_PAGES } from '../documents';
import { isAppOnly } from '../store/selected';
import type { Navigators } from '../ui/navigation';
import { APP_PAGES } from './pages';
import { PHONE_RIDE_PAGES } from './rideStacks/DemoRidesStack';
import { STATISTICS_PAGES } from './rideStacks/StatsNavigator';
import { PHONE_STATISTICS } from './rideStacks/TopTabs';
import { APP_ONLY_TABS, MAIN_TABS, type TabTable } from './tabs/tables';

const pages = (...names: string[]): Navigators =>
  Object.fromEntries(names.map((name) => [name, undefined]));
const pagesOf = (table: object): Navigators => pages(...Object.keys(table));
const tabs = (table: TabTable): Navigators =>
  Object.fromEntries(Object.entries(table).map(([name, tab]) => [name, pagesOf(tab.pages)]));

const Stats = pagesOf(STATISTICS_PAGES);
const mainTabs = { ...tabs(MAIN_TABS), Statistics: { ...tabs(MAIN_TABS).Statistics, Stats } };
const appOnlyTabs = tabs(APP_ONLY_TABS);

/** Where each page is, whether its navigator has been opened yet or not. */
export const navigators: Navigators = {
  ...pagesOf(APP_PAGES),
  get Bike() {
    return isAppOnly() ? appOnlyTabs : mainTabs;
  },
  ShareTab: pages('MyShares', 'SharedWithMe'),
  Help: pages('HelpScreen', 'MyIssues', 'WebWindow'),
  Insurance: pages(...INSURANCE_PAGES),
  DemoRidesStack: {
    ...pagesOf(PHONE_RIDE_PAGES),
    DemoTopStack: {
      ...pages('RideRecord', 'DemoRides'),
      DemoStats: { ...pagesOf(PHONE_STATISTICS), Stats },
    },
  },
};
