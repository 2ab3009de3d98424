import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../base/bus';
import { EE } from '../base/services';
import { PRODUCTS } from '../store/constants';
import { logged, startWithoutServers } from '../testing';
import { container, declareNavigators, definePages, openPage, Stack } from '../ui/navigation';
import { AppStack, navigators } from '.';

/** Of the pages of other rooms only their names matter here. */
vi.mock('../ui/navigation/routes', async (original) => {
  const routes = await original<typeof import('../ui/navigation/routes')>();
  const Page = () => null;
  return { ...routes, pageOf: (name: string) => routes.pageOf(name) ?? Page };
});

interface State {
  index?: number;
  routes: { name: string; params?: object; state?: State }[];
}

function pagesOf(state: State | undefined): string[][] {
  if (!state) return [];
  const shown = state.routes[state.index ?? 0];
  return [state.routes.map(({ name }) => name), ...pagesOf(shown?.state)];
}
/** The open pages of each navigator on the way to the page that is shown. */
const opened = () => pagesOf(container.getRootState() as State);

function start(product: number = PRODUCTS.TarvoHW): void {
  startWithoutServers({ prod: product });
  declareNavigators({ app: navigators });
  definePages({ Home: () => null, Dashboard: () => null });
  render(
    <NavigationContainer ref={container}>
      <Stack table={{ app: { component: AppStack } }} />
    </NavigationContainer>,
  );
}
const open = (...page: Parameters<typeof openPage>) => act(async () => openPage(...page));

beforeEach(() => start());
afterEach(cleanup);

it('brings the tabs to the front again for a page that is in one of them', async () => {
  await open('Settings');
  expect(opened()[1]).toEqual(['Bike', 'Settings']);
  await open('Dashboard', { vid: 7 });
  expect(opened().slice(1)).toEqual([
    ['Bike'],
    ['HomeStack', 'RidesStack', 'Statistics', 'AccountStack'],
    ['Home', 'Dashboard'],
  ]);
  expect(container.getCurrentRoute()?.params).toEqual({ vid: 7 });

  await open('UnSyncedRides');
  expect(opened().at(-1)).toEqual(['Rides', 'UnSyncedRides']);
  const before = opened();
  await open('Nowhere');
  expect(opened()).toEqual(before);
});

it('shows other tabs to who has no tracker', async () => {
  cleanup();
  start(PRODUCTS.TarvoAO);
  expect(opened()[2]).toEqual(['HomeStack', 'ProductsStack', 'AccountStack']);
  await open('RideRecord');
  expect(opened().slice(1)).toEqual([
    ['Bike', 'DemoRidesStack'],
    ['DemoTopStack'],
    ['RideRecord', 'DemoRides', 'DemoStats'],
  ]);
});

it('tells of a pressed tab, and goes back to the first page of the one that is open', async () => {
  const heard: unknown[] = [];
  const { TAB_BAR_PRESSED, SCROLL_TO_TOP } = EVENT_TYPES;
  EE.addEventListener(TAB_BAR_PRESSED, (tab) =>
    heard.push([tab, container.getCurrentRoute()?.name]),
  );
  EE.addEventListener(SCROLL_TO_TOP, () => heard.push('to the top'));
  const press = (tab: string) => act(async () => fireEvent.click(screen.getByLabelText(tab)));

  await open('Dashboard');
  await press('Statistics');
  expect(heard).toEqual([['Statistics', 'Dashboard']]);
  expect(logged.mock.calls.map(([event]) => event)).toContain('tabBar_Statistics');

  await press('Home');
  logged.mockClear();
  await press('Home');
  await vi.waitFor(() => expect(opened().at(-1)).toEqual(['Home']));
  expect(heard.slice(2)).toEqual([['HomeStack', 'Dashboard'], 'to the top']);
  expect(logged).not.toHaveBeenCalled();
});

it('tells once which page the open tab shows', async () => {
  const heard: string[] = [];
  EE.addEventListener(EVENT_TYPES.ON_NAV_P_TAB_BAR, (page) => heard.push(page));
  const press = (tab: string) => act(async () => fireEvent.click(screen.getByLabelText(tab)));
  await press('Account');
  await press('Home');
  await open('Home');
  await open('Dashboard', { vid: 7 });
  await open('Dashboard', { vid: 8 });
  expect(heard).toEqual(['Account', 'Home', 'Dashboard']);
});
