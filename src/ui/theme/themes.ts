import { notifKinds } from '../../store/constants/notifications';
import { type ColorName, Palette } from './colors';
import { ROLES, type Role } from './roles';

export type ThemeName = 'Ocean' | 'Amber' | 'VerdiLight' | 'VerdiDark';

type ColorsByType = Readonly<Record<string | number, string>>;

/** The colours of a theme by role, and three maps for things that come in types. */
export type ThemePalette = Readonly<Record<Role, string>> & {
  readonly NotifEventColor: ColorsByType;
  readonly StatColor: ColorsByType;
  readonly DetailedStat: ColorsByType;
};

export interface Theme {
  readonly themeName: ThemeName;
  readonly isDarkTheme: boolean;
  readonly palette: ThemePalette;
}

const LIGHT = 0;
const DARK = 1;
type Side = typeof LIGHT | typeof DARK;

type Colored = readonly [types: readonly (string | number)[], light: ColorName, dark: ColorName];

const NOTIFICATIONS = notifKinds.flatMap(({ code, colors }): Colored[] =>
  colors ? [[[code], ...colors]] : [],
);

const STATISTICS: readonly Colored[] = [
  [['distance', 'fuelSpending', 'emissionSaved'], 'Deluge', 'CharcoalBlue'],
  [['duration', 'avgSpeed', 'fCostPerKM', 'fcSaving'], 'BlueYonder', 'Jacarta'],
  [['topSpeed', 'fuelConsumption', 'mLeanAngle'], 'Liberty', 'Kabul'],
];

const DETAILED_STATISTICS: readonly Colored[] = [
  [['distance', 'duration', 'avgSpeed', 'topSpeed'], 'Blue', 'Yellow'],
  [['fuelConsumption'], 'Windsor', 'Azure'],
  [['fuelSpending', 'fCostPerKM', 'emissionSaved', 'fcSaving'], 'Ao', 'LimeGreen'],
  [['batteryStatus'], 'DodgerBlue', 'DodgerBlue'],
];

const byType = (groups: readonly Colored[], side: Side): ColorsByType =>
  Object.fromEntries(
    groups.flatMap(([types, ...colors]) => types.map((type) => [type, Palette[colors[side]]])),
  );

const colorsOf = (names: Partial<Record<Role, ColorName>>) =>
  Object.fromEntries(Object.entries(names).map(([role, name]) => [role, Palette[name]])) as Partial<
    Record<Role, string>
  >;

const paletteFor = (side: Side): ThemePalette => ({
  ...(Object.fromEntries(
    Object.entries(ROLES).map(([role, color]) => [
      role,
      Palette[typeof color === 'string' ? color : color[side]],
    ]),
  ) as Record<Role, string>),
  NotifEventColor: byType(NOTIFICATIONS, side),
  StatColor: byType(STATISTICS, side),
  DetailedStat: byType(DETAILED_STATISTICS, side),
});

const ocean = paletteFor(LIGHT);
const amber = paletteFor(DARK);

/** The two themes that users choose between, and the partner pair built upon them. */
export const THEMES = {
  OCEAN: { themeName: 'Ocean', isDarkTheme: false, palette: ocean },
  AMBER: { themeName: 'Amber', isDarkTheme: true, palette: amber },
  VERDI_LIGHT: {
    themeName: 'VerdiLight',
    isDarkTheme: false,
    palette: {
      ...ocean,
      ...colorsOf({
        Primary: 'VerdiGreen',
        Secondary: 'VerdiTextGreen',
        Tertiary: 'VerdiLightGreen',
        Background: 'PureWhite',
        WarningPrimary: 'Yellow',
        VehicleHandle: 'LightGrey',
      }),
    },
  },
  VERDI_DARK: {
    themeName: 'VerdiDark',
    isDarkTheme: true,
    palette: {
      ...amber,
      ...colorsOf({
        Primary: 'VerdiGreen',
        Secondary: 'VerdiLightGreen',
        Tertiary: 'VerdiDarkGreen',
        Quaternary: 'DarkGrey',
        StatusBackground: 'DarkGrey',
        HeaderBackground: 'Charcoal',
        HeaderSecondary: 'Charcoal',
        OptionSelectBackground: 'VerdiLightGreen',
        Warning: 'Orange',
        DarkPrimary: 'VerdiLightGreen',
        PrimaryDark: 'VerdiLightGreen',
        LightBackground: 'VerdiTextGreen',
        RippleBackground: 'White50',
        CirclePrimary: 'VerdiGreen',
        DemoBorderStart: 'LightReviewBorder',
        DemoBorderEnd: 'LightReviewBorder',
        VehicleHandle: 'Grey',
      }),
    },
  },
} as const satisfies Record<string, Theme>;
