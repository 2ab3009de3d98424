/*
 * Checks the choice of a tracker's battery mode and the notice about its low battery. Each test
 * first writes vehicle 7 and its device 70 into Realm with giveTracker. It then renders
 * BatteryModes with the route parameters held in params, or calls warnOfLowBattery and renders
 * what that hands to MC.open. The server call is a mock whose answer a test can replace.
 */
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { MC, startWithoutServers } from '../../testing';
import { Devices } from '../../vehicles';
import { BatteryModes } from './BatteryModes';
import { warnOfLowBattery } from './batteryNotice';

const { BATTERY_MODE } = REALM_KEY_VALUE_KEYS;
/**
 * The mocked useParams reads this at each call, so a test has to set it before open() renders.
 */
let params: object = {};
vi.mock('../../ui/navigation', async (actual) => ({
  ...(await actual<object>()),
  useParams: () => params,
}));

const updateBatteryMode = vi.fn();
const giveTracker = (device: object, vehicle: object = {}) =>
  Realm.write(() => {
    // The spread stands last, so a test can replace the hwtyp of 2; vehicle 7 has to exist
    // already.
    Object.assign(Realm.objectForPrimaryKey('Bikes', 7)!, { hwtyp: 2, ...vehicle });
    Realm.create('Device', { idx: 70, vid: 7, imei: 99, ...device });
  });

beforeEach(() => {
  startWithoutServers();
  Object.assign(Devices.instance, { updateBatteryMode });
  updateBatteryMode.mockReset().mockResolvedValue({ ok: true });
});
afterEach(cleanup);

const open = () =>
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <BatteryModes />
    </SafeAreaProvider>,
  );
const chosen = () => screen.getByRole('radio', { checked: true }).getAttribute('aria-label');

it.each([
  ['the mode that was chosen here last', 2, 2, 'Balanced'],
  ['else the one that the server knows', null, 2, 'Longest battery life'],
  ['else the first one', null, 9, 'Most precise'],
])('shows %s', (_name, kept, mode, expected) => {
  giveTracker({});
  // Tracker 71 has a choice of its own, which must not show for tracker 70.
  Realm.setKeyValue(BATTERY_MODE(71), 3);
  if (kept) Realm.setKeyValue(BATTERY_MODE(70), kept);
  params = { imei: 99, mode };
  open();
  expect(chosen()).toBe(expected);
});

it('keeps a mode of one tracker once the server has it', async () => {
  giveTracker({});
  params = { imei: 99, mode: 1 };
  // Only the first answer refuses; later ones fall back to the ok of beforeEach.
  updateBatteryMode.mockResolvedValueOnce({ ok: false });
  vi.spyOn(console, 'warn').mockImplementationOnce(() => {});
  open();
  const save = () => fireEvent.click(screen.getByText('Save changes'));
  fireEvent.click(screen.getByText('Longest battery life'));
  save();
  await waitFor(() => expect(updateBatteryMode).toHaveBeenCalledOnce());
  expect(Realm.getValueFromKeyValue(BATTERY_MODE(70))).toBeNull();
  await waitFor(() => {
    save();
    // The kept number is one above the mode that is sent: 3 here, while the call has mode 2.
    expect(Realm.getValueFromKeyValue(BATTERY_MODE(70))).toBe(3);
  });
  expect(updateBatteryMode).toHaveBeenLastCalledWith({ imei: 99, mode: 2, wakeUp: 30 });
  expect(screen.queryByText('Save changes')).toBeNull();
});

it.each([
  [{ voltLvl: null }, {}, 'Charge your tracker or switch it on'],
  [{ voltLvl: 0 }, {}, 'Charge your tracker'],
  [{ voltLvl: 1 }, {}, 'Charge your tracker'],
  [{ voltLvl: 2 }, {}, undefined],
  [{ voltLvl: 0 }, { hwtyp: 1 }, undefined],
])('with %j and %j the battery notice is "%s"', (device, vehicle, title) => {
  giveTracker(device, vehicle);
  warnOfLowBattery(selectedVehicle()!);
  // Without a notice open has no call, so nothing is rendered and the heading's text is undefined,
  // as the last two rows expect.
  const [shown] = MC.open.mock.calls[0] ?? [];
  if (shown) render(shown.content);
  expect(screen.queryByRole('heading')?.textContent).toBe(title);
});
