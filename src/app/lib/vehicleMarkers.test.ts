/*
 * Checks which picture a vehicle gets on the map, in two ways. `getMarkerAsset` is given a live
 * state and has to name a ready-made icon, while `getSelectedVehIcStyle` has to draw a chosen
 * style in a chosen colour. Both depend on data set up beforehand: a store with vehicle 7
 * selected, the map of ongoing rides, and the styles and colours handed to the utilities.
 */
import { beforeEach, describe, expect, it, test } from 'vitest';
import { Realm } from '../../store';
import { provide, type RealTimeData } from '../services';
import { type MarkerColor, type MarkerState, provideToUtilities } from './providers';
import { startWithVehicle } from './testing';
import { getMarkerAsset, getSelectedVehIcStyle } from './vehicleMarkers';

const WIRED = 1;
const WIRELESS = 2;

describe('the picture of a live state', () => {
  // Each row holds a title, what differs from the defaults, and the expected name. Speeds 5 and 6
  // mark the border of riding: with the same type and ignition, 5 still gives the plain icon and 6
  // the running one. The last rides show that a wired tracker needs the ignition on, while a
  // wireless one is not asked.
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
    // Takes out what belongs to the vehicle, the ride or the call; the rest, such as `spd` and
    // `mainPower`, is passed on as the live state.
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
    // The ride is filed under 7, the vehicle that `startWithVehicle` creates and the `vid` asked
    // about below.
    provide({ RDH: { isRideOngoingMap: { 7: ride } } as unknown as RealTimeData });
    expect(getMarkerAsset(shared, type, { vid: 7, ...state })).toBe(name);
  });
});

describe('the chosen marker', () => {
  const color = (idx: number): MarkerColor => ({
    idx,
    nm: `Colour ${idx}`,
    primary: '#fff',
    secondary: '#ccc',
    border: 0,
  });
  // Draws plain text instead of a picture, so that an expectation shows which style, colour and
  // power state were picked: "2, Colour 2, undefined".
  const style = (idx: number) => ({
    idx,
    getSVG: ({ nm }: MarkerColor, { mainPower }: MarkerState) => `${idx}, ${nm}, ${mainPower}`,
  });
  // Here `icon` and `iconColor` are the server's choice, the last in the order tested below.
  const car = { idx: 7, typ: 2, icon: 2, iconColor: 2 };

  beforeEach(() => {
    startWithVehicle();
    provideToUtilities({
      markerStyles: { 2: [style(1), style(2), style(3)] },
      markerColors: [color(1), color(2)],
    });
  });

  it('is what the caller, the user or the server has chosen, in this order', () => {
    expect(getSelectedVehIcStyle(car)).toBe('2, Colour 2, undefined');
    Realm.setKeyValue('SEL_VEH_ICON_7', 3);
    // Colour 4 is not among the colours provided, so the stored object itself must be used rather
    // than looked up by its number.
    Realm.setKeyValue('SEL_VEH_COLOR_7', color(4));
    expect(getSelectedVehIcStyle(car)).toBe('3, Colour 4, undefined');
    expect(getSelectedVehIcStyle(car, 1, color(1))).toBe('1, Colour 1, undefined');
  });

  it('is the first of its type and colour when there is no such choice', () => {
    // Vehicle 8 has no stored choice, and 9 is neither a style nor a colour on offer, so the first
    // of each list is taken.
    const unknown = { idx: 8, typ: 2, icon: 9, iconColor: 9 };
    expect(getSelectedVehIcStyle(unknown)).toBe('1, Colour 1, undefined');
    // Type 7 has no styles at all, so there is nothing to fall back on.
    expect(getSelectedVehIcStyle({ idx: 8, typ: 7 })).toBeUndefined();
    expect(getSelectedVehIcStyle(null)).toBeUndefined();
  });

  it('never shows a cut to the power of trackers that have their own', () => {
    const state = { mainPower: false };
    // The nulls stand for no choice by the caller. Only the end of the text counts here, as it
    // carries `mainPower`.
    expect(getSelectedVehIcStyle(car, null, null, state)).toMatch(/false$/);
    // The same false reaches the style as true once the tracker is wireless.
    expect(getSelectedVehIcStyle({ ...car, hwtyp: WIRELESS }, null, null, state)).toMatch(/true$/);
  });
});
