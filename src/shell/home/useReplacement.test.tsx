import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render } from '@testing-library/react';
import { useEffect } from 'react';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { Realm } from '../../store';
import { startWithoutServers } from '../../testing';
import { useSelectedVehicle } from '../../ui/hooks';
import { container, Stack, useNavigation } from '../../ui/navigation';
import { covered } from '../../ui/overlay/covered';
import { vehicleNeeds } from '../../vehicles';
import { useReplacement } from './useReplacement';

let selections: (number | undefined)[];
let isInEmergency: boolean;
let goBack: () => void;

function Home() {
  useReplacement(!useSelectedVehicle());
  return null;
}
function Emergency() {
  goBack = useNavigation().goBack;
  useEffect(() => {
    isInEmergency = true;
    return () => {
      isInEmergency = false;
    };
  }, []);
  return null;
}
const Settings = () => null;
const PAGES = {
  Bike: { component: Home },
  Settings: { component: Settings },
  EmergencyAlertOrigin: { component: Emergency },
};

const open = (name: string) => act(async () => container.navigate(name as never));
/** The server takes the selected vehicle away. */
const lose = () => act(async () => Realm.write(() => Realm.delete(Realm.objects('Bikes').at(0)!)));

beforeEach(() => {
  startWithoutServers();
  Realm.write(() => Realm.create('Bikes', { idx: 9, uid: 1, typ: 1, prod: 1 }));
  selections = [];
  isInEmergency = false;
  vehicleNeeds.plug({ isInEmergency: () => isInEmergency });
  EE.addEventListener(EVENT_TYPES.BIKE_SELECTED, (vehicle, _source, onDone) => {
    selections.push(vehicle?.idx);
    Realm.write(() => Realm.create('User', { idx: 1, selVeh: vehicle?.idx }, true));
    onDone?.();
  });
  render(
    <NavigationContainer ref={container}>
      <Stack table={PAGES} />
    </NavigationContainer>,
  );
});
afterEach(cleanup);

it('selects another vehicle at once, and shows its home', async () => {
  await open('Settings');
  await lose();
  expect([selections, container.getCurrentRoute()?.name]).toEqual([[9], 'Bike']);
});

it.each([
  ['home', []],
  ['another page', ['Settings']],
])('waits for the end of a call for help above %s', async (_what, pages) => {
  for (const page of [...pages, 'EmergencyAlertOrigin']) await open(page);
  await lose();
  expect([selections, container.getCurrentRoute()?.name]).toEqual([[], 'EmergencyAlertOrigin']);
  await act(async () => goBack());
  expect([selections, container.getCurrentRoute()?.name]).toEqual([[9], 'Bike']);
});

it('waits for the seconds before such a call, which lie over the pages', async () => {
  isInEmergency = true;
  await act(async () => covered.set(true));
  await lose();
  expect(selections).toEqual([]);
  isInEmergency = false;
  await act(async () => covered.set(false));
  expect(selections).toEqual([9]);
});
