import { createContext, useContext } from 'react';
import { THEMES, type Theme, type ThemeName, type ThemePalette } from './themes';

export interface ThemeContextValue {
  themeName: ThemeName;
  /** The palette of the active theme. */
  theme: ThemePalette;
  isDarkTheme: boolean;
  switchTheme(option: string): void;
}

export const themeContextValue = (
  { themeName, isDarkTheme, palette }: Theme,
  switchTheme: ThemeContextValue['switchTheme'] = () => {},
): ThemeContextValue => ({ themeName, theme: palette, isDarkTheme, switchTheme });

export const ThemeContext = createContext(themeContextValue(THEMES.OCEAN));

type StyleFunction<Styles> = (theme: ThemePalette) => Styles;

const made = new WeakMap<StyleFunction<unknown>, WeakMap<ThemePalette, unknown>>();

/** A style function runs once for each palette, however many components use it. */
function stylesFor<Styles>(make: StyleFunction<Styles>, theme: ThemePalette): Styles {
  const byPalette = made.get(make) ?? new WeakMap<ThemePalette, unknown>();
  made.set(make, byPalette);
  if (!byPalette.has(theme)) byPalette.set(theme, make(theme));
  return byPalette.get(theme) as Styles;
}

/**
 * The active theme and, made from its palette, the styles of a component. The style function has to
 * stand outside the component.
 */
export function useTheme(): ThemeContextValue;
export function useTheme<Styles>(
  make: StyleFunction<Styles>,
): ThemeContextValue & { styles: Styles };
export function useTheme<Styles>(make?: StyleFunction<Styles>) {
  const context = useContext(ThemeContext);
  return make ? { ...context, styles: stylesFor(make, context.theme) } : context;
}
