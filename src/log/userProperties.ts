/*
 * Describes the account for analytics: theme, language and numbers of vehicles, as text or null.
 * The values are read from Realm at each call, and USER_PROPERTIES lists the same names so that
 * Fabric can clear them.
 */
import { Realm } from '../store';
import { APP_LANGUAGES, PRODUCTS, REALM_KEY_VALUE_KEYS, THEME_OPTIONS } from '../store/constants';

const UNKNOWN_ACCOUNT = {
  language: null,
  mapped_devices: null,
  unmapped_devices: null,
  free_vehicles: null,
};

function themeName(): string {
  const chosen = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SELECTED_THEME);
  if (chosen === THEME_OPTIONS.SYSTEM_DEFAULT) return 'System Default';
  // A missing or unknown choice also counts as 'Ocean'.
  return chosen === THEME_OPTIONS.DARK ? 'Amber' : 'Ocean';
}

function accountProperties() {
  const settings = Realm.objects('UserSettings').at(0);
  if (!settings) return UNKNOWN_ACCOUNT;
  const vehicles = [...Realm.objects('Bikes')];
  // A did of zero counts as no device, just like a missing one.
  const withoutDevice = vehicles.filter(({ did }) => !did);
  // A vehicle without a device whose product is neither of the two below appears in no count.
  const countOf = (product: number) =>
    String(withoutDevice.filter(({ prod }) => prod === product).length);
  return {
    language: APP_LANGUAGES[settings.alang] ?? null,
    mapped_devices: String(vehicles.length - withoutDevice.length),
    unmapped_devices: countOf(PRODUCTS.TarvoHW),
    free_vehicles: countOf(PRODUCTS.TarvoAO),
  };
}

/**
 * Taken from the keys of UNKNOWN_ACCOUNT, so a property added only to the known account would
 * never be cleared.
 */
export const USER_PROPERTIES = ['theme', ...Object.keys(UNKNOWN_ACCOUNT)];

/** What analytics knows about the account. */
export function userProperties(): { name: string; value: string | null }[] {
  const values = { theme: themeName(), ...accountProperties() };
  return Object.entries(values).map(([name, value]) => ({ name, value }));
}
