import { Realm } from '../../store';

/** How long a person waits before asking for another code, in seconds. */
export const CODE_WAIT = 60;

const KEY = 'loginOtpCounter';

interface Wait {
  /** The seconds that were left at the time `ts`, which is in seconds, too. */
  timer: string;
  ts: number;
  /** The number or e-mail address that the code went to. */
  to: string;
}

/** Notes that a code went out, so that the wait goes on when the page is left and opened again. */
export function keepWait(to: string, seconds: number): void {
  const wait: Wait = { timer: String(seconds), ts: Date.now() / 1000, to };
  Realm.setKeyValue(KEY, wait);
}

/** The seconds left to wait for somebody; none when the last code went to somebody else. */
export function waitLeft(to: string): number {
  const wait = Realm.getValueFromKeyValue<Wait | number>(KEY);
  if (!wait || typeof wait === 'number' || wait.to !== to) return 0;
  // A clock that was set back makes nobody wait longer.
  const passed = Math.max(0, Date.now() / 1000 - wait.ts);
  return Math.max(0, Math.ceil(Number(wait.timer) - passed));
}

/** A code that was used is not waited for. */
export const endWait = (): void => Realm.setKeyValue(KEY, 0);
