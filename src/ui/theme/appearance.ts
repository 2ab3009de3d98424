import { platform } from '../../host';
import { Realm } from '../../store';
import {
  MAP_STYLE_CONFIGS,
  MAP_STYLE_DARK,
  MAP_STYLE_LIGHT,
  MAP_STYLE_THEMES,
  type MapStyle,
  REALM_KEY_VALUE_KEYS,
  THEME_OPTIONS,
} from '../../store/constants';
import { THEMES, type Theme } from './themes';

/** The theme that the user has chosen, or that the phone has when the user leaves it to the phone. */
function effectiveTheme(): unknown {
  const chosen = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SELECTED_THEME);
  return chosen === THEME_OPTIONS.SYSTEM_DEFAULT ? platform.colorScheme() : chosen;
}

export const getThemedPalette = (name: unknown = effectiveTheme()): Theme =>
  name === THEME_OPTIONS.DARK ? THEMES.AMBER : THEMES.OCEAN;

const hasLightTheme = () => effectiveTheme() === THEME_OPTIONS.LIGHT;

export const getSelectedMapStyle = (): MapStyle =>
  Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.MAP_STYLE_KEY) ||
  (hasLightTheme() ? 'light' : 'dark');

/** The configuration of the live map. */
export function getCurrentMapConfig() {
  const isDetailed = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.MAP_SHOW_DETAILED) ?? true;
  const traffic = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.MAP_SHOW_TRAFFIC) ?? false;
  const styles = MAP_STYLE_CONFIGS[isDetailed ? 'DETAILED' : 'BASIC'];
  const style = getSelectedMapStyle();
  return {
    ...styles[style],
    isDark: THEMES[MAP_STYLE_THEMES[style]].isDarkTheme,
    hasLabels: isDetailed,
    isQuiet: style === 'simple',
    traffic,
  };
}

/** The look of the maps outside the live map, which follow the theme alone. */
export const getCurrentMapStyle = () => (hasLightTheme() ? MAP_STYLE_LIGHT : MAP_STYLE_DARK);

export const checkIfHeatMapEnabled = (): boolean =>
  Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.HEAT_MAP) ?? false;

/** The colours of a ride's line, each from a speed in km/h on. */
const speedWindows = (fast: number) => [
  { value: 0, color: getThemedPalette().palette.Primary },
  { value: fast, color: '#FF0000' },
];
export const getTwoWheelerSpeedWindows = () => speedWindows(65);
export const getFourWheelerSpeedWindows = () => speedWindows(90);
