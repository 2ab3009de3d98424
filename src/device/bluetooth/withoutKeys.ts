import { isRecord } from '../../base/shapes';
import { deviceKey, Realm } from '../../store';

const MASK = '***';

function masked(value: unknown, keys: readonly string[]): unknown {
  if (typeof value === 'string') {
    return keys.reduce((text, key) => text.replaceAll(key, MASK), value);
  }
  if (Array.isArray(value)) return value.map((item) => masked(item, keys));
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, item]) => [name, masked(item, keys)]),
  );
}

/**
 * Takes the keys of the user's trackers out of what is told to others. A board may repeat a command,
 * which begins with its key, and the phone may log it.
 */
export function withoutKeys<T>(value: T): T {
  const keys = [...Realm.objects('Device')].map(deviceKey).filter((key) => !!key);
  return masked(value, keys as string[]) as T;
}
