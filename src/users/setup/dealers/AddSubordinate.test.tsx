import { NavigationContainer } from '@react-navigation/native';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type Service, startService } from '../../../../service';
import { EVENT_TYPES } from '../../../base/bus';
import { EE, WS } from '../../../base/services';
import { Realm, syncRows } from '../../../store';
import { Stack } from '../../../ui/navigation';
import { signIn, startApplication } from '../../account/testing';
import '..';
import { mapDealer } from './links';

const goOn = vi.fn();
let service: Service;

beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
});
afterAll(() => service.stop());
afterEach(cleanup);

beforeEach(async () => {
  startApplication();
  goOn.mockClear();
  EE.addEventListener(EVENT_TYPES.NAVIGATE_INTERMEDIATE_STACK, goOn);
  await signIn(service, '+915555500001', 'pinkcity');
  const [vehicle] = service.control.account().household.bikes;
  syncRows('Bikes', [vehicle!], { context: 'test' });
  Realm.write(() => {
    Realm.objects('User').at(0)!.selVeh = vehicle!.idx;
  });
  render(
    <NavigationContainer>
      <Stack table={{ AddSubordinate: {}, AddDealer: {} }} />
    </NavigationContainer>,
  );
});

const enter = async (code: string) => {
  fireEvent.change(screen.getByRole('textbox'), { target: { value: code } });
  return screen.findByRole('checkbox', { name: /Pink City Wheels/ });
};
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

it('links the vehicle with the dealer of the code', async () => {
  await enter('JAIPUR2025@tarvo');
  press('Continue');
  await vi.waitFor(() => expect(goOn).toHaveBeenCalledWith('addSubordinate'));
  expect(Realm.objects('Bikes').at(0)?.dealerId).toBe(502);
  expect(Realm.objects('User').at(0)?.subId).toBe(71);
});

it('also links a vehicle that has not come to the phone yet', async () => {
  const { idx } = Realm.objects('Bikes').toJSON()[0]!;
  WS.dispose();
  Realm.write(() => {
    Realm.delete(Realm.objects('Bikes'));
    Realm.objects('User').at(0)!.subId = null;
  });
  expect(await mapDealer({ refCode: 'JAIPUR2025@tarvo' }, { idx })).toBe(true);
  expect(Realm.objects('User').at(0)?.subId).toBe(71);
});

it('without that dealer it offers the others of the city', async () => {
  fireEvent.click(await enter('JAIPUR2025@tarvo'));
  press('Continue');
  await screen.findByRole('button', { name: 'Show dealers' });
  expect(Realm.objects('User').at(0)?.subId).toBe(71);
  press('CONTINUE WITHOUT A DEALER');
  expect(goOn).toHaveBeenCalledWith('addSubordinate');
});
