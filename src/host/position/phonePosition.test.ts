import type { LocationObject, LocationOptions } from 'expo-location';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { platform } from '../phone/platform';
import { LOCATION } from './locationStates';

/** A phone that satellites find, and no networks, as its user wants it. */
const phone = vi.hoisted(() => ({ answer: true, isAllowed: false, isOn: true, age: 0 }));

vi.mock('expo-location', () => ({
  Accuracy: {},
  getForegroundPermissionsAsync: async () => ({ granted: phone.isAllowed }),
  async requestForegroundPermissionsAsync() {
    phone.isAllowed = phone.answer;
  },
  hasServicesEnabledAsync: async () => phone.isOn,
  async reverseGeocodeAsync() {
    if (!phone.isAllowed) throw new Error('Not authorized to use location services');
    return [{ name: 'Jaipur', city: 'Jaipur', country: 'India', formattedAddress: null }];
  },
  async watchPositionAsync(options: LocationOptions, tell: (news: LocationObject) => void) {
    if (options.mayShowUserSettingsDialog !== false) throw new Error('The user wants no networks');
    const coords = { latitude: 26.9, longitude: 75.8, accuracy: 5, speed: -1 };
    tell({ coords, timestamp: Date.now() - phone.age } as LocationObject);
    return { remove() {} };
  },
}));

vi.mock('../servers', () => ({
  isSignedIn: () => true,
  askServers: async () => Response.json({ data: { locality: 'Amer' } }),
}));

const { position } = await vi.importActual<typeof import('./position')>('./position.ts');
const FOUND = { lat: 26.9, lng: 75.8, hepe: 5, spd: 0 };

let stop = () => {};
const watch = async () => {
  stop();
  const told: unknown[] = [];
  stop = position.watch(1000, (news) => told.push(news));
  await vi.advanceTimersByTimeAsync(10_000);
  return told;
};

beforeEach(() => {
  vi.useFakeTimers();
  Object.assign(phone, { answer: true, isAllowed: false, isOn: true, age: 0 });
});
afterEach(() => {
  stop();
  vi.useRealTimers();
  Object.assign(platform, { isAndroid: true });
});

it('asks on an iPhone when the place is first wanted; on Android the application does', async () => {
  expect(await watch()).toEqual([LOCATION.denied]);
  Object.assign(platform, { isAndroid: false });
  expect(await watch()).toEqual([FOUND]);
  Object.assign(phone, { answer: false, isAllowed: false });
  expect(await watch()).toEqual([LOCATION.denied]);
});

it('notices that its location is switched on and off', async () => {
  Object.assign(phone, { isAllowed: true, isOn: false });
  const told = await watch();
  for (const isOn of [true, false, true]) {
    phone.isOn = isOn;
    await vi.advanceTimersByTimeAsync(10_000);
  }
  const { switchedOff } = LOCATION;
  expect(told).toEqual([switchedOff, FOUND, switchedOff, FOUND]);
});

it('tells an iPhone that is switched off for all from one that refuses', async () => {
  Object.assign(platform, { isAndroid: false });
  Object.assign(phone, { answer: false, isOn: false });
  expect(await watch()).toEqual([LOCATION.switchedOff]);
});

it('does not take the place where the phone was last for the one where it is', async () => {
  Object.assign(phone, { isAllowed: true, age: 60_000 });
  expect(await watch()).toEqual([]);
});

it('knows the address of a place also where the phone keeps it to itself', async () => {
  expect(await position.addressOf(FOUND)).toEqual({ locality: 'Amer' });
  phone.isAllowed = true;
  expect(await position.addressOf(FOUND)).toMatchObject({
    city: 'Jaipur',
    address: 'Jaipur, India',
  });
});
