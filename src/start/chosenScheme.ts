import { platform } from '../host/phone/platform';
import { Realm } from '../store';
import { THEME_OPTIONS } from '../store/constants/settingsKeys';
import { REALM_KEY_VALUE_KEYS } from '../store/keys';

const { SELECTED_THEME } = REALM_KEY_VALUE_KEYS;

/** What the start-up theme is chosen by; without a choice it is the dark one. */
export const storedOption = (): string =>
  Realm.getValueFromKeyValue(SELECTED_THEME) ?? THEME_OPTIONS.DARK;

/** The scheme behind an option: the phone's own when the user leaves it to the phone. */
export const schemeOf = (option: string): string =>
  option === THEME_OPTIONS.SYSTEM_DEFAULT ? (platform.colorScheme() ?? '') : option;

export const chosenScheme = (): string => schemeOf(storedOption());
