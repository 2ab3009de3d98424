/*
 * Drives the referral-code page through its text box, checkbox and buttons, with a service started
 * in the same run answering its requests. That one service lasts for all the tests, while the
 * application, the sign-in, the vehicle row and the rendered page are made afresh before each.
 * What a test checks is the outcome in the store and the event that moves the user on, not the
 * inner state of the page.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type Service, startService } from '../../../../service';
import { EVENT_TYPES } from '../../../base/bus';
import { EE, WS } from '../../../base/services';
import { surroundings } from '../../../host/panel/surroundings';
import { Realm, syncRows } from '../../../store';
import { startApplication } from '../../../testing';
import type { LensProps } from '../../../ui/camera/types';
import { container, Stack } from '../../../ui/navigation';
import { ModalContainer } from '../../../ui/overlay';
import { signIn } from '../../account/testing';
import '..';
import { mapDealer } from './links';

const goOn = vi.fn();
let service: Service;

/**
 * The mocked Lens puts its callback here whenever it renders, so a test can hand over codes as if
 * the camera had read them.
 */
let see: LensProps['onCode'];
vi.mock('../../../ui/camera/Lens', () => ({
  Lens: ({ onCode }: LensProps) => {
    see = onCode;
    return null;
  },
}));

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
  // The page gets no mappedVeh in these tests and falls back on the selected vehicle, so a row has
  // to be stored and selected before the render.
  syncRows('Bikes', [vehicle!], { context: 'test' });
  Realm.write(() => {
    Realm.objects('User').at(0)!.selVeh = vehicle!.idx;
  });
  // Known metrics let SafeAreaProvider render its children at once; without them it would wait for
  // a native measurement.
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  const insets = { top: 0, left: 0, right: 0, bottom: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <ModalContainer />
      <NavigationContainer ref={container}>
        <Stack table={{ AddSubordinate: {}, AddDealer: {} }} />
      </NavigationContainer>
    </SafeAreaProvider>,
  );
});

/**
 * Resolves only when the dealer lookup has been answered, since the checkbox appears no sooner.
 */
const enter = async (code: string) => {
  fireEvent.change(screen.getByRole('textbox'), { target: { value: code } });
  return screen.findByRole('checkbox', { name: /Pink City Wheels/ });
};
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

it('links the vehicle with the dealer of the code', async () => {
  await enter('JAIPUR2025@tarvo');
  press('Continue');
  // The page writes to the store before it moves on, so after this event the rows can be read
  // without more waiting.
  await vi.waitFor(() => expect(goOn).toHaveBeenCalledWith('addSubordinate'));
  expect(Realm.objects('Bikes').at(0)?.dealerId).toBe(502);
  expect(Realm.objects('User').at(0)?.subId).toBe(71);
});

it('takes the code that the camera reads', async () => {
  surroundings.set({ permissions: { 'android.permission.CAMERA': 'granted' } });
  press('Scan the code');
  await vi.waitFor(() => expect(see).toBeDefined());
  // Both codes are well formed. Were the second taken too, the answer to the first would be
  // dropped as outdated.
  act(() => {
    for (const data of ['JAIPUR2025@tarvo 71', 'NOTAGAIN25@tarvo'])
      see?.({ type: 'QR_CODE', data });
  });
  await screen.findByRole('checkbox', { name: /Pink City Wheels/ });
});

it('also links a vehicle that has not come to the phone yet', async () => {
  const { idx } = Realm.objects('Bikes').toJSON()[0]!;
  WS.dispose();
  Realm.write(() => {
    Realm.delete(Realm.objects('Bikes'));
    Realm.objects('User').at(0)!.subId = null;
  });
  // Without a Bikes row the vehicle's sync is passed over, yet the user's row is still written:
  // subId goes from null to 71.
  expect(await mapDealer({ refCode: 'JAIPUR2025@tarvo' }, { idx })).toBe(true);
  expect(Realm.objects('User').at(0)?.subId).toBe(71);
});

it('without that dealer it offers the others of the city', async () => {
  // The box starts ticked, so this click unticks it, and Continue then sends the code alone.
  fireEvent.click(await enter('JAIPUR2025@tarvo'));
  press('Continue');
  await screen.findByRole('button', { name: 'Show dealers' });
  expect(Realm.objects('User').at(0)?.subId).toBe(71);
  press('CONTINUE WITHOUT A DEALER');
  // The dealer page was handed this step's name as its origin, so the event names addSubordinate.
  expect(goOn).toHaveBeenCalledWith('addSubordinate');
});
