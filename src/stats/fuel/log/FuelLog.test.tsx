import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it } from 'vitest';
import { provide, type RealTimeData } from '../../../base/services';
import { Realm } from '../../../store';
import { startWithoutServers } from '../../../testing';
import { container, Stack } from '../../../ui/navigation';
import { FuelLog } from './FuelLog';

const Nothing = () => null;
const PAGES = {
  Dashboard: { component: Nothing },
  FuelLog: { component: FuelLog },
  AddOrEditFuelLog: { component: Nothing },
};

afterEach(cleanup);

it('is about the vehicle whose tank was tapped, which need not be the selected one', async () => {
  startWithoutServers();
  provide({ RDH: { computedDataMap: {} } as RealTimeData });
  const common = { uid: 1, frate: 100, fvol: 1, created: 1, fdt: Date.now() - 60_000 };
  Realm.write(() => {
    Realm.create('Bikes', { idx: 8, uid: 1, typ: 2, prod: 1, did: 80 });
    Realm.create('FuelLogs', { ...common, idx: 1, vid: 7, fcost: 70 });
    Realm.create('FuelLogs', { ...common, idx: 2, vid: 8, fcost: 80 });
  });
  render(
    <NavigationContainer ref={container}>
      <Stack table={PAGES} />
    </NavigationContainer>,
  );
  const selVeh = Realm.objectForPrimaryKey('Bikes', 8)?.toJSON();
  await act(async () => container.navigate('FuelLog', { selVeh }));
  screen.getByText('₹ 80.0');
  expect(screen.queryByText('₹ 70.0')).toBeNull();
  await act(async () => fireEvent.click(screen.getByRole('button', { name: /Add/ })));
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'AddOrEditFuelLog',
    params: { action: 'add', vid: 8 },
  });
});
