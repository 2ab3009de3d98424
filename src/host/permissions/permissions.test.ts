/*
 * Checks that permissions and the state of location come from the browser unless the surroundings
 * say otherwise. The browser is replaced by stubs whose answers `held` and `getUserMedia` control.
 * Surroundings are shared by the whole module, so they are emptied after each test.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { NativeBL, permissions } from '..';
import { type Surroundings, surroundings } from '../panel/surroundings';
import { LOCATION } from '../position/locationStates';

const CAMERA = 'android.permission.CAMERA';
const CONTACTS = 'android.permission.READ_CONTACTS';
const FINE = 'android.permission.ACCESS_FINE_LOCATION';

const stop = vi.fn();
const getUserMedia = vi.fn();
/**
 * What the stubbed browser reports for any permission; it is read at each query, so a test can
 * change it midway.
 */
let held: PermissionState;

beforeEach(() => {
  held = 'prompt';
  stop.mockClear();
  // Set anew before each test, because a rejection set in one would otherwise last into the next.
  getUserMedia.mockResolvedValue({ getTracks: () => [{ stop }] });
  // A question put through `confirm` is answered with no.
  vi.stubGlobal('confirm', () => false);
  vi.stubGlobal('navigator', {
    permissions: { query: async () => ({ state: held }) },
    mediaDevices: { getUserMedia },
  });
});
afterEach(() => {
  // Without this, answers set for one test would stand in for the browser in the next.
  surroundings.set({});
  vi.unstubAllGlobals();
});

it('asks the browser, and lets go of the camera that the question has opened', async () => {
  expect(await permissions.check(CAMERA)).toBe(false);
  // `held` is still `prompt` here, so the grant comes from the camera having been opened.
  expect(await permissions.request(CAMERA)).toBe('granted');
  // The track has to be stopped, or the camera would stay on after the question.
  expect(stop).toHaveBeenCalledTimes(1);
  held = 'granted';
  expect(await permissions.check(CAMERA)).toBe(true);
  // Opening the camera now fails, which has to come out as a denial and not as an error.
  getUserMedia.mockRejectedValue(new Error('refused'));
  expect(await permissions.requestMultiple([CAMERA, CONTACTS])).toEqual({
    [CAMERA]: 'denied',
    [CONTACTS]: 'denied',
  });
});

it('answers as the panel says, in place of the browser', async () => {
  // The browser would permit everything, so the refusal below can only come from the panel.
  held = 'granted';
  surroundings.set({ permissions: { [CAMERA]: 'never_ask_again', [CONTACTS]: 'granted' } });
  expect(await permissions.check(CAMERA)).toBe(false);
  expect(await permissions.request(CAMERA)).toBe('never_ask_again');
  expect(await permissions.check(CONTACTS)).toBe(true);
});

// Each row gives the surroundings, the expected state and whether fine location counts as
// permitted. `held` is `prompt` throughout, so the last two rows show that a switched-off service
// or a journey implies permission.
it.each<[string, Surroundings, number, boolean]>([
  ['not asked for yet', {}, LOCATION.denied, false],
  ['refused', { locationState: LOCATION.denied }, LOCATION.denied, false],
  [
    'permitted and switched off',
    { locationState: LOCATION.switchedOff },
    LOCATION.switchedOff,
    true,
  ],
  [
    'on a journey',
    { journey: { route: 'amber', speed: 5, metres: 0, since: 0 } },
    LOCATION.on,
    true,
  ],
])('tells the state of location %s', async (_case, given, state, permitted) => {
  surroundings.set(given);
  // `getLMStatus` answers by callback, which the promise turns into something to await.
  expect(await new Promise((resolve) => NativeBL.getLMStatus(resolve))).toBe(state);
  expect(await permissions.check(FINE)).toBe(permitted);
});
