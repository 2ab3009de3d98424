import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import type { SeenLock } from './rules';

const { BT_RELAY_COUNT } = REALM_KEY_VALUE_KEYS;

/** The locks that were switched over Bluetooth, as their trackers told last. */
export function seenLocks(): SeenLock[] {
  const seen = Realm.getValueFromKeyValue(BT_RELAY_COUNT);
  return Array.isArray(seen) ? seen : [];
}

/** Adds to what is known of one of them. */
export function rememberLock(did: number, news: Omit<SeenLock, 'did'>): SeenLock {
  const all = seenLocks();
  const lock = { ...all.find((one) => one.did === did), ...news, did };
  Realm.setKeyValue(BT_RELAY_COUNT, [...all.filter((one) => one.did !== did), lock]);
  return lock;
}
