/*
 * Checks the two ways in which a vehicle gets its marker: the picture's name for a live state, and
 * the drawing for a chosen look. The first part runs a table of states through getMarkerAsset. The
 * second compares drawings with those made straight from the catalogue, and covers who has the
 * last word, what happens to unknown choices, and the power of wireless trackers.
 */
import { beforeEach, describe, expect, it, test } from 'vitest';
import { provide, type RealTimeData } from '../../base/services';
import { ColorsList, FourWheelersList } from '../../markers';
import type { MarkerColor, MarkerState } from '../../markers/types';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { getMarkerAsset, getSelectedVehIcStyle } from './look';

const WIRED = 1;
const WIRELESS = 2;

describe('the picture of a live state', () => {
  // The cases with speeds 5 and 6 pin down the limit: running begins above 5. Each case names only
  // what differs from the defaults below.
  test.each([
    ['a shared vehicle', { shared: true }, 'bikeIconShared'],
    ['no power, though on a ride', { type: 2, ride: true, mainPower: false }, 'carIconOff'],
    ['no power in a wireless one', { type: 2, tracker: WIRELESS, mainPower: false }, 'carIcon'],
    ['unknown power', { type: 2 }, 'carIcon'],
    ['motion without a ride', { type: 4, motion: true }, 'truckIconMotion'],
    ['a ride', { type: 3, ride: true, ignition: true, spd: 20 }, 'rickIconRunning'],
    ['a slow ride', { type: 5, ride: true, ignition: true, spd: 5 }, 'wirelessIcon'],
    [
      'a ride of another type',
      { type: 5, ride: true, ignition: true, spd: 6 },
      'wirelessIconRunningYellow',
    ],
    ['the ignition off', { ride: true, spd: 20 }, 'bikeIcon'],
    ['no ignition to ask', { ride: true, spd: 20, tracker: WIRELESS }, 'bikeIconRunning'],
    ['a cycle', { type: 7 }, 'bikeIcon'],
  ])('%s', (_state, given, name) => {
    // What is left after the defaults is the live state itself. A case without mainPower thus
    // tests unknown power.
    const {
      shared = false,
      type = 1,
      ride = false,
      tracker = WIRED,
      ...state
    } = given as {
      shared?: boolean;
      type?: number;
      ride?: boolean;
      tracker?: number;
    };
    startWithVehicle({ typ: type, hwtyp: tracker });
    // Only the ride map is provided, hence the double cast. Its key 7 has to match the vid that is
    // passed below.
    provide({ RDH: { isRideOngoingMap: { 7: ride } } as unknown as RealTimeData });
    expect(getMarkerAsset(shared, type, { vid: 7, ...state })).toBe(name);
  });
});

describe('the chosen marker', () => {
  // The third colour is skipped. Red is second, which fits the iconColor 2 of the car.
  const [white, red, , orange] = ColorsList;
  const car = { idx: 7, typ: 2, icon: 2, iconColor: 2 };
  // Builds the expected drawing without the code under test.
  const styled = (icon: number, color: MarkerColor, state: MarkerState = {}) =>
    FourWheelersList.find(({ idx }) => idx === icon)?.getSVG(color, state);
  const first = FourWheelersList[0]!.idx;

  // The first test stores choices for vehicle 7, and the last one expects that vehicle in its own
  // look again, so each test needs a fresh start.
  beforeEach(() => startWithVehicle());

  it('is what the caller, the user or the server has chosen, in this order', () => {
    expect(getSelectedVehIcStyle(car)).toBe(styled(2, red));
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SEL_VEH_ICON(7), 3);
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SEL_VEH_COLOR(7), orange);
    expect(getSelectedVehIcStyle(car)).toBe(styled(3, orange));
    expect(getSelectedVehIcStyle(car, 1, white)).toBe(styled(1, white));
  });

  it('is the first of its type in white when there is no such choice', () => {
    // Neither style 99 nor colour 9 is in the lists.
    const laterVersion = { idx: 8, typ: 2, icon: 99, iconColor: 9 };
    expect(getSelectedVehIcStyle(laterVersion)).toBe(styled(first, white));
    expect(getSelectedVehIcStyle({ idx: 8, typ: 7 })).toBeUndefined();
    expect(getSelectedVehIcStyle(null)).toBeUndefined();
  });

  it('is the photo where the user wants it', () => {
    for (const typ of [1, 2, 3, 4, 5]) {
      // Null means the photo, unlike undefined, which means no marker at all.
      expect(getSelectedVehIcStyle({ idx: 8, typ, icon: 11 })).toBeNull();
    }
  });

  it('never shows a cut to the power of trackers that have their own', () => {
    const state = { mainPower: false };
    // Null for style and colour counts as not given, so the car keeps style 2 in red.
    expect(getSelectedVehIcStyle(car, null, null, state)).toBe(styled(2, red, state));
    expect(getSelectedVehIcStyle({ ...car, hwtyp: WIRELESS }, null, null, state)).toBe(
      styled(2, red, { mainPower: true }),
    );
  });
});
