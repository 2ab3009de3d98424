import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { EVENT_TYPES, useEvents } from '../base/bus';
import { EE } from '../base/services';
import { page, platform } from '../host';
import { Realm } from '../store';
import { REALM_KEY_VALUE_KEYS, THEME_OPTIONS } from '../store/constants';
import { type ThemeContextValue, themeContextValue } from '../ui/theme';
import { getThemedPalette } from '../ui/theme/appearance';
import { schemeOf, storedOption } from './chosenScheme';

/** Without a choice, known users have the light theme from the next start on, new ones the dark. */
function chooseForNextStart(): void {
  if (Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SELECTED_THEME) !== null) return;
  const isKnownUser = Realm.objects('User').length > 0;
  Realm.setKeyValue(
    REALM_KEY_VALUE_KEYS.SELECTED_THEME,
    isKnownUser ? THEME_OPTIONS.LIGHT : THEME_OPTIONS.DARK,
  );
}

/** The active theme: the user's choice, or the phone's as long as the user leaves it to the phone. */
export function useAppTheme(): ThemeContextValue {
  const [option, setOption] = useState(storedOption);
  const [theme, setTheme] = useState(() => getThemedPalette(schemeOf(option)));
  const switchTheme = useMemo(
    () => (scheme: string) => {
      setTheme(getThemedPalette(scheme));
      EE.emitEvent(EVENT_TYPES.SWITCHED_THEME, scheme);
    },
    [],
  );
  useEvents({
    SELECTED_THEME: (chosen) => {
      setOption(chosen);
      switchTheme(schemeOf(chosen));
    },
  });
  useEffect(chooseForNextStart, []);
  useEffect(() => page.setGround(theme.palette.Background), [theme]);
  const followsPhone = option === THEME_OPTIONS.SYSTEM_DEFAULT;
  // At once, as no change of the phone's between the choice and this may be missed.
  useLayoutEffect(
    () =>
      followsPhone ? platform.onColorScheme((scheme) => switchTheme(scheme ?? '')) : undefined,
    [followsPhone, switchTheme],
  );
  return useMemo(() => themeContextValue(theme, switchTheme), [theme, switchTheme]);
}
