import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import { Realm } from '../../../store';
import { startWithVehicle } from '../../../store/testing';
import { container, Stack } from '../../../ui/navigation';
import { useStep } from './useStep';

const Nothing = () => null;
function Contacts() {
  useStep('add contacts', 7);
  return null;
}
function NewVehicle() {
  useStep('add vehicle');
  return null;
}
const PAGES = {
  LoadVehicle: { component: Nothing },
  GetStarted: { component: Contacts },
  ElectOption: { component: NewVehicle },
  WebWindow: { component: Nothing },
};

beforeEach(() => {
  startWithVehicle();
  provide({ EE: new EventEmitter() });
  Realm.write(() => {
    Realm.create('User', { idx: 1, mbv: true }, true);
    Realm.create('Device', { idx: 70, vid: 7, imei: 1, wiredConf: 4 });
  });
  render(
    <NavigationContainer ref={container}>
      <Stack table={PAGES} />
    </NavigationContainer>,
  );
});
afterEach(cleanup);

const page = () => container.getCurrentRoute()?.name;
const open = (name: keyof typeof PAGES) => act(async () => container.navigate(name));
const fetchAll = () => act(async () => EE.emitEvent(EVENT_TYPES.STATIC_DATA_FETCHED));
const nameSomebody = () =>
  Realm.write(() =>
    Realm.create('EmergencyContact', { idx: 1, nm: 'B', cmob: '+91', vid: 7, ctrName: 'India' }),
  );

it('leaves a step that is done on another phone, but no page that was opened by choice', async () => {
  await open('GetStarted');
  await fetchAll();
  expect(page()).toBe('GetStarted');
  nameSomebody();
  await fetchAll();
  expect(page()).toBe('LoadVehicle');
  await open('ElectOption');
  await fetchAll();
  expect(page()).toBe('ElectOption');
});

it('leaves alone what lies above the step, and goes on when the user is back', async () => {
  await open('GetStarted');
  await open('WebWindow');
  nameSomebody();
  await fetchAll();
  expect(page()).toBe('WebWindow');
  await act(async () => container.goBack());
  expect(page()).toBe('LoadVehicle');
});
