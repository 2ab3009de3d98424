/*
 * Runs a message through the same chain as the dashboard: first what the vehicle is doing, then
 * its state label and its speed. The label and the speed must agree, so one table checks both. The
 * picture's name is given by hand, because stateOf looks for words in it.
 */
import { expect, it } from 'vitest';
import { doingOf } from '../data/doing';
import { speedNow } from './figures';
import { stateOf } from './state';

const at = { lat: 26.9, lng: 75.8 };
const on = { isUnderWay: true };
const off = { isOnline: false };

// Each row holds the message, what else is known, the ending of the picture's name, the label and
// the speed. With no word in the picture, a vehicle under way is told apart by its ignition: on at
// a red light, off when carried away. One that fell silent after 52 km/h stands at 0, but when it
// can't be heard both answers stay undefined.
it.each([
  ['on the road', { ...at, ignition: true, spd: 40 }, on, 'Running', 'VEH_RUNNING', 40],
  ['at a red light', { ...at, ignition: true, spd: 0 }, on, '', 'VEH_RUNNING', 0],
  ['carried off', { ...at, ignition: false, spd: 40 }, on, '', 'VEH_IN_MOTION', 40],
  ['shaken', { ...at, motion: true, spd: 0 }, {}, 'Motion', 'VEH_IN_MOTION', 0],
  ['without power', { ...at, spd: 20 }, on, 'Off', 'VEH_UNPLUGGED', 20],
  ['parked', { ...at, ignition: false, spd: 0 }, {}, '', 'VEH_PARKED', 0],
  ['silent since it drove', { ...at, ignition: true, spd: 52 }, {}, '', 'VEH_PARKED', 0],
  ['the same, but not to be heard', { ...at, spd: 52 }, off, '', undefined, undefined],
  ['not to be heard at a light', { ignition: true, spd: 0 }, off, '', undefined, undefined],
  ['not to be heard, parked', { ...at, ignition: false, spd: 0 }, off, '', 'VEH_PARKED', 0],
  ['just heard, then cut off', { ...at, spd: 52 }, { ...on, ...off }, 'Running', 'VEH_RUNNING', 52],
  ['never heard', undefined, off, '', 'VEH_PARKED', 0],
  ['of somebody else', { ...at, spd: 30 }, on, 'Shared', 'VEH_SHARED', 30],
])('tells state and speed of a vehicle: %s', (_case, message, known, picture, state, speed) => {
  const latest = message && { vid: 7, ts: 1, ...message };
  // The phone counts as online unless the row says otherwise, since the row's values are spread
  // last.
  const doing = doingOf({ latest, isOnline: true, ...known });
  expect(stateOf({ ...message, look: `bikeIcon${picture}`, doing })).toBe(state);
  expect(speedNow(doing, message?.spd)).toBe(speed);
});

// Both cases are under way, yet the second is idle: for a thing the picture alone decides, and the
// word may stand in the middle of its name.
it('says of a thing only whether it moves', () => {
  const thing = { isThing: true, doing: 'underWay' } as const;
  expect(stateOf({ ...thing, look: 'wirelessIconRunningBlue' })).toBe('DEVICE_IN_MOTION');
  expect(stateOf({ ...thing, look: 'wirelessIcon' })).toBe('DEVICE_IDLE');
});
