/*
 * Mounts the range page in a real navigation stack and follows who owns the back arrow, by
 * listening for the handler that the page sends over the bus.
 */
import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render } from '@testing-library/react';
import { afterEach, expect, it } from 'vitest';
import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { startWithoutServers } from '../../../testing';
import { container, Stack } from '../../../ui/navigation';
import { Stats } from '../../Stats';
import { StatsRangeFilter } from './StatsRangeFilter';

afterEach(cleanup);

const Home = () => null;

it('is closed by the arrow above the phone’s tabs, which then leads home again', async () => {
  startWithoutServers();
  Stats.startInstance();
  let close: (() => void) | undefined;
  // Keeps what was sent last. The page sends goBack when it gets the focus and nothing when it
  // loses it, so an undefined close means that the arrow has been given back.
  EE.addEventListener(EVENT_TYPES.ON_NAV_BACK, (handler) => {
    close = handler;
  });
  render(
    <NavigationContainer ref={container}>
      <Stack table={{ Home: { component: Home }, StatsRange: { component: StatsRangeFilter } }} />
    </NavigationContainer>,
  );
  const page = () => container.getCurrentRoute()?.name;
  const open = (params?: object) =>
    act(async () => container.dispatch(CommonActions.navigate('StatsRange', params)));
  await open({ isAO: true });
  expect(page()).toBe('StatsRange');
  await act(async () => close?.());
  expect([page(), close]).toEqual(['Home', undefined]);
  // Without params isAO falls back to false, and the page must then leave the arrow alone.
  await open();
  expect(close).toBeUndefined();
});
