import { afterEach, beforeEach, expect, it, test, vi } from 'vitest';
import { platform } from '../../host';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { startTestStore } from '../../store/testing';
import {
  getCurrentMapConfig,
  getSelectedMapStyle,
  getThemedPalette,
  getTwoWheelerSpeedWindows,
} from './appearance';
import { THEMES } from './themes';

beforeEach(() => {
  startTestStore();
});
afterEach(() => vi.restoreAllMocks());

test.each([
  [undefined, 'light', false, 'dark'],
  ['light', 'dark', false, 'light'],
  ['dark', 'light', true, 'dark'],
  ['default', 'light', false, 'light'],
  ['default', 'dark', true, 'dark'],
  ['default', null, false, 'dark'],
] as const)('chosen %s, the phone %s', (chosen, phone, isDark, mapStyle) => {
  vi.spyOn(platform, 'colorScheme').mockReturnValue(phone);
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SELECTED_THEME, chosen);
  expect(getThemedPalette().isDarkTheme).toBe(isDark);
  expect(getSelectedMapStyle()).toBe(mapStyle);
});

it('sets the map up as the user has chosen', () => {
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.MAP_STYLE_KEY, 'satellite');
  const satellite = { isDark: true, isQuiet: false };
  expect(getCurrentMapConfig()).toEqual({
    ...satellite,
    type: 'hybrid',
    hasLabels: true,
    traffic: false,
  });
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.MAP_SHOW_DETAILED, false);
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.MAP_SHOW_TRAFFIC, true);
  expect(getCurrentMapConfig()).toEqual({
    ...satellite,
    type: 'satellite',
    hasLabels: false,
    traffic: true,
  });
});

it('colours a ride by its speed', () => {
  expect(getTwoWheelerSpeedWindows()).toEqual([
    { value: 0, color: THEMES.OCEAN.palette.Primary },
    { value: 65, color: '#FF0000' },
  ]);
});
