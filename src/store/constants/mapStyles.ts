import {
  MAP_STYLE_DARK,
  MAP_STYLE_DARK_POI,
  MAP_STYLE_DEFAULT,
  MAP_STYLE_DEFAULT_POI,
  MAP_STYLE_LIGHT,
  MAP_STYLE_LIGHT_POI,
} from './mapLooks';

/** The looks that the user can choose for the map. */
export const MAP_STYLES = {
  DARK: 'dark',
  LIGHT: 'light',
  SIMPLE: 'simple',
  SATELLITE: 'satellite',
} as const;
export type MapStyle = (typeof MAP_STYLES)[keyof typeof MAP_STYLES];

/** The theme whose colours are readable on each look. */
export const MAP_STYLE_THEMES = {
  dark: 'AMBER',
  light: 'OCEAN',
  simple: 'OCEAN',
  satellite: 'AMBER',
} as const satisfies Record<MapStyle, string>;

interface MapConfig {
  type: 'standard' | 'satellite' | 'hybrid';
  /** Rules in the Google Maps styling format, as JSON text. */
  style?: string;
}

const standard = (style: string): MapConfig => ({ type: 'standard', style });

/** What the map is told for each look, without and with points of interest and labels. */
export const MAP_STYLE_CONFIGS: Readonly<
  Record<'BASIC' | 'DETAILED', Readonly<Record<MapStyle, MapConfig>>>
> = {
  BASIC: {
    dark: standard(MAP_STYLE_DARK),
    light: standard(MAP_STYLE_DEFAULT),
    simple: standard(MAP_STYLE_LIGHT),
    satellite: { type: 'satellite' },
  },
  DETAILED: {
    dark: standard(MAP_STYLE_DARK_POI),
    light: standard(MAP_STYLE_DEFAULT_POI),
    simple: standard(MAP_STYLE_LIGHT_POI),
    satellite: { type: 'hybrid' },
  },
};
