import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it } from 'vitest';
import { EVENT_TYPES } from '../../../base/bus';
import { EE, provide, type RealTimeData } from '../../../base/services';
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

async function open(vid: number) {
  render(
    <NavigationContainer ref={container}>
      <Stack table={PAGES} />
    </NavigationContainer>,
  );
  const selVeh = Realm.objectForPrimaryKey('Bikes', vid)?.toJSON();
  await act(async () => container.navigate('FuelLog', { selVeh }));
}

it('is about the vehicle whose tank was tapped, which need not be the selected one', async () => {
  startWithoutServers();
  provide({ RDH: { computedDataMap: {} } as RealTimeData });
  const common = { uid: 1, frate: 100, fvol: 1, created: 1, fdt: Date.now() - 60_000 };
  Realm.write(() => {
    Realm.create('Bikes', { idx: 8, uid: 1, typ: 2, prod: 1, did: 80 });
    Realm.create('FuelLogs', { ...common, idx: 1, vid: 7, fcost: 70 });
    Realm.create('FuelLogs', { ...common, idx: 2, vid: 8, fcost: 80 });
  });
  await open(8);
  screen.getByText('₹ 80.0');
  expect(screen.queryByText('₹ 70.0')).toBeNull();
  await act(async () => fireEvent.click(screen.getByRole('button', { name: /Add/ })));
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'AddOrEditFuelLog',
    params: { action: 'add', vid: 8 },
  });
});

it('shows the last reading, and no litres, until the way since the fill-up is known', async () => {
  startWithoutServers({ mlg: 50 });
  const live = { odoDst: 0.3, fuel: { dst: 0, remFuel: 0 } };
  provide({ RDH: { computedDataMap: { 7: live } } as unknown as RealTimeData });
  const fdt = Date.now() - 60_000;
  const fill = {
    idx: 1,
    uid: 1,
    vid: 7,
    frate: 100,
    fvol: 5,
    fcost: 500,
    created: 1,
    fdt,
    odo: 1234,
  };
  Realm.write(() => Realm.create('FuelLogs', fill));
  await open(7);
  screen.getByRole('button', { name: /: 001234$/ });
  // Litres, the km that they last, and what was burnt since.
  expect(screen.getAllByText('–')).toHaveLength(3);

  Object.assign(live, { odoDst: 1284.3, fuel: { dst: 50_000, dstTs: fdt, remFuel: 4 } });
  await act(async () => EE.emitEvent(EVENT_TYPES.CALCULATE_FUEL_STATS, true));
  screen.getByRole('button', { name: /: 001284$/ });
  screen.getByText('4.00');
});
