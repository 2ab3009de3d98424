/*
 * Puts random transactions through the store and through a plain array, and compares the two. Each
 * condition stands beside a function that says the same in JavaScript, and is asked of a table
 * with indexed fields and of one without. The results are made once, before there are any rows, so
 * they match only if they follow each change, including those that are undone. A seeded generator
 * makes every run repeatable.
 */
import { expect, test } from 'vitest';
import { open } from './open';
import { type Plain, table } from './schema';

const fields = {
  idx: 'int',
  int: 'int?',
  float: 'double?',
  flag: 'bool?',
  text: 'text?',
  list: 'int[]',
} as const;

interface Item {
  idx: number;
  int: number | null;
  float: number | null;
  flag: boolean | null;
  text: string | null;
  list: readonly number[];
}

/** Conditions have to find the same rows with indexes and without. */
const schema = {
  Plain: table({ primaryKey: 'idx', fields }),
  Indexed: table({
    primaryKey: 'idx',
    fields: {
      ...fields,
      int: { type: 'int?', indexed: true },
      float: { type: 'double?', indexed: true },
      flag: { type: 'bool?', indexed: true },
      text: { type: 'text?', indexed: true },
    },
  }),
};

/**
 * Null needs its own check: JavaScript takes it for 0 in a comparison, so `null > -2` would be
 * true.
 */
const isAbove = <T extends number | string>(value: T | null, other: T) =>
  value !== null && value > other;
const isBelow = <T extends number | string>(value: T | null, other: T) =>
  value !== null && value < other;

/**
 * Each entry has the condition, the values for its parameters and the function that tells which
 * items should pass. As `int` is whole here, `int <= -1` is checked as below 0 and `int >= 3` as
 * above 2.
 */
const conditions: [string, Plain[], (item: Item) => boolean][] = [
  ['int == 1', [], ({ int }) => int === 1],
  ['int = $0', [-2], ({ int }) => int === -2],
  ['int != 1', [], ({ int }) => int !== 1],
  ['int == null', [], ({ int }) => int === null],
  ['int != $0', [null], ({ int }) => int !== null],
  ['int < 1', [], ({ int }) => isBelow(int, 1)],
  ['int <= -1', [], ({ int }) => isBelow(int, 0)],
  ['int > $0', [1], ({ int }) => isAbove(int, 1)],
  ['int >= -1 AND int < 2', [], ({ int }) => isAbove(int, -2) && isBelow(int, 2)],
  ['int < $0', [null], () => false],
  ['float >= 0.5 and float != 1.5', [], ({ float }) => float === 0.5],
  ['float<0', [], ({ float }) => isBelow(float, 0)],
  ['flag == true', [], ({ flag }) => flag === true],
  ['flag != true', [], ({ flag }) => flag !== true],
  ['flag == FALSE', [], ({ flag }) => flag === false],
  ["text == 'a'", [], ({ text }) => text === 'a'],
  ['text == "say \\"a\\""', [], ({ text }) => text === 'say "a"'],
  ['text == $0', ["it's"], ({ text }) => text === "it's"],
  ['text > "a"', [], ({ text }) => isAbove(text, 'a')],
  ["text <= ''", [], ({ text }) => text === ''],
  ['text BEGINSWITH[c] "aB"', [], ({ text }) => !!text?.toLowerCase().startsWith('ab')],
  ['ANY list == 1', [], ({ list }) => list.includes(1)],
  ['ANY list = $0 AND int = $1', [3, 0], ({ list, int }) => list.includes(3) && int === 0],
  [
    'int == 1 OR int == 3 AND flag == true',
    [],
    ({ int, flag }) => int === 1 || (int === 3 && flag === true),
  ],
  [
    '(int == 1 || int >= 3) && (flag == true || text == "b")',
    [],
    ({ int, flag, text }) => (int === 1 || isAbove(int, 2)) && (flag === true || text === 'b'),
  ],
  ['int == 1 OR text == "b" OR int < 2', [], (i) => isBelow(i.int, 2) || i.text === 'b'],
];

let seed = 1;
/**
 * Gives a number from 0 up to but not including 1. The mask keeps the seed within 31 bits: seed 1
 * becomes 1,103,527,590, which gives about 0.514.
 */
function random(): number {
  seed = (Math.imul(seed, 1_103_515_245) + 12_345) & 0x7fffffff;
  return seed / 0x80000000;
}
/**
 * Without choices this gives undefined in spite of its type, so callers that pick from `items`
 * must allow for an empty list.
 */
const any = <T>(...choices: T[]) => choices[Math.floor(random() * choices.length)]!;
const anyValues = (): Omit<Item, 'idx'> => ({
  int: any(null, -2, -1, 0, 1, 2, 3),
  float: any(null, -0.5, 0, 0.5, 1.5),
  flag: any(null, true, false),
  text: any(null, '', 'a', 'ab', 'Abc', 'b', "it's", 'say "a"'),
  list: any([], [1], [2, 3], [1, 1]),
});

/**
 * Puts null below all numbers: first when ascending, last when descending. Two nulls subtract to
 * NaN, which the sorts below turn into 0, a tie.
 */
const rank = (value: Plain) => (value === null ? -Infinity : Number(value));

test.each([1, 2, 3])('results follow every change, as if asked anew (%i)', async (start) => {
  seed = start;
  const database = await open({ schema, version: 1 });
  const tables = ['Plain', 'Indexed'] as const;
  const kept = tables.flatMap((name) =>
    conditions.map(([condition, values, holds]) => ({
      results: database.objects(name).filtered(condition, ...values),
      expected: (items: Item[]) => items.filter(holds),
      condition,
    })),
  );
  for (const name of tables) {
    kept.push({
      results: database.objects(name).sorted('int').filtered('flag != null').sorted('float', true),
      // The last sort leads and the earlier one settles its ties. Array sorting is stable, so
      // sorting by `int` and then by `float` gives the same order.
      expected: (items) =>
        items
          .filter(({ flag }) => flag !== null)
          .sort((a, b) => rank(a.int) - rank(b.int) || 0)
          .sort((a, b) => rank(b.float) - rank(a.float) || 0),
      condition: 'sorted',
    });
  }

  let items: Item[] = [];
  let next = 1;
  const changes: Record<string, () => void> = {
    add() {
      // `next` is not set back when a transaction is undone, so a key is never given twice.
      const item = { idx: next++, ...anyValues() };
      items.push(item);
      for (const name of tables) database.create(name, item);
    },
    update() {
      const item = any(...items);
      if (!item) return;
      const { int, text } = anyValues();
      Object.assign(item, { int, text });
      // Leaves out the other fields, which have to keep their values.
      for (const name of tables) database.create(name, { idx: item.idx, int, text }, true);
    },
    assign() {
      const item = any(...items);
      if (!item) return;
      item.float = anyValues().float;
      for (const name of tables) {
        database.objectForPrimaryKey(name, item.idx)!.float = item.float;
      }
    },
    remove() {
      const item = any(...items);
      items = items.filter((other) => other !== item);
      for (const name of tables) {
        // Keys begin at 1, so 0 deletes nothing when there was no item to pick.
        database.delete(database.objects(name).filtered('idx == $0', item?.idx ?? 0));
      }
    },
    removeMany() {
      const int = any(0, 1, 2, 3);
      items = items.filter((item) => item.int !== int);
      for (const name of tables) database.delete(database.objects(name).filtered('int == $0', int));
    },
  };
  // Half of the picks add a row and only one in six removes one, so the tables tend to grow.
  const weights = ['add', 'add', 'add', 'update', 'assign', 'remove'] as const;

  for (let step = 0; step < 300; step++) {
    // `update` and `assign` change items in place, so going back takes copies and not just the old
    // array.
    const before = items.map((item) => ({ ...item }));
    const fails = random() < 0.1;
    try {
      database.write(() => {
        const name = step % 100 === 99 ? 'removeMany' : any(...weights);
        for (let i = any(1, 1, 1, 2, 50); i > 0; i--) changes[name]!();
        // Thrown after the changes are made, so that there is something to undo.
        if (fails) throw new Error('undo');
      });
    } catch (error) {
      if (!fails) throw error;
      items = before;
    }
    // Some changes are followed at once and others later, several together.
    if (step % 3 === 1) continue;
    for (const { results, expected, condition } of kept) {
      const found = results.map(({ idx }) => idx).join();
      const wanted = expected(items).map(({ idx }) => idx);
      expect(found, `${condition} after ${step} steps`).toBe(wanted.join());
    }
  }
  const rows = database.objects('Plain');
  expect(rows.toJSON()).toEqual(items);
  expect(rows.at(-1)?.toJSON()).toEqual(items.at(-1));
  expect(rows.find(({ int }) => int === 2)?.idx).toBe(items.find(({ int }) => int === 2)?.idx);
  // The first answer needs at least one row to be left at the end.
  expect([rows.some(({ idx }) => idx > 0), rows.some(({ idx }) => idx < 0)]).toEqual([true, false]);
});
