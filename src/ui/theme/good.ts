import type { ThemeContextValue } from './ThemeContext';

/** The green of what is well. That of `Success` can hardly be read on dark cards. */
export const good = ({ theme, isDarkTheme }: ThemeContextValue): string =>
  isDarkTheme ? theme.StatIncrease : theme.Success;
