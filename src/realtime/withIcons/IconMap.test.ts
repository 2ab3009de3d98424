/*
 * Checks IconMap against mocked map operations, so the expectations read what was passed to the
 * map and nothing is really drawn. Before each test the mocks are emptied, the ride state is
 * provided and a map is built for the stored vehicle. The tests then feed in positions or points
 * and read back picture, bearing, camera, bounds or titles. The ongoing flag has to be set before
 * a position is told, because it is read during drawing.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { provide, type RealTimeData } from '../../base/services';
import { Realm } from '../../store';
import { HW_TYPE, vehConventions } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { THEMES } from '../../ui/theme';
import { CAMERA, type MapOperations, MOVED_BY } from '../map';
import { IconMap } from './IconMap';

const operations = {
  createMWC: vi.fn<MapOperations['createMWC']>(),
  moveMWC: vi.fn<MapOperations['moveMWC']>(),
  changeMWC: vi.fn<MapOperations['changeMWC']>(),
  clearMWC: vi.fn<MapOperations['clearMWC']>(),
  fitToCoordinates: vi.fn<MapOperations['fitToCoordinates']>(),
  showInfoWindow: vi.fn<MapOperations['showInfoWindow']>(),
};
let icons: IconMap;
let ongoing: boolean;

/**
 * The store is filled first, since the vehicle is read from its first Bikes row. A test that calls
 * this again replaces the map built before it.
 */
function start(vehicle: Parameters<typeof startWithVehicle>[0] = {}): void {
  startWithVehicle({ reg: 'RJ14', ...vehicle });
  icons = new IconMap(operations as unknown as MapOperations, Realm.objects('Bikes').toJSON()[0]);
}
beforeEach(() => {
  // The mocks live as long as the module, so calls of an earlier test would otherwise show up in
  // lastCall and in the counts.
  for (const operation of Object.values(operations)) operation.mockClear();
  ongoing = true;
  const RDH = {
    // Being a getter, this sees a change of the flag that a test makes after the provider is
    // installed.
    get isRideOngoingMap() {
      return { 7: ongoing };
    },
  };
  provide({ RDH: RDH as unknown as RealTimeData });
  start();
});

/** The picture, the bearing and the camera of the marker as it was last drawn. */
function drawn() {
  // The last change of the marker counts, and its creation stands in when nothing has been changed
  // yet.
  const { mcfg } = (operations.changeMWC.mock.lastCall?.[1] ??
    operations.createMWC.mock.lastCall?.[1])!;
  const [, , bearing, , camera] = operations.moveMWC.mock.lastCall ?? [];
  return [(mcfg as { iconName?: string }).iconName, bearing, camera];
}

describe('the live vehicle', () => {
  // The longitude shifts by a millionth of the latitude, because a bearing is worked out only when
  // both coordinates differ. From 26 to 26.1 it grows by 0.0000001, so the bearing still rounds to
  // 0.
  const moves = (lat: number, more = {}) =>
    icons.setLatLon({ lat, lng: 75 + lat / 1e6, ignition: true, ...more });

  // Each row holds a name, changes to the vehicle, the second position, whether a ride is ongoing,
  // and the expected picture, bearing and camera. The last row shows that picture and camera have
  // separate speed limits: at 3 the camera follows, yet the picture stays idle because it needs
  // more than 5.
  it.each([
    ['drives', {}, { spd: 40 }, true, ['rtMotion', 0, CAMERA.FOLLOWS]],
    ['stands with its engine on', {}, { spd: 0 }, true, ['rtIdle', 0, CAMERA.SHOWS]],
    ['is parked', {}, { spd: 0, ignition: false }, false, ['rtIdleIgnOff', 0, CAMERA.SHOWS]],
    [
      'is shaken',
      {},
      { spd: 0, ignition: false, motion: true },
      false,
      ['rtIgOffMotion', 0, CAMERA.SHOWS],
    ],
    [
      'is a phone on its way',
      {},
      { spd: 4, appRide: true },
      false,
      ['rtMotion', 0, CAMERA.FOLLOWS],
    ],
    [
      'creeps along with a wireless tracker',
      { hwtyp: HW_TYPE.TARVO_WIRELESS },
      { spd: 3 },
      false,
      ['rtIdle', 0, CAMERA.FOLLOWS],
    ],
  ])('%s', (_case, vehicle, position, isOngoing, expected) => {
    start(vehicle);
    ongoing = isOngoing;
    // The first position creates the marker and the second moves it, which gives drawn() a bearing
    // and a camera to read.
    moves(26);
    moves(26.1, position);
    const [picture, bearing, camera] = drawn();
    expect([picture, Math.round(bearing as number), camera]).toEqual(expected);
  });

  it('is somebody else’s, and says itself whether its engine runs', () => {
    ongoing = false;
    icons = new IconMap(operations as unknown as MapOperations, undefined);
    moves(26, { spd: 0, appRide: true });
    expect(drawn()[0]).toBe('rtIdle');
    // The same place is drawn again here, because repeats are skipped only for the user's own
    // vehicle on an ongoing ride.
    moves(26, { spd: 0, appRide: true, ignition: false });
    expect(drawn()[0]).toBe('rtIdleIgnOff');
  });

  it('is drawn once for a place that is told twice, and let go when the user moves the map', () => {
    moves(26, { spd: 40 });
    moves(26, { spd: 40 });
    expect(operations.moveMWC).not.toHaveBeenCalled();
    // A gesture ends the following, so the next position leaves the camera alone until recentre()
    // draws the latest one again.
    icons.onMoveStarted(MOVED_BY.GESTURE);
    moves(26.1, { spd: 40 });
    expect(drawn()[2]).toBe(CAMERA.STAYS);
    icons.recentre();
    expect(drawn()[2]).toBe(CAMERA.FOLLOWS);
  });
});

it('shows exactly the points that it is given, with room around them', () => {
  const point = (key: string, latitude: number) => ({ key, coord: { latitude, longitude: 75 } });
  const height = () => {
    const [[south, north]] = operations.fitToCoordinates.mock.lastCall!;
    return north.latitude - south.latitude;
  };
  icons.setMultipleMWC([point('victim', 26), point('responder1', 27)]);
  // The points lie 1 degree apart and get about 0.144 of room in all. A single point spans 0 and
  // still gets about 0.16.
  expect(height()).toBeCloseTo(1.14 + 0.004);
  icons.setMultipleMWC([point('victim', 26)]);
  expect(height()).toBeCloseTo(0.16);
  expect(operations.clearMWC.mock.calls).toEqual([['responder1']]);
  // The victim kept its marker through all three calls and is created once, while the responder
  // was cleared in between and has to be created again.
  icons.setMultipleMWC([point('victim', 26), point('responder1', 27)]);
  expect(operations.createMWC.mock.calls.map(([key]) => key)).toEqual([
    'victim',
    'responder1',
    'responder1',
  ]);
});

it('says whose place it is, and that it can be opened elsewhere', () => {
  const somebody = { typ: vehConventions.bike, reg: 'MH12', mo: 'Sawai' };
  // This keeps the map of the user's own vehicle, which was built without a name, for comparison
  // with the named one.
  const nameless = icons;
  icons = new IconMap(operations as unknown as MapOperations, undefined, somebody);
  icons.setLatLon({ lat: 26, lng: 75, appRide: true });
  nameless.setLatLon({ lat: 26, lng: 75, appRide: true });
  expect(operations.createMWC.mock.calls.map(([, { mcfg }]) => mcfg?.title)).toEqual([
    'MH12',
    'You are here',
  ]);
  icons.setMultipleMWC([{ key: 'victim', title: 'Diya', coord: { latitude: 26, longitude: 75 } }]);
  expect(operations.createMWC.mock.lastCall?.[1].mcfg?.title).toBe('Diya');
  // The four keys stand for the user, the live vehicle, a listed point and a key that is no longer
  // listed. The last gets a title but no snippet.
  for (const key of ['usm', 'rtm', 'victim', 'gone']) {
    icons.showInfoWindow(key, THEMES.OCEAN.palette);
  }
  // The user's own vehicle lends its name to nobody.
  nameless.showInfoWindow('rtm', THEMES.OCEAN.palette);
  expect(
    operations.showInfoWindow.mock.calls.map(([, , { title, snippet }]) => [title, snippet]),
  ).toEqual([
    ['You are here', undefined],
    ['MH12', 'Open in Google Maps'],
    ['Open in Google Maps', 'Open in Google Maps'],
    ['Open in Google Maps', undefined],
    ['Open in Google Maps', 'Open in Google Maps'],
  ]);

  const bus = { typ: vehConventions.publicTransport, reg: null, mo: 'City bus' };
  icons = new IconMap(operations as unknown as MapOperations, undefined, bus);
  icons.showInfoWindow('rtm', THEMES.OCEAN.palette);
  expect(operations.showInfoWindow.mock.lastCall?.[2].title).toBeUndefined();
});
