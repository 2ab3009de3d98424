/*
 * Runs the address picker inside the real modal container, with the map, the native calls and the
 * permission question replaced. The tests play the map: they call the handlers that the picker
 * gave to it and read from `move` where it was sent. Questions for an address stay open in `asked`
 * until a test answers them, so that answers can come late or in the wrong order.
 * `openAddressPicker` has to come first in each test, as `map` is set by rendering the picker.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, MC, type ModalController, provide } from '../../base/services';
import { EB, NativeBL } from '../../host';
import { MOVED_BY } from '../../host/map';
import { toast } from '../../host/toast/toast';
import type { Address } from '../../host/types';
import * as locationPermission from '../../platform/locationPermission';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { ModalContainer } from '../../ui/overlay';
import { type AddressWishes, openAddressPicker } from './MapUserLocation';

interface MapProps {
  onMapReady(map: { moveCameraWithBrg: typeof move }): void;
  onRegionChangeComplete(change: { region: object }): void;
  onCameraMoveStarted(move: { reason: number }): void;
}
/**
 * Replaced at each render, so the tests call the handlers of the latest one.
 */
let map: MapProps;
const move = vi.fn();
vi.mock('../../realtime', () => ({
  MapButton: () => null,
  MapContainer: (props: MapProps) => {
    map = props;
    return null;
  },
}));

/** The answers that are still to come, by latitude. */
const asked = new Map<number, (address: Address) => void>();
const getAddrDetails = vi.fn();
/**
 * Read when the permission is asked for, so a test has to change it before it opens the picker.
 */
let isAllowed: boolean;

beforeEach(() => {
  vi.clearAllMocks();
  asked.clear();
  isAllowed = true;
  toast.set('');
  startWithVehicle();
  const before = { close() {} } as unknown as ModalController;
  provide({ EE: new EventEmitter(), MC: before });
  vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});
  vi.spyOn(locationPermission, 'androidAskLocPermission').mockImplementation(async () => isAllowed);
  vi.spyOn(NativeBL, 'getAddressForLatLng').mockImplementation(({ lat }, answer) => {
    asked.set(lat, answer);
  });
  // With these the provider knows its insets at once; without any it would render no children.
  const frame = { x: 0, y: 0, width: 390, height: 844 };
  const insets = { top: 0, left: 0, right: 0, bottom: 0 };
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <ModalContainer />
    </SafeAreaProvider>,
  );
});
afterEach(cleanup);

const open = (wishes: AddressWishes = {}) =>
  act(async () => openAddressPicker({ ...wishes, getAddrDetails }));
const getReady = () => act(() => map.onMapReady({ moveCameraWithBrg: move }));
/**
 * The usual span of 0.01 degrees is far below the limit of 3 above which the picker ignores where
 * the map rests.
 */
const restAt = (latitude: number, longitudeDelta = 0.01) =>
  act(() =>
    map.onRegionChangeComplete({
      region: { latitude, longitude: 75, latitudeDelta: 1, longitudeDelta },
    }),
  );
const answer = (lat: number, address: Address) => act(() => asked.get(lat)?.(address));
const press = (name: string) => act(() => void fireEvent.click(screen.getByText(name)));
const movedTo = () => move.mock.calls.map(([[{ latitude }]]) => latitude);
/**
 * Undefined as long as nothing was handed back, which some tests rely on.
 */
const picked = () => getAddrDetails.mock.lastCall?.[0];

it('forgets what is told of places from which the map has moved on', async () => {
  await open();
  getReady();
  // A span of 35 degrees is over the limit, so the picker doesn't even ask for an address.
  restAt(22, 35);
  expect(asked.size).toBe(0);
  restAt(26);
  restAt(27);
  answer(27, { address: 'Here', postalCode: '302001' });
  // The draft holds the place at 27 by now, so the answer for 26 belongs to a place that is no
  // longer under the pin.
  answer(26, { address: 'There', postalCode: '302002' });
  expect([screen.queryByText('Here') !== null, screen.queryByText('There')]).toEqual([true, null]);
});

it('moves to the phone once for each time that it is asked for', async () => {
  await open();
  getReady();
  const tell = (lat: number) =>
    act(() => EE.emitEvent(EVENT_TYPES.USER_LOC, { lat, lng: 75, hepe: 1, spd: 0 }));
  tell(26);
  tell(27);
  // The first place ends the search; the second would pull the map away from a user who is already
  // looking around.
  expect(movedTo()).toEqual([26]);
});

it('shows the vehicle to whoever keeps the phone’s place to themselves', async () => {
  isAllowed = false;
  // The picker looks the row up by `selVeh`, so `vid` has to be the vehicle that
  // `startWithVehicle` selects.
  Realm.write(() =>
    Realm.create('LastSeen', { vid: 7, lat: 26.5, lng: 75, hepe: 1, spd: 0, ts: 1 }),
  );
  await open();
  getReady();
  expect(movedTo()).toEqual([26.5]);
});

it('goes on only from where the map has come to rest', async () => {
  await open();
  getReady();
  restAt(26);
  const goOn = () => screen.getByRole('button', { name: 'Confirm and continue' });
  const isOff = () => goOn().getAttribute('aria-disabled') === 'true';
  expect(isOff()).toBe(false);
  act(() => map.onCameraMoveStarted({ reason: MOVED_BY.GESTURE }));
  expect(isOff()).toBe(true);
  restAt(27);
  expect(isOff()).toBe(false);
});

it('hands back no address without its place to a page that wants just that', async () => {
  const data = { idx: 5, type: 'other', address: 'Plot 4', pin: 302001 };
  await open({ editAddress: true, getCoordinates: true, data });
  press('Book service');
  // The sheet opened by itself, but without a place confirming just closes it and shows the hint.
  expect([picked(), toast.get()]).toEqual([
    undefined,
    'Move the map until the pin is on the spot.',
  ]);
  // Gives the draft its place; the sheet then has to be opened again by the button under the map.
  restAt(26);
  press('Confirm and continue');
  press('Book service');
  expect(picked()).toMatchObject({ idx: 5, coordinates: { lat: 26, long: 75 } });
});

it('says nothing of a place that is not found after the user has left', async () => {
  const find = vi.spyOn(NativeBL, 'getAddressDetailsFromString').mockImplementation(() => {});
  await open({ getLocationBy: 'Nowhere' });
  act(() => MC.close('OpenMap'));
  await vi.waitFor(() => expect(screen.queryByText('Nowhere')).toBeNull());
  // Calls the answer that the picker passed as second argument, with nothing found. The picker is
  // unmounted by now and must keep quiet.
  act(() => find.mock.lastCall?.[1](undefined));
  expect(toast.get()).toBe('');
});

it.each([
  [
    { lat: 26.9, long: 75.8 },
    { lat: 26.9, long: 75.8 },
  ],
  [{ lat: 0, long: 0 }, undefined],
])('saves an address at %j before its map has come', async (location, coordinates) => {
  // The map never gets ready here, so the coordinates can come just from `data`. The pair 0 and 0
  // counts as no position and is handed back as undefined, while the numeric pin comes back as
  // text.
  const data = { idx: 5, type: 'other', address: 'Plot 4', pin: 302001, location };
  await open({ editAddress: true, data });
  press('Save');
  expect(picked()).toEqual({
    idx: 5,
    address: 'Plot 4',
    fullAddress: '',
    pinCode: '302001',
    directions: '',
    type: 'other',
    isDefaultAddress: true,
    coordinates,
  });
});
