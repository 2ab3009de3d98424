/*
 * Mounts the screen for a stored fence and plays the map's part, to check when that fence may take
 * over the map's centre and radius. A stub of the map keeps the handlers that the screen passes,
 * and the tests call them as a real map would. What the screen would save is read from the spy on
 * `editGeofence`. The map is ready after the setup, but its size is unknown until a test tells it.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE, provide, type RDH } from '../../base/services';
import { EB, NativeBL } from '../../host';
import { MOVED_BY } from '../../host/map';
import * as locationPermission from '../../platform/locationPermission';
import { startWithoutServers } from '../../testing';
import { Stack } from '../../ui/navigation';
import { AlertsBL } from '../triggers/customAlert';
import { AddGeofence } from './AddGeofence';
import { zoomFor } from './rules';

const size = { width: 390, height: 420 };
vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(size.width);
vi.spyOn(HTMLElement.prototype, 'offsetHeight', 'get').mockReturnValue(size.height);
/** What a browser tells after it has laid out the page. */
const sizes = new Map<Element, () => void>();
// Nothing is measured here of its own accord: each observed element leaves a callback in `sizes`,
// and a test runs it when the layout is to become known. This makes it possible to have the map
// ready first and the size later.
vi.stubGlobal(
  'ResizeObserver',
  class {
    constructor(private readonly tell: (entries: object[]) => void) {}
    observe(target: Element) {
      sizes.set(target, () => this.tell([{ target, contentRect: size }]));
    }
    unobserve(target: Element) {
      sizes.delete(target);
    }
    disconnect() {}
  },
);

interface MapProps {
  onMapReady(map: object): void;
  onRegionChangeComplete(change: object): void;
  onCameraMoveStarted(move: { reason: number }): void;
}
/**
 * Replaced on each render of the stub, so the tests reach the handlers of the latest render and
 * not those of an older draft.
 */
let map: MapProps;
const moveCameraWithBrg = vi.fn();
vi.mock('../../realtime', async (load) => ({
  ...(await load<object>()),
  MapContainer: (props: MapProps) => {
    map = props;
    return null;
  },
}));
vi.mock('../places/AutoSearchBar', async (real) => ({
  ...(await real<object>()),
  AutoSearchBar: () => null,
}));

const meta = { gfTyp: 1, r: 250, clat: 26.9, clong: 75.8, isEnabled: true };
const row = { idx: 5, nm: 'Home', vids: [7], ts: 1, typ: 2, meta: JSON.stringify(meta) };

const save = vi.spyOn(AlertsBL, 'editGeofence');
const rest = (latitude: number, radius: number) =>
  act(() => map.onRegionChangeComplete({ region: { latitude, longitude: 75.8 }, radius }));
const tellPlace = () =>
  act(() => EE.emitEvent(EVENT_TYPES.USER_LOC, { lat: 12, lng: 77, hepe: 5, spd: 0 }));
/**
 * Saves and gives back the latitude and radius that were sent, or undefined if no call was made or
 * its record has no centre.
 */
async function saved() {
  await act(async () => void fireEvent.click(screen.getByLabelText('Save')));
  const record = save.mock.lastCall?.[0];
  return record && 'clat' in record ? [record.clat, record.r] : undefined;
}

beforeEach(() => {
  startWithoutServers();
  vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});
  vi.spyOn(NativeBL, 'getAddressForLatLng').mockImplementation(() => {});
  moveCameraWithBrg.mockClear();
  // A refusal keeps the screen open and its button usable, so one test can save several times.
  save.mockReset().mockResolvedValue({ ok: false, text: 'Not today.' });
  const initialParams = { geofence: row };
  render(
    <NavigationContainer>
      <Stack table={{ AddGeofence: { component: AddGeofence, initialParams } }} />
    </NavigationContainer>,
  );
  const mapViewRef = { configure() {}, createFence() {} };
  const setMWC = () => {};
  act(() => map.onMapReady({ mapViewRef, moveCameraWithBrg, setMWC, plotMarker() {} }));
});
afterEach(cleanup);

it('leaves a stored fence where it is until the user moves the map', async () => {
  // No gesture came before this, so the slightly different centre and radius must not get into the
  // draft.
  rest(26.9001, 310);
  // Somebody else wants to know where the phone is.
  tellPlace();
  expect(await saved()).toEqual([26.9, 250]);
  act(() => map.onCameraMoveStarted({ reason: MOVED_BY.GESTURE }));
  // After a gesture the map's values count, with the radius rounded: 310.4 becomes 310.
  rest(26.95, 310.4);
  expect(await saved()).toEqual([26.95, 310]);
});

it('takes a stored fence to its vehicle only under a map that shows it', async () => {
  vi.spyOn(locationPermission, 'androidAskLocPermission').mockResolvedValue(false);
  const lastSeenMap = { 7: { lat: 26.5, lng: 75.8 } };
  provide({ RDH: { lastSeenMap } as unknown as typeof RDH });
  // Without the permission the screen falls back on where vehicle 7, the first of the fence, was
  // last seen.
  await act(async () => void fireEvent.click(screen.getByLabelText('My location')));
  // Asking for that place doesn't change the draft yet; the centre follows when the map reports
  // that it rests there.
  expect(await saved()).toEqual([26.9, 250]);
  rest(26.5, 250);
  expect(await saved()).toEqual([26.5, 250]);
});

it('shows a stored fence in its size, though the map is there before its size is known', async () => {
  // The zoom can't be worked out without a size, so the camera must have stayed where it was.
  expect(moveCameraWithBrg).not.toHaveBeenCalled();
  act(() => {
    for (const tell of sizes.values()) tell();
  });
  await vi.waitFor(() => expect(moveCameraWithBrg).toHaveBeenCalled());
  const [[place], zoom] = moveCameraWithBrg.mock.lastCall!;
  expect(place).toEqual({ latitude: 26.9, longitude: 75.8 });
  expect(zoom).toBeCloseTo(zoomFor(250, { lat: 26.9, lng: 75.8 }, size), 5);
});
