import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../../base/bus';
import { EE, provide } from '../../../base/services';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { startWithVehicle } from '../../../store/testing';
import { container, Stack } from '../../../ui/navigation';
import { pressBackKey } from '../../../ui/overlay';
import { nextStep } from '../routing/rules';
import * as api from './api';
import { GetStarted } from './GetStarted';

const Nothing = () => null;

beforeEach(() => {
  startWithVehicle();
  provide({ EE: new EventEmitter(), CL: { logException: () => {} } as never });
});
afterEach(cleanup);

function open(): void {
  const initialParams = { did: 70, vid: 7 };
  render(
    <NavigationContainer ref={container}>
      <Stack
        table={{
          GetStarted: { component: GetStarted, initialParams, text: 'Contacts' },
          LoadVehicle: { component: Nothing },
        }}
      />
    </NavigationContainer>,
  );
}

const page = () => container.getCurrentRoute()?.name;
const press = (name: string) =>
  act(async () => void fireEvent.click(screen.getAllByLabelText(name)[0]!));
const fields = (name: string) => screen.getAllByLabelText<HTMLInputElement>(name);
const fill = (name: string, texts: string[]) =>
  texts.forEach((value, i) => {
    fireEvent.change(fields(name)[i]!, { target: { value } });
  });

it('takes people whose ids come as text, and goes on only when there are some', async () => {
  open();
  const answer = vi.spyOn(api, 'insertContacts');
  const replies = [
    [{ idx: 'A1' }],
    [{ idx: '31', nm: 'Asha', cmob: '+915555510021', vid: '7', ctrName: 'India' }],
  ];
  for (const data of replies) {
    answer.mockResolvedValueOnce({ ok: true, outcome: 'answer', status: 200, data: data as never });
  }
  fill('Name', ['Asha', 'Ravi']);
  fill('Mobile number', ['5555510021', '5555510022']);
  const save = () => act(async () => void fireEvent.click(screen.getByText('Save and continue')));
  await save();
  expect([page(), screen.queryByText(/^Something went wrong/) !== null]).toEqual([
    'GetStarted',
    true,
  ]);
  await save();
  expect(page()).toBe('LoadVehicle');
  expect(Realm.objects('EmergencyContact').map(({ idx, vid }) => [idx, vid])).toEqual([[31, 7]]);
});

/** Another vehicle of the user's, with a tracker that can tell of a fall or without one. */
const addVehicle = (did: number | null) =>
  Realm.write(() => {
    Realm.create('User', { idx: 1, mbv: true }, true);
    Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, prod: 1, did });
    if (did) Realm.create('Device', { idx: did, vid: 8, imei: 1, wiredConf: 4 });
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.VEHICLE_BEFORE, 8);
  });

it('leads back to the vehicle that was selected before', async () => {
  addVehicle(null);
  open();
  const onSelect = vi.fn();
  EE.addEventListener(EVENT_TYPES.BIKE_SELECTED, onSelect);
  await press('Back');
  pressBackKey();
  expect(onSelect.mock.calls.map(([vehicle]) => vehicle.idx)).toEqual([8, 8]);
});

it('leads back to the choice when the vehicle before has nobody to call either', async () => {
  addVehicle(80);
  open();
  await press('Back');
  expect(page()).toBe('LoadVehicle');
  expect(nextStep(Realm.objects('User').at(0)!)).toEqual({ to: 'choose vehicle' });
});

it('has no way back with a single vehicle, but one out', async () => {
  open();
  expect(screen.queryByLabelText('Back')).toBeNull();
  const onLogOut = vi.fn();
  EE.addEventListener(EVENT_TYPES.LOGOUT, onLogOut);
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Log out' })));
  expect(onLogOut).toHaveBeenCalledOnce();
});
