import { type RefObject, useEffect } from 'react';
import { THEME_OPTIONS } from '../../store/constants/settingsKeys';
import { THEMES, ThemeContext, themeContextValue } from '../../ui/theme';
import { Landing } from '../../users/signin/landing/Landing';
import type { Wish } from './Running';

interface FirstPageProps {
  scheme: string;
  /** Takes what the user presses. */
  wish: RefObject<Wish | undefined>;
  onShown: () => void;
}

/** The landing page by itself, while the rest of the application is being loaded. */
export function FirstPage({ scheme, wish, onShown }: FirstPageProps) {
  useEffect(() => {
    // In the next frame the browser draws the page; what comes after it no longer delays that.
    requestAnimationFrame(() => setTimeout(onShown));
  }, [onShown]);
  const theme = scheme === THEME_OPTIONS.DARK ? THEMES.AMBER : THEMES.OCEAN;
  const wishFor = (latest: Wish) => {
    wish.current = latest;
  };
  return (
    <ThemeContext value={themeContextValue(theme)}>
      <Landing
        onLanguage={(id) => wishFor(({ onLanguage }) => onLanguage(id))}
        onStart={() => wishFor(({ onStart }) => onStart())}
      />
    </ThemeContext>
  );
}
