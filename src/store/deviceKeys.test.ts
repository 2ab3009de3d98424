/*
 * Checks, through writes to a test store, that a device key is stored encrypted and can still be
 * read with deviceKey. The mocked secretKey supplies 32 equal bytes before each test, and single
 * tests replace it to play another phone or one without protected storage.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { deviceKey } from './deviceKeys';
import { Realm } from './Realm';
import { startTestStore } from './testing';

/**
 * Vitest moves vi.mock above the imports, so the object that its factory returns has to be hoisted
 * as well.
 */
const host = vi.hoisted(() => ({ secretKey: vi.fn() }));
vi.mock('../host/storage/secretKey', () => host);

const record = { idx: 1, vid: 2, imei: 868_000_000_000_001, cyp: 'key-1' };
const device = () => Realm.objects('Device').at(0)!;

beforeEach(() => {
  host.secretKey.mockReturnValue(new Uint8Array(32).fill(7));
  startTestStore();
});

it('protects a key however it is written', () => {
  // The last write passes the stored row itself, whose key is already encrypted; encrypting it
  // once more would make deviceKey return the marked text instead of 'key-3'.
  const writes = [
    () => Realm.create('Device', record, true),
    () => Object.assign(device(), { cyp: 'key-2' }),
    () => Realm.objects('Device').update('cyp', 'key-3'),
    () => Realm.create('Device', device(), true),
  ];
  const stored = writes.map((write) => {
    Realm.write(write);
    return [device().cyp, deviceKey(device())];
  });
  expect(stored.map(([, key]) => key)).toEqual(['key-1', 'key-2', 'key-3', 'key-3']);
  expect(JSON.stringify(stored.map(([text]) => text))).not.toMatch(/key-/);
  Realm.write(() => {
    Realm.create('Device', record, true);
    expect(deviceKey(device())).toBe('key-1');
  });
});

it('takes a key that comes again for no change', () => {
  Realm.write(() => Realm.create('Device', record));
  const commits = vi.fn();
  Realm.onCommit(commits);
  Realm.write(() => Realm.create('Device', record, true));
  expect(commits).not.toHaveBeenCalled();
  Realm.write(() => Realm.create('Device', { ...record, cyp: 'key-2' }, true));
  expect(deviceKey(device())).toBe('key-2');
});

it('protects what an older file holds', () => {
  const database = startTestStore();
  // Written straight to the database and not through Realm, so the key is still readable when
  // startInstance takes over.
  database.write(() => database.create('Device', record));
  Realm.startInstance(database);
  expect(device().cyp).not.toBe('key-1');
  expect(deviceKey(device())).toBe('key-1');
});

it('reads no key that was changed or encrypted on another phone', () => {
  Realm.write(() => Realm.create('Device', record));
  const text = device().cyp!;
  const last = text.endsWith('0') ? '1' : '0';
  // The first three begin with the mark and so reach decrypt, whose failure becomes null; the last
  // has no mark and is returned as it is.
  for (const cyp of [text.slice(0, -1) + last, text.slice(0, -2), 'encrypted:', null]) {
    expect(deviceKey({ cyp })).toBeNull();
  }
  host.secretKey.mockReturnValue(new Uint8Array(32).fill(8));
  expect(deviceKey({ cyp: text })).toBeNull();
});

it('stores the device without its key when the phone cannot protect it', () => {
  host.secretKey.mockImplementation(() => {
    throw new Error('no protected storage');
  });
  Realm.write(() => Realm.create('Device', record));
  expect(device()).toMatchObject({ idx: 1, cyp: null });
});
