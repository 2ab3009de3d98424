import { AppState } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { settings } from '../../../base/settings';
import { platform } from '../../phone/platform';
import { CAMERA, DRAWN_FENCE } from '../types';
import { mapKind } from './kind';
import { PhoneMap } from './PhoneMap';

const PLACE = { latitude: 26, longitude: 75 };

afterEach(() => {
  Object.assign(platform, { isAndroid: true });
  Object.assign(settings, { mapKeys: {} });
});

test.each([
  [true, { ios: 'key' }, undefined],
  [true, { android: 'key' }, 'google'],
  [false, { android: 'key' }, 'apple'],
  [false, { ios: 'key' }, 'google'],
])('whose map is shown on Android (%s) with the keys %o', (isAndroid, mapKeys, kind) => {
  Object.assign(platform, { isAndroid });
  Object.assign(settings, { mapKeys });
  expect(mapKind()).toBe(kind);
});

test('Apple’s camera stands as high as a zoom asks for', () => {
  const animateCamera = vi.fn();
  const map = new PhoneMap('apple');
  map.size = { width: 400, height: 800 };
  map.view = { animateCamera } as never;
  for (const zoom of [17, 16]) map.moveCameraWithBrg(PLACE, zoom, 0, 90, 0);
  const [near, far] = animateCamera.mock.calls.map(([camera]) => camera);
  expect(near).toEqual({ center: PLACE, pitch: 0, heading: 90, altitude: expect.any(Number) });
  // 800 points at zoom 17 are 860 m here, which it sees in an angle of 30 degrees.
  expect(near.altitude).toBeCloseTo(1602, -1);
  expect(far.altitude).toBeCloseTo(2 * near.altitude);
});

test('Apple’s map is moved by who touches it, Google’s by whom it names', () => {
  vi.useFakeTimers();
  const maps = [new PhoneMap('apple'), new PhoneMap('google')];
  const isMoved = (isGesture: boolean) => maps.map((map) => map.isMovedByHand(isGesture));
  expect([isMoved(false), isMoved(true)]).toEqual([
    [false, false],
    [false, true],
  ]);
  for (const map of maps) map.touch();
  expect(isMoved(false)).toEqual([true, false]);
  vi.advanceTimersByTime(1000);
  expect(isMoved(false)).toEqual([false, false]);
  vi.useRealTimers();
});

test.each([
  ['Android', true, 'google', 26, [26.5, 27]],
  ['Apple’s map', false, 'apple', 26, [26.5, 27]],
  // They follow what is drawn.
  ['Google’s map on an iPhone', false, 'google', 27, []],
] as const)('how markers glide: %s', (_case, isAndroid, kind, drawnLatitude, places) => {
  vi.useFakeTimers();
  Object.assign(platform, { isAndroid });
  const setCoordinates = vi.fn();
  const map = new PhoneMap(kind);
  map.markerViews.set('rtm', { setCoordinates } as never);
  map.createMWC('rtm', {}, PLACE, 0, 0, CAMERA.STAYS);
  map.moveMWC('rtm', { ...PLACE, latitude: 27 }, 0, 0, CAMERA.STAYS, 1000);
  const drawnAt = () => map.drawn.markers.get('rtm')?.drawnAt.latitude;
  const shown: number[] = [];
  for (const _half of [1, 2]) {
    vi.advanceTimersByTime(500);
    if (setCoordinates.mock.lastCall) shown.push(setCoordinates.mock.lastCall[0].latitude);
    if (shown.length < 2) expect(drawnAt()).toBe(drawnLatitude);
  }
  vi.runAllTimers();
  expect(shown.map((latitude) => Math.round(latitude * 10) / 10)).toEqual(places);
  expect(drawnAt()).toBe(27);
  vi.useRealTimers();
});

test('a marker goes on from where it is, and is there at once on a map that comes anew', () => {
  vi.useFakeTimers();
  const setCoordinates = vi.fn();
  const map = new PhoneMap();
  map.markerViews.set('7', { setCoordinates } as never);
  map.createMWC('7', {}, PLACE, 0, 0, CAMERA.STAYS);
  const go = (latitude: number, duration: number) =>
    map.moveMWC('7', { ...PLACE, latitude }, 0, 0, CAMERA.STAYS, duration);
  go(27, 10_000);
  vi.advanceTimersByTime(1000);
  go(28, 1000);
  // Should it be made anew on its way, it isn't back where it came from.
  expect(map.drawn.markers.get('7')?.drawnAt.latitude).toBeCloseTo(26.1);
  vi.advanceTimersByTime(1100);
  expect(setCoordinates.mock.lastCall?.[0].latitude).toBe(28);
  // One that stands isn't moved.
  setCoordinates.mockClear();
  go(28, 3000);
  vi.advanceTimersByTime(3000);
  expect(setCoordinates).not.toHaveBeenCalled();

  go(29, 10_000);
  map.leave();
  expect(map.drawn.markers.get('7')?.drawnAt.latitude).toBe(29);
  vi.useRealTimers();
});

test('behind other applications markers are where they go at once, and no frame is asked for', () => {
  vi.useFakeTimers();
  const setCoordinates = vi.fn();
  const map = new PhoneMap();
  map.markerViews.set('7', { setCoordinates } as never);
  map.createMWC('7', {}, PLACE, 0, 0, CAMERA.STAYS);
  map.moveMWC('7', { ...PLACE, latitude: 27 }, 0, 0, CAMERA.STAYS, 10_000);
  const state = vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  vi.advanceTimersToNextFrame();
  expect([setCoordinates.mock.lastCall?.[0].latitude, vi.getTimerCount()]).toEqual([27, 0]);
  map.moveMWC('7', { ...PLACE, latitude: 28 }, 0, 0, CAMERA.STAYS, 10_000);
  expect([map.drawn.markers.get('7')?.drawnAt.latitude, vi.getTimerCount()]).toEqual([28, 0]);
  state.mockRestore();
  vi.useRealTimers();
});

test.each([
  ['a large map', { width: 800, height: 900 }, 0, 150],
  ['a low one', { width: 360, height: 292 }, 0, 73],
  ['a narrow one', { width: 280, height: 653 }, 0, 70],
  ['one that is half covered', { width: 360, height: 600 }, 400, 50],
])('%s leaves room for what it shows', (_case, size, coveredBelow, room) => {
  const fitToCoordinates = vi.fn();
  const map = new PhoneMap();
  Object.assign(map, { size, view: { fitToCoordinates } });
  map.configure({ coveredBelow, bounds: [PLACE, PLACE], padding: 150 });
  const edgePadding = { top: room, right: room, bottom: room, left: room };
  expect(fitToCoordinates.mock.lastCall?.[1]).toMatchObject({ edgePadding });
});

test.each([
  ['stays where it sees the marker', [74, 25, 76, 27], []],
  ['goes to one that is out of sight', [70, 25, 72, 27], [{ center: PLACE }]],
  ['comes near from far above', [65, 8, 97, 37], [{ center: PLACE, zoom: 17 }]],
])('the camera that shows a marker %s', async (_case, [west, south, east, north], moves) => {
  const animateCamera = vi.fn();
  const getMapBoundaries = async () => ({
    southWest: { latitude: south, longitude: west },
    northEast: { latitude: north, longitude: east },
  });
  const map = new PhoneMap();
  map.view = { animateCamera, getMapBoundaries } as never;
  map.createMWC('rtm', {}, PLACE, 0, 0, CAMERA.SHOWS);
  await new Promise(setImmediate);
  expect(animateCamera.mock.calls.map(([camera]) => camera)).toEqual(moves);
});

test('the camera reaches what it flies to before it goes along with it', () => {
  vi.useFakeTimers();
  const animateCamera = vi.fn();
  const map = new PhoneMap();
  map.view = { animateCamera } as never;
  map.createMWC('rtm', {}, PLACE, 0, 0, CAMERA.STAYS);
  map.moveCameraWithBrg(PLACE, 17, 0, 0, 2000);
  for (const wait of [1000, 1000, 1000]) {
    vi.advanceTimersByTime(wait);
    map.moveMWC('rtm', PLACE, 0, 0, CAMERA.FOLLOWS, 9000);
  }
  expect(animateCamera.mock.calls.map(([, { duration }]) => duration)).toEqual([2000, 9000, 9000]);
  vi.useRealTimers();
});

test('the fence that the user draws stays around the middle, and never gets too small', async () => {
  const middle = { latitude: 26.9, longitude: 75.8 };
  const edge = { ...middle, longitude: 75.801 };
  const map = new PhoneMap();
  map.view = { coordinateForPoint: async () => edge } as never;
  expect(await map.drawAround(middle)).toBeUndefined();

  map.configure({ isGeofence: true, circumferenceCoords: { x: 70, y: 300 }, minGfRadius: 50 });
  map.createFence(DRAWN_FENCE, edge, 0, '#3300a8e2', '#00a8e2', 7, 999);
  expect(await map.drawAround(middle)).toBeCloseTo(99.2, 0);
  edge.longitude = 75.8001;
  expect(await map.drawAround(middle)).toBe(50);
  expect(map.drawn.fences.get(DRAWN_FENCE)).toMatchObject({ centre: middle, radius: 50 });
});
