/** One-off marks, each a row of the key-value table that holds its text as it was given. */
import { Realm } from '.';
import type { StoreKey } from './keys';

type Key = StoreKey<unknown>;

function check(key: Key): void {
  if (!key) throw 'Invalid or missing key';
}

function rowOf(key: Key) {
  check(key);
  try {
    return Realm.objectForPrimaryKey('KeyValue', key);
  } catch {
    throw 'Collection KeyValue not found';
  }
}

export function markTriggered(key: Key, value = String(Date.now())): void {
  check(key);
  Realm.write(() => Realm.create('KeyValue', { key, value }, true));
}

export function resetTriggered(key: Key): void {
  const row = rowOf(key);
  if (row) Realm.write(() => Realm.delete(row));
}

/** False also when the table cannot be read. */
export function hasTriggered(key: Key): boolean {
  check(key);
  try {
    return Boolean(rowOf(key)?.value);
  } catch {
    return false;
  }
}

export function triggerValue(key: Key): string {
  const row = rowOf(key);
  if (!row) throw `${key} wasn't written, but value being accessed`;
  return row.value;
}
