import { NavigationContainer } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { EB } from '../../host';
import { Realm } from '../../store';
import { PRODUCTS, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { pressInDialog, startWithoutServers } from '../../testing';
import { container, Stack } from '../../ui/navigation';
import { pressBackKey } from '../../ui/overlay';
import { Devices } from '../../vehicles';
import { AddFreeVehSett } from './additional/AddFreeVehSett';
import { openPreference, PREFERENCES } from './additional/preferences';
import { Settings } from './Settings';

const Nothing = () => null;
const PAGES = {
  First: { component: Nothing },
  Settings: { component: Settings, text: 'Settings' },
  AddFreeVehSett: { component: AddFreeVehSett, text: 'More' },
};

async function open(page: keyof typeof PAGES, params?: object): Promise<void> {
  render(
    <NavigationContainer ref={container}>
      <Stack table={PAGES} />
    </NavigationContainer>,
  );
  await act(async () => container.navigate(page, params));
}

afterEach(cleanup);

it.each([
  [PRODUCTS.TarvoHW, /^Videos on the home page, Theme, Heat map, and more/, 'Emergency help'],
  [PRODUCTS.TarvoAO, /^Ride recording, Fall detection, Videos on/, 'Fall detection'],
])('names the additional settings that product %i has', async (prod, summary, own) => {
  startWithoutServers({ prod });
  await open('Settings');
  screen.getByText(summary);
  cleanup();
  await open('AddFreeVehSett');
  const onlyHere = ['Ride recording', 'Fall detection', 'Emergency help'].filter((title) =>
    screen.queryByText(title),
  );
  expect(onlyHere).toContain(own);
  expect(onlyHere).toHaveLength(prod === PRODUCTS.TarvoHW ? 1 : 2);
});

it('shows the notice about a data plan again when left, if there still is one', async () => {
  startWithoutServers();
  const notice = vi.spyOn(Devices.instance, 'showDevSubscription').mockReturnValue(true);
  await open('Settings');
  pressBackKey();
  expect(notice).not.toHaveBeenCalled();
  cleanup();
  await open('Settings', { openSubsModal: true });
  const back = () => act(async () => fireEvent.click(screen.getByLabelText('Back')));
  await back();
  expect(notice).toHaveBeenCalledTimes(1);
  expect(container.getCurrentRoute()?.name).toBe('Settings');
  expect(pressBackKey()).toBe(false);
  expect(notice).toHaveBeenCalledTimes(2);
  notice.mockReturnValue(false);
  await back();
  expect(container.getCurrentRoute()?.name).toBe('First');
});

/** Which choice is marked at first; then another one is made. */
function choose(name: keyof typeof PREFERENCES, place: number): number {
  openPreference('', PREFERENCES[name]);
  return pressInDialog('radio', place);
}

it.each([
  ['homeVideos', 0, 1, REALM_KEY_VALUE_KEYS.SHOW_HOME_VIDEO, 'disabled', 'UPDATE_VIDEO_SETTING'],
  ['theme', 1, 0, REALM_KEY_VALUE_KEYS.SELECTED_THEME, 'default', 'SELECTED_THEME'],
  ['heatMap', -1, 1, REALM_KEY_VALUE_KEYS.HEAT_MAP, false, undefined],
  ['rideMode', 2, 0, REALM_KEY_VALUE_KEYS.SELECTED_RIDE_TYPE, 0, 'RIDE_MODE_SETTING_CHANGED'],
  ['fallSensitivity', 0, 1, REALM_KEY_VALUE_KEYS.FALL_SENSITIVITY, 4.9, undefined],
] as const)('keeps and announces the choice for %s', (name, marked, place, key, value, event) => {
  startWithoutServers();
  const hear = vi.fn();
  if (event) EE.addEventListener(EVENT_TYPES[event], hear);
  const tellHost = vi.spyOn(EB, 'sendMessage').mockClear();
  expect(choose(name, place)).toBe(marked);
  expect(Realm.getValueFromKeyValue<unknown>(key)).toBe(value);
  if (event) expect(hear).toHaveBeenCalledWith(value);
  expect(tellHost.mock.calls).toEqual(
    name === 'fallSensitivity' ? [[{ action: 'saveFallSensitivity', data: { fds: 4.9 } }]] : [],
  );
  expect(choose(name, place)).toBe(place);
});
