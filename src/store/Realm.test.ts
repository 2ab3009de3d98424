/*
 * Pins down how the store behaves when things go wrong: which failures are logged, which reach the
 * caller, and what stays in the database afterwards. The outcome hangs on whether a logger is
 * provided, so the tests switch it on and off. With one, Realm.write swallows a mistake and
 * commits what came before it; without one, the transaction is undone.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { provide } from '../base/services';
import type { Fabric } from '../log/Fabric';
import { REALM_KEY_VALUE_KEYS } from './keys';
import { Realm } from './Realm';
import { startTestStore } from './testing';

/** Any text can be a key: the server names some. */
const keyOf = REALM_KEY_VALUE_KEYS.STATIC_LINK;

const logException = vi.fn();
const withLogger = () => provide({ CL: { logException } as unknown as Fabric });
const withoutLogger = () => provide({ CL: undefined });

const bike = (idx: number) => ({ idx, uid: 1, typ: 1, prod: 1 });
const bikes = () => Realm.objects('Bikes').map(({ idx }) => idx);
const fail = () => {
  throw new Error('a mistake');
};

// The mock is shared and one test takes the logger away, so both are reset before a fresh store is
// opened.
beforeEach(() => {
  logException.mockClear();
  withLogger();
  startTestStore();
});

it('keeps values of every kind under any key', () => {
  const values = [false, 0, '', 'light', 5.5, [1, 'two'], { a: { b: null } }];
  for (const key of ['plain', `a "quoted" 'key'`]) {
    for (const value of values) {
      Realm.setKeyValue(keyOf(key), value);
      expect(Realm.getValueFromKeyValue(keyOf(key))).toEqual(value);
    }
  }
  // Written past setKeyValue, as bare text: reading parses it as JSON, so '2' comes back as the
  // number 2.
  Realm.write(() => Realm.create('KeyValue', { key: 'alang', value: '2' }));
  expect(Realm.getValueFromKeyValue(keyOf('alang'))).toBe(2);
});

it('takes nothing for a value, and no key for nothing', () => {
  Realm.setKeyValue(keyOf('kept'), 5);
  // An empty value does not clear the key; the 5 stored before must survive.
  for (const nothing of [null, undefined]) Realm.setKeyValue(keyOf('kept'), nothing);
  Realm.setKeyValue(keyOf(''), 1);
  expect(Realm.objects('KeyValue').toJSON()).toEqual([{ key: 'kept', value: '5' }]);
  for (const key of [keyOf(''), null, undefined, keyOf('never set')]) {
    expect(Realm.getValueFromKeyValue(key)).toBeNull();
  }
});

it('logs a stored text that is no JSON, and a value that has none', () => {
  Realm.write(() => Realm.create('KeyValue', { key: 'broken', value: 'abc' }));
  expect(Realm.getValueFromKeyValue(keyOf('broken'))).toBeNull();
  const circle: unknown[] = [];
  circle.push(circle);
  Realm.setKeyValue(keyOf('circle'), circle);
  expect(Realm.getValueFromKeyValue(keyOf('circle'))).toBeNull();
  // One call is for parsing 'abc', the other for JSON.stringify failing on the circle inside the
  // write. Reading 'circle' logs nothing, as no row was made.
  expect(logException).toHaveBeenCalledTimes(2);
});

it('keeps what a callback changed before it failed', () => {
  const isDone = Realm.write(() => {
    Realm.create('Bikes', bike(1));
    fail();
  });
  // The error is caught before the transaction sees it, so the result is false and yet bike 1 is
  // committed.
  expect([isDone, bikes()]).toEqual([false, [1]]);
  expect(logException).toHaveBeenCalledWith(
    'Realm write exception from RealmWrapper ',
    new Error('a mistake'),
  );
});

it('makes a write inside a write part of it', () => {
  const commits = vi.fn();
  Realm.onCommit(commits);
  Realm.write(() => {
    Realm.create('Bikes', bike(1));
    // The inner write opens no transaction. Its failure is logged and ends there, so bike 2 stays
    // and the outer callback goes on to bike 3.
    Realm.write(() => {
      Realm.create('Bikes', bike(2));
      fail();
    });
    Realm.setKeyValue(keyOf('inner'), true);
    Realm.create('Bikes', bike(3));
  });
  expect(bikes()).toEqual([1, 2, 3]);
  expect(Realm.getValueFromKeyValue(keyOf('inner'))).toBe(true);
  expect(logException).toHaveBeenCalledTimes(1);
  // One commit for three writes, naming each changed table once.
  expect(commits.mock.calls).toEqual([[new Set(['Bikes', 'KeyValue'])]]);
});

it('undoes everything and tells the console while there is no logger', () => {
  withoutLogger();
  const console = vi.spyOn(globalThis.console, 'error').mockImplementation(() => {});
  // The second case fails one level deeper: the inner write throws on to the outer one, so bike 1
  // is undone there too, and the console hears of it once, not once per level.
  for (const failing of [fail, () => Realm.write(fail)]) {
    const isDone = Realm.write(() => {
      Realm.create('Bikes', bike(1));
      failing();
    });
    expect([isDone, bikes()]).toEqual([false, []]);
  }
  expect(console.mock.calls).toEqual(
    Array(2).fill(['Exception when writing', new Error('a mistake')]),
  );
  console.mockRestore();
});

it('hands failures of the other operations to their callers', () => {
  const isDone = Realm.write(() => {
    Realm.create('Bikes', bike(1));
    // The error is caught inside the callback, so the transaction goes on and can still commit.
    expect(() => Realm.create('Bikes', bike(1))).toThrow('already');
    Realm.create('Bikes', { idx: 1, reg: 'RJ14' }, true);
  });
  expect(isDone).toBe(true);
  expect(Realm.objectForPrimaryKey('Bikes', 1)).toMatchObject({ uid: 1, reg: 'RJ14' });
  expect(() => Realm.create('Bikes', bike(2))).toThrow('transaction');
  // With the flag set, no transaction is opened for the caller, so the failure comes out instead
  // of being logged.
  expect(() => Realm.setKeyValue(keyOf('outside'), 1, true)).toThrow('transaction');
  expect(logException).not.toHaveBeenCalled();
});
