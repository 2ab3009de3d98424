import { EVENT_TYPES } from '../../app/bus';
import { EE, provide } from '../../app/services';
import { EB } from '../../host';
import { replaceRow } from '../../store';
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
