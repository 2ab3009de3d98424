/**
 * What the utilities read of the rooms above them. Start-up fills it in, tests with what they need.
 */
interface BasicTheme {
  readonly isDarkTheme: boolean;
  readonly palette: { readonly Primary: string };
}

/** The UI kit adds `theme: Theme` here, so that callers see the whole palette. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the UI kit
export interface ThemeType {}
export type AppTheme = ThemeType extends { theme: infer T extends BasicTheme } ? T : BasicTheme;

export interface MarkerColor {
  idx: number;
  nm: string;
  primary: string;
  secondary: string;
  border: number;
}

/** How a vehicle is doing, as far as its marker shows it. */
export interface MarkerState {
  ignition?: boolean | null;
  mainPower?: boolean | null;
  motion?: boolean | null;
  spd?: number | null;
}

export interface MarkerStyle {
  idx: number;
  /** The marker as vector drawing text; null for the style that shows the vehicle's photo. */
  getSVG(color: MarkerColor, state: MarkerState): string | null;
}

interface Provided {
  THEMES: Readonly<Record<'OCEAN' | 'AMBER', AppTheme>>;
  /** The marker styles of each vehicle type that has any. */
  markerStyles: Readonly<Record<number, readonly MarkerStyle[] | undefined>>;
  markerColors: readonly MarkerColor[];
}

export const provided = {
  markerStyles: {},
  markerColors: [],
} as Partial<Provided> as Provided;

export const provideToUtilities = (values: Partial<Provided>): void => {
  Object.assign(provided, values);
};
