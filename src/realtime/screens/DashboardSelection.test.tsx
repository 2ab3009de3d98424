import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render } from '@testing-library/react';
import { useEffect } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { Realm } from '../../store';
import { PRODUCTS } from '../../store/constants';
import { startWithoutServers } from '../../testing';
import { container, declareNavigators, definePages, openPage, Stack } from '../../ui/navigation';
import { idOf } from '../mapVehicle';
import type { Subject } from '../subject';
import { DashboardSelection } from './DashboardSelection';

/** What has come up: of the live map, what it is about. */
let opened: unknown[];
vi.mock('./RTLocations', () => ({
  RTLocations({ vehicle, link }: Subject) {
    // biome-ignore lint/correctness/useExhaustiveDependencies: once for each map
    useEffect(() => void opened.push(link ?? idOf(vehicle!)), []);
    return null;
  },
}));

const Home = () => null;
function RideRecord() {
  useEffect(() => void opened.push('record'), []);
  return null;
}

async function start(product: number): Promise<void> {
  startWithoutServers({ prod: product });
  const tracked = { uid: 1, typ: 1, prod: PRODUCTS.TarvoHW };
  Realm.write(() => [8, 9].map((idx) => Realm.create('Bikes', { idx, did: idx, ...tracked })));
  opened = [];
  definePages({ RideRecord, Home });
  declareNavigators({ Dashboard: undefined });
  render(
    <NavigationContainer ref={container}>
      <Stack table={{ Home: {}, Dashboard: { component: DashboardSelection } }} />
    </NavigationContainer>,
  );
  const open = (params?: { vid: number }) => act(async () => openPage('Dashboard', params));
  for (const params of [undefined, { vid: 8 }, { vid: 8 }, { vid: 9 }, { vid: 404 }]) {
    await open(params);
  }
}
afterEach(cleanup);

it('shows the vehicle that it is opened for, each time anew, else the selected one', async () => {
  await start(PRODUCTS.TarvoHW);
  expect(opened).toEqual([7, 8, 8, 9, 7]);
});

it('shows a vehicle with a tracker also to whom has selected one without', async () => {
  await start(PRODUCTS.TarvoAO);
  expect(opened).toEqual(['record', 8, 8, 9, 'record']);
});
