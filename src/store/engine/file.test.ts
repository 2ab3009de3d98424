/*
 * Checks what reaches the file by opening the same SQLite file a second time and comparing its
 * rows with those in memory. Some tests wrap or replace the file's write to make it slow, count
 * its calls or let it fail. The last group upgrades a file from one schema to another and checks
 * both the converted rows and that a failed upgrade changes nothing.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { StoreError } from './errors';
import { open } from './open';
import { type Schema, table } from './schema';
import type { SqlFile } from './sqlFile';
import { type SqlJsFile, sqlJsFile } from './sqlJsFile';
import type { Database } from './types';
import type { Step } from './upgrade';

const schema = {
  Trips: table({
    primaryKey: 'idx',
    fields: {
      idx: 'int',
      ts: 'int?',
      lat: 'double?',
      dst: 'float',
      isOpen: 'bool?',
      name: 'text?',
      points: 'int?[]',
      counts: 'dictionary',
      stops: 'Stops[]',
    },
  }),
  Stops: table({ fields: { name: 'text' } }),
};

let file: SqlJsFile;
beforeEach(async () => {
  file = await sqlJsFile();
});

/**
 * Opens the shared file unless given another, so a bare call shows what a fresh start of the
 * application would find.
 */
const openTrips = (from: SqlFile = file, onFailure?: (error: StoreError) => void) =>
  open({ schema, version: 3, onFailure }, from);

/**
 * One string for both tables, so that a difference in values, in nested rows or in the order of
 * rows shows in a single comparison.
 */
const content = (database: Database<typeof schema>) =>
  JSON.stringify([database.objects('Trips'), database.objects('Stops')]);

/**
 * The remainders mix nulls with awkward values: zero, negative and large numbers, fractions that a
 * float cannot hold exactly, and text with quotes, a line break, a null character and an emoji.
 * For example, trip 12 has ts -12 and no lat, isOpen or name, while trip 1 has ts 0.
 */
const trip = (idx: number) => ({
  idx,
  ts: [null, 0, -idx, 1_700_000_000 + idx, 1_700_000_000_000 + idx][idx % 5],
  lat: idx % 3 ? idx / 7 : null,
  dst: idx % 2 ? idx : idx / 3,
  isOpen: [null, true, false][idx % 3],
  name: idx % 4 ? `trip "${idx}"\n\u0000 🚲` : null,
  points: [idx, null],
  counts: { a: idx, b: 'x' },
  stops: [{ name: `${idx}` }],
});

describe('a file', () => {
  test('holds every commit as soon as it is made', async () => {
    const database = await openTrips();
    // The steps run in order on the same rows. Of 500 trips, 39 go first (91 to 129) and then 350
    // (above 150), which leaves 111: 1 to 90 and 130 to 150.
    const changes = [
      () => {
        for (let idx = 1; idx <= 500; idx++) database.create('Trips', trip(idx));
      },
      () => database.create('Trips', { idx: 70, ts: 5, stops: [{ name: 'new' }] }, true),
      () => database.delete(database.objects('Trips').filtered('idx > 90 AND idx < 130')),
      // Most rows go, and the others move together.
      () => database.delete(database.objects('Trips').filtered('idx > 150')),
      () => database.create('Trips', trip(1000)),
      () => database.delete(database.objects('Trips')),
    ];
    for (const change of changes) {
      database.write(change);
      // There is no wait for saved() here: with a file that writes at once, the commit must be in
      // it when write returns.
      expect(content(await openTrips())).toBe(content(database));
    }
  });

  test('is given just the chunks that a commit touched', async () => {
    const database = await openTrips();
    database.write(() => {
      for (let idx = 0; idx < 1_000; idx++) database.create('Trips', trip(idx));
    });
    // The spy still passes calls on. It is set after the thousand trips are stored, so only the
    // later commits are counted.
    const write = vi.spyOn(file, 'write');
    database.write(() => {
      database.objectForPrimaryKey('Trips', 500)!.ts = 1;
    });
    // All this is known.
    database.write(() => database.create('Trips', { ...trip(500), ts: 1 }, true));
    // Trip 500 had no ts, so setting it to 1 is a real change and writes one entry. The record
    // given afterwards equals the row, its stops included, so it must cause no write at all.
    expect(write).toHaveBeenCalledOnce();
    expect(write.mock.calls[0]?.[0]).toHaveLength(1);
  });

  test('that takes its time has one state after the other', async () => {
    const seen: string[] = [];
    const slow: SqlFile = {
      ...file,
      async write(batch) {
        // The pause lets further commits happen while a write is still under way.
        await new Promise((resolve) => setTimeout(resolve, 1));
        await file.write(batch);
        seen.push(content(await openTrips()));
      },
    };
    const database = await openTrips(slow);
    // Place n holds the content after n commits, and place 0 the empty tables.
    const states = [content(database)];
    for (let idx = 1; idx <= 200; idx++) {
      database.write(() => {
        database.create('Trips', trip(idx));
        // Each commit also changes an older trip, such as 100 along with 200, so the two changes
        // can lie far apart. A file with only one of them would equal none of the states and give
        // -1 below.
        database.create('Trips', { idx: Math.ceil(idx / 2), ts: idx }, true);
      });
      states.push(content(database));
      // Every seventh commit waits a little, so that some writes can finish between commits while
      // other commits pile up.
      if (idx % 7 === 0) await new Promise((resolve) => setTimeout(resolve, 1));
    }
    await database.saved();
    const order = seen.map((state) => states.indexOf(state));
    // Removing repeats and sorting must change nothing, so the states seen only move forward. Gaps
    // are allowed, as one write may carry several commits.
    expect(order).toEqual([...new Set(order)].sort((a, b) => a - b));
    expect(order[0]).toBe(0);
    expect(order.at(-1)).toBe(200);
  });

  test('without room for a commit gets it with the next one', async () => {
    const faults: string[] = [];
    const database = await openTrips(file, ({ fault }) => faults.push(fault));
    // The words "disk is full" in this message are what turns it into the fault 'full'.
    const write = vi.spyOn(file, 'write').mockImplementation(() => {
      throw new Error('Error code 13: database or disk is full');
    });
    database.write(() => database.create('Trips', trip(1)));
    // The commit stands in memory although the file did not take it.
    expect(database.objects('Trips').length).toBe(1);
    await expect(database.saved()).rejects.toMatchObject({ fault: 'full' });
    expect(faults).toEqual(['full', 'full']);
    write.mockRestore();
    // This commit touches Stops alone, yet afterwards the file must also hold the trip that failed
    // before.
    database.write(() => database.create('Stops', { name: 'x' }));
    await database.saved();
    expect(content(await openTrips())).toBe(content(database));
  });

  test('without room even to delete is made anew when its user leaves', async () => {
    let isFull = false;
    const full: SqlFile = {
      ...file,
      write(batch) {
        if (isFull) throw new Error('Error code 13: database or disk is full');
        return file.write(batch);
      },
      renew() {
        // Dropping both tables leaves the file empty and makes room, so whatever is still wanted
        // has to be written again from memory.
        file.sqlite.run('DROP TABLE head; DROP TABLE chunks');
        isFull = false;
      },
    };
    const database = await openTrips(full);
    database.write(() => [1, 2, 3].map((idx) => database.create('Trips', trip(idx))));
    isFull = true;
    // This deletion cannot be written, so the file still holds trips 1 and 2 until purge renews
    // it.
    database.write(() => database.delete(database.objects('Trips').filtered('idx < 3')));
    await database.purge();
    expect((await openTrips()).objects('Trips').map(({ idx }) => idx)).toEqual([3]);
    // The renewed file must also go on taking ordinary commits.
    database.write(() => database.create('Trips', trip(4)));
    expect(content(await openTrips())).toBe(content(database));
  });

  test('keeps nothing of rows that have all been deleted', async () => {
    const database = await openTrips();
    database.write(() => database.create('Trips', trip(1)));
    database.write(() => database.delete(database.objects('Trips')));
    await database.purge();
    // Looks at the stored chunks themselves, as reopening would show no rows even if old content
    // were still lying in the file.
    expect(file.read('SELECT * FROM chunks')).toEqual([]);
  });

  test.each<[string, () => Promise<SqlJsFile>]>([
    ['damaged', () => sqlJsFile(new TextEncoder().encode('no database '.repeat(1_000)))],
    [
      'damaged',
      async () => {
        // This is a proper SQLite file, but without the tables that the engine keeps its data in.
        file.sqlite.run('CREATE TABLE other (x)');
        return file;
      },
    ],
    [
      'damaged',
      async () => {
        const database = await openTrips();
        database.write(() => database.create('Trips', trip(1)));
        // Cuts the last 8 bytes off the packed numbers of every chunk, while the texts beside them
        // stay whole.
        file.sqlite.run('UPDATE chunks SET numbers = substr(numbers, 1, length(numbers) - 8)');
        return file;
      },
    ],
    [
      'newer',
      async () => {
        await open({ schema, version: 4 }, file);
        return file;
      },
    ],
    [
      'newer',
      async () => {
        await openTrips();
        // The version is the same here; the higher revision alone makes the file count as newer.
        await open({ schema, version: 3, revision: 2 }, file);
        return file;
      },
    ],
  ])('that is %s is refused and left as it is (%#)', async (fault, make) => {
    const odd = await make();
    // Set only after make has run, so the writes that prepare the file are not counted.
    const write = vi.spyOn(odd, 'write');
    await expect(openTrips(odd)).rejects.toMatchObject({ fault });
    expect(write).not.toHaveBeenCalled();
  });
});

describe('an upgrade', () => {
  // The key is a plain number here and may repeat; in the second schema it is a text and the
  // primary key. The field gone and the table Old have no successor.
  const first = {
    People: table({ fields: { key: 'int', name: 'text?', age: 'int?', gone: 'text' } }),
    Old: table({ fields: { x: 'int' } }),
  };
  const second = {
    People: table({
      primaryKey: 'key',
      fields: {
        key: 'text',
        name: 'text',
        age: 'double?',
        isNew: 'bool',
        kind: { type: 'int?', default: 7 },
        tags: 'text[]',
      },
    }),
  } satisfies Schema;
  // The file is at version 1 already, so the first step must be passed over and only the second
  // may run.
  const steps = (migrate: Step['migrate']): Step[] => [
    { version: 1, schema: first, migrate: () => expect.unreachable('the file is past it') },
    { version: 2, schema: second, migrate },
  ];

  beforeEach(async () => {
    const database = await open({ schema: first, version: 1 }, file);
    database.write(() => {
      for (const name of ['ann', null, 'cid']) {
        database.create('People', { key: 5, name, age: 40, gone: 'x' });
      }
      // Removes ann, so three rows remain: one without a name and cid, both with key 5, and dan
      // with key 6 and no age.
      database.delete(database.objects('People').at(0)!);
      database.create('People', { key: 6, name: 'dan', gone: 'x' });
    });
  });

  test('converts the fields by name, and gives each step the old rows beside the new', async () => {
    const migrate: Step['migrate'] = (before, after) => {
      expect(before.schemaVersion).toBe(1);
      // Asking the old data for a table that it never had gives an empty list and does not throw.
      expect(before.objects('Nothing').length).toBe(0);
      for (const [i, { key }] of [...before.objects('People')].entries()) {
        // Both sides have the rows in the same order, so the place joins old and new. The two rows
        // with key 5 become 5-0 and 5-1, which makes the keys unique. A step may assign to a
        // primary key, which an ordinary transaction refuses.
        after.objects('People').at(i)!.key = `${key}-${i}`;
      }
      after.create('People', { key: 'new', name: 'eve', isNew: true });
    };
    await open({ schema: second, version: 2, steps: steps(migrate) }, file);

    // The file is at version 2 now, so no step runs, and the rows below come from what the upgrade
    // stored.
    const database = await open({ schema: second, version: 2, steps: steps(undefined) }, file);
    const common = { isNew: false, kind: 7, tags: [] };
    // A null name becomes an empty text because the new field needs a value, while the missing age
    // may stay null. The new field kind takes its default 7.
    expect(database.objects('People').toJSON()).toEqual([
      { key: '5-0', name: '', age: 40, ...common },
      { key: '5-1', name: 'cid', age: 40, ...common },
      { key: '6-2', name: 'dan', age: null, ...common },
      { key: 'new', name: 'eve', age: null, ...common, isNew: true },
    ]);
    expect(database.objectForPrimaryKey('People', '5-1')?.name).toBe('cid');
  });

  test('that fails leaves the file as it was', async () => {
    const before = file.sqlite.export();
    const migrate: Step['migrate'] = (_, after) => {
      // The step has already emptied the new table when it throws, and none of that may reach the
      // file.
      after.delete(after.objects('People'));
      throw new Error('no');
    };
    const opened = open({ schema: second, version: 2, steps: steps(migrate) }, file);
    await expect(opened).rejects.toThrow(StoreError);
    await expect(opened).rejects.toMatchObject({ fault: 'upgrade' });
    // Compares the whole file byte by byte, so even a changed version number would show.
    expect(file.sqlite.export()).toEqual(before);
  });
});
