import { EVENT_TYPES } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { EB } from '../../host';
import { getLang, Realm, replaceRow } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { tellLanguage } from '../account';
import type { UserRecord } from './records';

/**
 * Makes the user whom the server has let in the current one; the root navigator then leaves the
 * sign-in. False when the record is none of a user.
 */
export function begin(user: UserRecord, reason: 'login' | 'signUp'): boolean {
  EB.sendMessageToNative({ action: 'COOKIE_FLUSH' });
  provide({ newLogin: true });
  if (!replaceRow('User', { ...user, isCurr: true }, reason)) return false;
  EE.emitEvent(EVENT_TYPES.EVALUATE_NAVIGATORS, reason);
  return true;
}

/** The same for a new user, who is shown around first. */
export async function beginAnew(user: UserRecord): Promise<boolean> {
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SHOW_MAP_DEALER_FLAG, true);
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SHOW_ONBOARDING_FLAG, true);
  // The servers hear the language at a login only, and would have the phone change to English.
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.UNTOLD_LANGUAGE, Number(getLang()));
  await tellLanguage(true);
  return begin(user, 'signUp');
}
