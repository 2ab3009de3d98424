import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';

/** Where the servers show a page of a bill. */
export function billAddress(file: string): string | undefined {
  const prefix = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.BILLS_PREFIX);
  return prefix ? `${prefix}/${file}` : undefined;
}
