import { type RefObject, useEffect, useLayoutEffect, useReducer, useState } from 'react';
import { THEME_OPTIONS } from '../store/constants/settingsKeys';
import { speakOnFirstPage } from '../store/labels';
import { THEMES, ThemeContext, themeContextValue } from '../ui/theme';
import { Landing } from '../users/signin/landing/Landing';
import { noteFocus } from './focusPlace';
import { ScreenArea } from './ScreenArea';

interface FirstPageProps {
  scheme: string;
  /** Notes that the user wants to go on. */
  wantsOn: RefObject<boolean>;
  onShown: () => void;
}

/** The landing page by itself, while the rest of the application is being loaded. */
export function FirstPage({ scheme, wantsOn, onShown }: FirstPageProps) {
  const [isWaiting, setWaiting] = useState(false);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    // In the next frame the browser draws the page; what comes after it no longer delays that.
    requestAnimationFrame(() => setTimeout(onShown));
  }, [onShown]);
  useLayoutEffect(() => noteFocus, []);
  const theme = scheme === THEME_OPTIONS.DARK ? THEMES.AMBER : THEMES.OCEAN;
  return (
    <ThemeContext value={themeContextValue(theme)}>
      <ScreenArea>
        <Landing
          isWaiting={isWaiting}
          onLanguage={(id) => {
            speakOnFirstPage(id);
            redraw();
          }}
          onStart={() => {
            wantsOn.current = true;
            setWaiting(true);
          }}
        />
      </ScreenArea>
    </ThemeContext>
  );
}
