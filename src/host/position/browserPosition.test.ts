import { afterEach, expect, it, vi } from 'vitest';
import { LOCATION } from './locationStates';
import { position } from './position';

type Found = PositionCallback;
type Failed = PositionErrorCallback;

/** A browser whose user, or whose whole computer, may keep the place to themselves. */
const browser = vi.hoisted(() => {
  const state = { permission: 'denied', isOn: true, watches: 0 };
  const geolocation = {
    watchPosition(found: Found, failed: Failed) {
      state.watches++;
      const coords = { latitude: 26.9, longitude: 75.8, accuracy: 5, speed: null };
      if (state.permission === 'granted' && state.isOn) found({ coords } as GeolocationPosition);
      else failed({ code: 1, PERMISSION_DENIED: 1 } as GeolocationPositionError);
      return state.watches;
    },
    clearWatch() {},
  };
  const permissions = { query: async () => ({ state: state.permission }) };
  Object.defineProperties(navigator, {
    geolocation: { value: geolocation },
    permissions: { value: permissions },
  });
  return state;
});

afterEach(() => void vi.useRealTimers());

it('finds the browser once it may tell its place, without asking anybody again', async () => {
  vi.useFakeTimers();
  const told: unknown[] = [];
  const stop = position.watch(1000, (news) => told.push(news));
  await vi.advanceTimersByTimeAsync(10_000);
  expect([told, browser.watches]).toEqual([[LOCATION.denied], 1]);
  Object.assign(browser, { permission: 'granted', isOn: false });
  await vi.advanceTimersByTimeAsync(10_000);
  expect(told).toEqual([LOCATION.denied]);
  browser.isOn = true;
  await vi.advanceTimersByTimeAsync(10_000);
  expect(told.slice(1)).toEqual([{ lat: 26.9, lng: 75.8, hepe: 5, spd: 0 }]);
  const { watches } = browser;
  stop();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(browser.watches).toBe(watches);
});
