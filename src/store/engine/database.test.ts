/*
 * Runs the engine in memory, without a file, through the calls that an application makes. Each
 * test starts from a fresh database with two devices, the first of them with nested settings,
 * options and an owner. Several tests compare a dump of all tables before and after, so that a
 * change left behind in a nested table shows as well.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { open } from './open';
import { table } from './schema';
import type { Database } from './types';

/**
 * Settings and Options have no primary key, so their rows belong to the row that lists them and go
 * with it. People have one, so a person outlives the device that lists them and can be found again
 * by id.
 */
const schema = {
  Devices: table({
    primaryKey: 'idx',
    fields: {
      idx: 'int',
      name: 'text',
      soc: { type: 'int?', default: 2 },
      lat: 'float?',
      isOn: { type: 'bool', default: false },
      rids: 'int[]',
      counts: 'dictionary',
      settings: 'Settings[]',
      owners: 'People[]',
    },
  }),
  Settings: table({ fields: { name: 'text', options: 'Options[]' } }),
  Options: table({ fields: { on: 'bool' } }),
  People: table({ primaryKey: 'id', fields: { id: 'text', age: 'int?' } }),
};

let database: Database<typeof schema>;
/**
 * Dumps every table, not just Devices, because a refused record may already have made nested rows
 * elsewhere.
 */
const everything = () =>
  Object.keys(schema).map((name) => database.objects(name as keyof typeof schema).toJSON());
const device = (idx: number) => database.objectForPrimaryKey('Devices', idx)!;

beforeEach(async () => {
  database = await open({ schema, version: 1 });
  database.write(() => {
    database.create('Devices', {
      idx: 1,
      name: 'first',
      rids: [5, 6.7],
      settings: [
        { name: 'a', options: [{ on: true }, { on: false }] },
        { name: 'b', options: [] },
      ],
      owners: [{ id: 'ann', age: 30 }],
    });
    // An explicit null for soc differs from leaving it out: this device keeps null, while the
    // first one gets the default 2.
    database.create('Devices', { idx: 2, name: 'second', soc: null, lat: 18.1 });
  });
});

describe('create', () => {
  test('fills what is missing and reads back what was given', () => {
    expect(device(1).toJSON()).toEqual({
      idx: 1,
      name: 'first',
      soc: 2,
      lat: null,
      isOn: false,
      rids: [5, 6],
      counts: {},
      settings: [
        { name: 'a', options: [{ on: true }, { on: false }] },
        { name: 'b', options: [] },
      ],
      owners: [{ id: 'ann', age: 30 }],
    });
    // A float field keeps single precision, so 18.1 comes back as its nearest 32-bit value. In the
    // same way 6.7 in the int list above comes back as 6.
    expect(device(2)).toMatchObject({ soc: null, lat: Math.fround(18.1), rids: [] });
  });

  test('changes only the given fields of a row that is there', () => {
    database.write(() => {
      // The owner is matched by id and keeps age 30, which is not given here. A field that the
      // schema does not know is passed over without an error.
      const record = { idx: 1, isOn: true, owners: [{ id: 'ann' }], unknown: 1 };
      expect(database.create('Devices', record, true)).toBe(device(1));
    });
    expect(device(1)).toMatchObject({ name: 'first', soc: 2, isOn: true });
    expect(device(1).owners[0]).toMatchObject({ id: 'ann', age: 30 });
  });

  test.each<[string, unknown, boolean, RegExp]>([
    ['a missing field', { idx: 3 }, true, /name/],
    ['null in a field that needs a value', { idx: 1, name: null }, true, /name.*nothing/],
    ['a value of the wrong type', { idx: 1, lat: 1, name: 5 }, true, /name.*number/],
    ['a wrong element of a list', { idx: 1, lat: 1, rids: [1, 'x'] }, true, /rids/],
    ['a wrong dictionary', { idx: 1, lat: 1, counts: { a: {} } }, true, /counts/],
    ['a wrong nested record', { idx: 1, settings: [{ name: 'c' }, {}] }, true, /Settings.name/],
    ['a known key', { idx: 1, name: 'again' }, false, /already/],
  ])('refuses %s and leaves no trace of it', (_, record, update, message) => {
    const before = everything();
    database.write(() => {
      // The error is caught inside the transaction, which then commits. So create itself has to
      // take back what it did before it met the bad value, such as a new lat; no rollback of the
      // whole helps here.
      const create = () => database.create('Devices', record as never, update as true);
      expect(create).toThrow(message);
    });
    expect(everything()).toEqual(before);
  });

  test('does not tell the refused value, which may be a secret', () => {
    const create = () => database.create('Devices', { idx: 1, soc: 'secret' } as never, true);
    // The negative lookahead matches only a message without the word, so the call must throw and
    // must also keep quiet about the value.
    expect(() => database.write(create)).toThrow(/^(?!.*secret)/);
  });
});

describe('a list of rows', () => {
  const counts = () => [database.objects('Settings').length, database.objects('Options').length];

  test('given anew leaves no old rows behind', () => {
    const settings = [{ name: 'new', options: [{ on: false }] }];
    database.write(() => database.create('Devices', { idx: 1, settings }, true));
    expect(device(1).settings.map((row) => row.toJSON())).toEqual(settings);
    // Two settings and two options were there before; the new list leaves one of each.
    expect(counts()).toEqual([1, 1]);
    database.write(() => database.delete(device(1)));
    expect(counts()).toEqual([0, 0]);
    expect(database.objects('People').length).toBe(1);
  });

  test('loses deleted rows, and keeps leading to the others when these move', () => {
    const people = Array.from({ length: 300 }, (_, i) => ({ id: `${i}`, age: i }));
    database.write(() => database.create('Devices', { idx: 2, owners: people }, true));
    const last = database.objectForPrimaryKey('People', '299')!;
    // Of 301 people, ann with age 30 and those aged 0 to 297 go, which leaves two. These may
    // change their slots, yet the lists and the row object taken beforehand must still lead to
    // them.
    database.write(() => database.delete(database.objects('People').filtered('age < 298')));
    expect(device(2).owners.map(({ id }) => id)).toEqual(['298', '299']);
    expect(device(1).owners.map(({ id }) => id)).toEqual([]);
    expect(device(2).owners[1]).toBe(last);
    expect(last.age).toBe(299);
  });
});

describe('a transaction', () => {
  test('is undone as a whole by an exception', () => {
    const before = everything();
    const [first, second] = [device(1), device(2)];
    const fail = () =>
      database.write(() => {
        first.name = 'changed';
        database.delete(database.objects('Devices'));
        // Key 1 is free again at this point, so a different row takes it. The rollback must remove
        // that row and give the key back to the old one, with the same row object as before.
        database.create('Devices', { idx: 1, name: 'in its place', settings: [{ name: 'x' }] });
        database.create('Devices', { idx: 3, name: 'third' });
        throw new Error('stop');
      });
    expect(fail).toThrow('stop');
    expect(everything()).toEqual(before);
    expect(device(1)).toBe(first);
    expect(second.isValid()).toBe(true);
    expect(device(3)).toBeUndefined();
  });

  test('is needed for every change, and cannot contain another one', () => {
    const row = device(1);
    for (const change of [
      () => database.create('Devices', { idx: 3, name: 'third' }),
      () => database.delete(row),
      () => database.objects('Devices').update('isOn', true),
      () => {
        row.name = 'changed';
      },
    ]) {
      expect(change).toThrow(/inside a transaction/);
    }
    // The inner call is refused and its error caught, so the outer transaction still ends
    // normally.
    database.write(() => expect(() => database.write(() => {})).toThrow(/open already/));
    expect(() =>
      database.write(() => {
        row.idx = 9;
      }),
    ).toThrow(/cannot change/);
    expect(row).toMatchObject({ idx: 1, name: 'first' });
  });

  test('tells its listeners of changed tables, whatever they do', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const told: string[][] = [];
    const stop = database.onCommit((tables) => told.push([...tables]));
    // It is registered between the two others, so the last listener is told only if this error is
    // caught.
    database.onCommit(() => {
      throw new Error('a bad listener');
    });
    database.onCommit((tables) => told.push([...tables]));
    database.write(() => database.create('People', { id: 'bob' }));
    database.write(() => database.create('People', { id: 'bob' }, true));
    // Both entries come from the first commit, one for each working listener. The second write
    // gives what is there already, so nobody is told.
    expect(told).toEqual([['People'], ['People']]);
    expect(error).toHaveBeenCalledOnce();
    stop();
    database.write(() => database.delete(device(1)));
    // Just one working listener is left, hence one entry. People is missing from it, as ann stays
    // when her device goes.
    expect(told.slice(2)).toEqual([['Devices', 'Settings', 'Options']]);
    error.mockRestore();
  });
});

test('a deleted row says so, and cannot be read', () => {
  const row = device(1);
  // The row is given twice; the second time it is no longer valid and is skipped.
  database.write(() => database.delete([row, row]));
  expect(row.isValid()).toBe(false);
  for (const field of ['idx', 'name', 'isOn', 'rids', 'settings'] as const) {
    expect(() => row[field]).toThrow(/deleted/);
  }
});

test('a loop may change and delete the rows that it goes through', () => {
  database.write(() => {
    for (let id = 0; id < 400; id++) database.create('People', { id: `${id}`, age: id });
  });
  const seen: number[] = [];
  // Each step commits deletions while the loop is under way, so the loop must neither lose its
  // place nor hand out a row that is already gone.
  for (const person of database.objects('People').filtered('age >= 0').sorted('age')) {
    seen.push(person.age!);
    database.write(() => {
      const next = database.objects('People').filtered('age == $0', person.age! + 1);
      if (seen.length % 10 === 0) database.delete(next);
      database.delete(person);
    });
  }
  // There are 401 people, as ann is also 30. Every tenth step deletes the next age unseen: 10, 21,
  // then 31 because age 30 is seen twice, and from there every eleventh up to 394. That makes 36,
  // and 401 - 36 = 365.
  expect(seen.length).toBe(400 - 36 + 1);
  expect(database.objects('People').length).toBe(0);
});

test.each([
  ['', /a field/],
  ['idx', /a comparison/],
  ['idx ==', /a value/],
  ['idx == 1 soc == 2', /an AND or an OR/],
  ['(idx == 1', /a closing parenthesis/],
  ["name == 'open", /a value/],
  ['idx == $1', /lacks its value/],
  ['other == 1', /no field "other"/],
  ['idx == "1"', /cannot be compared with a string/],
  ['name BEGINSWITH[c] "a" AND idx BEGINSWITH[c] 1', /cannot be asked/],
  ['rids == 1', /ANY rids/],
  ['ANY name == "a"', /ANY name/],
])('the condition %j is refused', (condition, message) => {
  // The only value handed in is $0, so the condition with $1 finds none.
  expect(() => database.objects('Devices').filtered(condition, 1)).toThrow(message);
});
