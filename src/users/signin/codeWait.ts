import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';

/** How long a person waits before asking for another code, in seconds. */
export const CODE_WAIT = 60;

const { LOGIN_OTP_COUNTER } = REALM_KEY_VALUE_KEYS;

/** Notes that a code went out, so that the wait goes on when the page is left and opened again. */
export function keepWait(to: string, seconds: number): void {
  Realm.setKeyValue(LOGIN_OTP_COUNTER, { timer: String(seconds), ts: Date.now() / 1000, to });
}

/** The seconds left to wait for somebody; none when the last code went to somebody else. */
export function waitLeft(to: string): number {
  const wait = Realm.getValueFromKeyValue(LOGIN_OTP_COUNTER);
  if (!wait || typeof wait === 'number' || wait.to !== to) return 0;
  // A clock that was set back makes nobody wait longer.
  const passed = Math.max(0, Date.now() / 1000 - wait.ts);
  return Math.max(0, Math.ceil(Number(wait.timer) - passed));
}

/** A code that was used is not waited for. */
export const endWait = (): void => Realm.setKeyValue(LOGIN_OTP_COUNTER, 0);
