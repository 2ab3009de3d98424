import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import { startWithVehicle } from '../../../store/testing';
import { container, Stack } from '../../../ui/navigation';
import { SelectDevice } from './SelectDevice';

const Nothing = () => null;
const PAGES = {
  SelectDevice: { component: SelectDevice },
  LoadVehicle: { component: Nothing },
  ElectOption: { component: Nothing },
};

function open(): void {
  startWithVehicle();
  provide({ EE: new EventEmitter() });
  render(
    <NavigationContainer ref={container}>
      <Stack table={PAGES} />
    </NavigationContainer>,
  );
}
afterEach(cleanup);

it('leaves it to the first steps what a vehicle still needs', async () => {
  open();
  EE.addEventListener(EVENT_TYPES.BIKE_SELECTED, (_vehicle, _source, _onDone, onRefused) =>
    onRefused?.(),
  );
  await act(async () => fireEvent.click(screen.getAllByRole('button')[0]!));
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'LoadVehicle',
    params: { chosen: 7 },
  });
});

it('adds one vehicle for a double tap', async () => {
  open();
  const add = screen.getByText('Add a vehicle');
  await act(async () => fireEvent.click(add));
  await act(async () => fireEvent.click(add));
  const pages = container.getRootState()?.routes.map(({ name }) => name);
  expect(pages).toEqual(['SelectDevice', 'ElectOption']);
});
