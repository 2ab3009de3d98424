import { beforeEach, expect, test, vi } from 'vitest';
import { type AlertRecord, provide, type Services } from '../base/services';
import {
  EB,
  type LocationState,
  NativeBL,
  type Permission,
  type PermissionAnswer,
  permissions,
  platform,
} from '../host';
import { toast } from '../host/toast/toast';
import { getLabel } from '../store/labels';
import {
  androidAskLocPermission,
  cameraPermission,
  checkLocationServicePerm,
  checkRecordAudioPermission,
  overlayPermission,
  requestBluetoothPermission,
  requestNotificationPermission,
  storagePermission,
} from '.';

const FINE = 'android.permission.ACCESS_FINE_LOCATION';
const BACKGROUND = 'android.permission.ACCESS_BACKGROUND_LOCATION';
const [ON, STOPPED, DENIED, OFF] = [0, 1, 2, 3] as const;

const openSettings = vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});
const logException = vi.fn();

let held: Permission[];
let answers: Partial<Record<Permission, PermissionAnswer>>;
let asked: Permission[];
let dialogs: AlertRecord[];
/** The button that is pressed as soon as a dialog offers it. */
let pressed: string;

const shown = () => dialogs.map(({ title }) => title);

function phone(os: 'android' | 'ios', version: number) {
  Object.assign(platform, { os, version, isAndroid: os === 'android' });
}

/** The state of location before and after the phone's own question. */
function location(before: LocationState, after: LocationState = before) {
  vi.spyOn(NativeBL, 'getLMStatus').mockImplementation((answer) => answer(before));
  vi.spyOn(NativeBL, 'enableLocation').mockImplementation((answer) => answer(after));
  vi.spyOn(NativeBL, 'askLocationPermission').mockImplementation((answer) => answer(after));
}

beforeEach(() => {
  [held, answers, asked, dialogs, pressed] = [[], {}, [], [], ''];
  openSettings.mockClear();
  toast.set('');
  phone('android', 35);
  vi.spyOn(permissions, 'check').mockImplementation(async (wanted) => held.includes(wanted));
  vi.spyOn(permissions, 'request').mockImplementation(async (wanted) => {
    asked.push(wanted);
    return answers[wanted] ?? 'denied';
  });
  vi.spyOn(permissions, 'requestMultiple').mockImplementation(async (wanted) => {
    asked.push(...wanted);
    const given = wanted.map((permission) => [permission, answers[permission] ?? 'denied']);
    return Object.fromEntries(given);
  });
  provide({
    CL: { logException } as unknown as Services['CL'],
    alertDialog(dialog) {
      dialogs.push(dialog);
      dialog.butConfig?.buttons?.find(({ title }) => title === pressed)?.onPress?.();
    },
  });
});

const offTitle = getLabel('LOCATION_DISABLED_T');

test.each<[string, LocationState, boolean, boolean, (string | undefined)[]]>([
  ['on', ON, true, true, []],
  ['off', OFF, true, false, [offTitle]],
  ['off, without notices', OFF, false, false, []],
  ['stopped', STOPPED, true, false, []],
  ['refused, without notices', DENIED, false, false, []],
])('location that is %s', async (_, state, showAlerts, usable, titles) => {
  location(state);
  expect(await checkLocationServicePerm({ showAlerts })).toBe(usable);
  expect(shown()).toEqual(titles);
  expect(asked).toEqual([]);
});

test('a phone that still looks for its position will do for whoever can wait', async () => {
  location(4);
  expect([await checkLocationServicePerm({ isPatient: true }), shown()]).toEqual([true, []]);
  expect([await checkLocationServicePerm(), shown().length]).toEqual([false, 1]);
});

test('a missing permission is asked for, and then location to be switched on', async () => {
  location(DENIED, ON);
  answers = { [FINE]: 'granted' };
  expect(await checkLocationServicePerm()).toBe(true);

  location(DENIED, OFF);
  expect(await checkLocationServicePerm()).toBe(false);
  expect(shown()).toEqual([offTitle]);

  phone('ios', 18);
  location(DENIED, DENIED);
  expect(await checkLocationServicePerm()).toBe(false);
  expect(dialogs[1]?.title).toBe(getLabel('LOC_PERM_DENIED_T'));
  expect(dialogs[1]?.butConfig?.buttons).toHaveLength(1);
});

test('a permission refused for good leads to the settings, and the answer does not wait', async () => {
  answers = { [FINE]: 'never_ask_again' };
  expect(await androidAskLocPermission()).toBe(false);
  expect(openSettings).not.toHaveBeenCalled();
  dialogs[0]?.butConfig?.buttons?.[0]?.onPress?.();
  expect(openSettings).toHaveBeenCalledWith({ action: 'openPerm' });
});

test('location in the background is explained first', async () => {
  const question = { background: true, feature: 'Ride Recording' };
  pressed = getLabel('DENY');
  expect(await androidAskLocPermission(question)).toBe(false);
  expect(dialogs[0]?.body?.text).toContain('enable Ride Recording, even when');
  expect(openSettings).not.toHaveBeenCalled();

  pressed = getLabel('ALLOW');
  expect(await androidAskLocPermission(question)).toBe(false);
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(asked).toEqual([]);

  held = [BACKGROUND, FINE];
  expect(await androidAskLocPermission(question)).toBe(true);
  expect([asked, dialogs.length]).toEqual([[], 2]);

  // Allowed all the time, but only roughly.
  held = [BACKGROUND];
  answers = { [FINE]: 'granted' };
  expect(await androidAskLocPermission(question)).toBe(true);
  expect(asked).toContain(FINE);
  answers = {};
  expect(await androidAskLocPermission(question)).toBe(false);
  expect(dialogs[2]?.body?.text).toBe(getLabel('LOC_PERM_DENIED'));

  phone('android', 29);
  answers = { [FINE]: 'granted' };
  expect(await androidAskLocPermission(question)).toBe(true);
  expect(asked).toContain(FINE);
});

test('an iPhone that tells only roughly where it is records and shares nothing, but has a place', async () => {
  phone('ios', 18);
  location(ON);
  const always = () => checkLocationServicePerm({ background: true });
  expect([await checkLocationServicePerm(), shown()]).toEqual([true, []]);
  expect(await always()).toBe(false);
  expect(dialogs[0]?.body?.text).toBe(getLabel('LOC_IMPRECISE'));
  dialogs[0]?.butConfig?.buttons?.[0]?.onPress?.();
  expect(openSettings).toHaveBeenCalledWith({ action: 'openPerm' });
  held = [FINE];
  expect([await always(), dialogs.length]).toEqual([true, 1]);
});

test('storage is asked for on older phones only', async () => {
  await storagePermission();
  phone('ios', 18);
  await storagePermission();
  expect(asked).toEqual([]);
  phone('android', 29);
  await expect(storagePermission()).rejects.toMatchObject({ id: 1, msg: 'denied' });
});

test('a refused overlay tells what the phone has said', async () => {
  const answer = vi.spyOn(NativeBL, 'checkAndRequestOverlayPermission');
  answer.mockImplementation((callback) => callback('granted'));
  await overlayPermission();
  answer.mockImplementation((callback) => callback('not now'));
  await expect(overlayPermission()).rejects.toMatchObject({ id: 2, msg: 'not now' });
});

test.each<[string, PermissionAnswer, boolean, string]>([
  ['granted', 'granted', true, ''],
  ['refused', 'denied', false, getLabel('NEARBY_DEVICES_DENIED')],
  ['refused for good', 'never_ask_again', false, getLabel('NEARBY_DEVICES_SETTINGS')],
])('devices nearby, %s', async (_, answer, granted, text) => {
  answers = {
    'android.permission.BLUETOOTH_SCAN': 'granted',
    'android.permission.BLUETOOTH_CONNECT': answer,
  };
  expect(await requestBluetoothPermission()).toBe(granted);
  expect(toast.get()).toBe(text);
});

test('notifications need a permission since Android 13', async () => {
  phone('android', 32);
  await requestNotificationPermission();
  expect(asked).toEqual([]);
  phone('android', 33);
  await requestNotificationPermission();
  expect(asked).toHaveLength(1);
  expect(toast.get()).toBe(getLabel('ENABLE_NOTIF_TEXT'));
});

test('a question that fails counts as refused', async () => {
  vi.spyOn(permissions, 'request').mockRejectedValue(new Error('no window'));
  expect(await cameraPermission()).toBe(false);
  vi.spyOn(permissions, 'check').mockRejectedValue(new Error('no window'));
  expect(await checkRecordAudioPermission()).toBe(false);
  expect(logException).toHaveBeenCalledTimes(2);
});
