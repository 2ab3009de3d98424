import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import { Realm } from '../../../store';
import { vehConventions } from '../../../store/constants';
import { startWithVehicle } from '../../../store/testing';
import { container, Stack } from '../../../ui/navigation';
import { SelectDevice } from './SelectDevice';

const Nothing = () => null;
const PAGES = {
  SelectDevice: { component: SelectDevice },
  LoadVehicle: { component: Nothing },
  GetStarted: { component: Nothing },
  ElectOption: { component: Nothing },
};
const [THREE_WIRES, OBD] = [3, 1];

function open(vehicle: Parameters<typeof startWithVehicle>[0] = {}): void {
  startWithVehicle(vehicle);
  provide({ EE: new EventEmitter() });
  render(
    <NavigationContainer ref={container}>
      <Stack table={PAGES} />
    </NavigationContainer>,
  );
}
afterEach(cleanup);

// The first steps never choose a bus by themselves, so they would only lead back here.
it.each([
  [THREE_WIRES, { name: 'GetStarted', params: { did: 70, vid: 7 } }],
  [OBD, { name: 'LoadVehicle' }],
])('goes on with a refused bus whose harness is %i', async (wiredConf, page) => {
  open({ typ: vehConventions.publicTransport, hwtyp: 1 });
  Realm.write(() => Realm.create('Device', { idx: 70, vid: 7, imei: 1, wiredConf }));
  EE.addEventListener(EVENT_TYPES.BIKE_SELECTED, (_vehicle, _source, _onDone, onRefused) =>
    onRefused?.(),
  );
  await act(async () => fireEvent.click(screen.getAllByRole('button')[0]!));
  expect(container.getCurrentRoute()).toMatchObject(page);
});

it('adds one vehicle for a double tap', async () => {
  open();
  const add = screen.getByText('Add a vehicle');
  await act(async () => fireEvent.click(add));
  await act(async () => fireEvent.click(add));
  const pages = container.getRootState()?.routes.map(({ name }) => name);
  expect(pages).toEqual(['SelectDevice', 'ElectOption']);
});
