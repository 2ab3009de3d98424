export { Palette } from './colors';
export { good } from './good';
export type { Role } from './roles';
export { Conventions, card, cardRow, Flex, Spacing, Typography, touchAreaAround } from './styles';
export { ThemeContext, type ThemeContextValue, themeContextValue, useTheme } from './ThemeContext';
export { THEMES, type Theme, type ThemeName, type ThemePalette } from './themes';
