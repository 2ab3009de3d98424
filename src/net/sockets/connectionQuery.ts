import { platform } from '../../host';
import { AppConfig } from '../../host/config';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS, THEME_OPTIONS } from '../../store/constants';
import { MD_HEAD_NAMES } from '../http';

function theme(): string {
  const { SYSTEM_DEFAULT, LIGHT } = THEME_OPTIONS;
  const chosen = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SELECTED_THEME) ?? LIGHT;
  return chosen === SYSTEM_DEFAULT ? `${chosen}_${platform.colorScheme() ?? LIGHT}` : `${chosen}`;
}

/** How the application introduces itself when it connects; it holds the session cookie. */
export function connectionQuery(cookie: string): string {
  const values = {
    cookie,
    [MD_HEAD_NAMES.VERSION]: AppConfig.version,
    [MD_HEAD_NAMES.SOURCE]: AppConfig.source,
    [MD_HEAD_NAMES.AGENT]: AppConfig.userAgent,
    [MD_HEAD_NAMES.PRODUCT]: AppConfig.prodId,
    [MD_HEAD_NAMES.UNIQUEID]: AppConfig.uuid,
    [MD_HEAD_NAMES.MOB_MODEL]: AppConfig.mob_model,
    [MD_HEAD_NAMES.MOB_BRAND]: AppConfig.mob_brand,
    [MD_HEAD_NAMES.MOB_OS_VERSION]: AppConfig.mob_os_version,
    [MD_HEAD_NAMES.JS_VERISON]: AppConfig.jsv,
    [MD_HEAD_NAMES.THEME]: theme(),
    [MD_HEAD_NAMES.VERSION_NAME]: AppConfig.versionName,
  };
  return Object.entries(values)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
}
