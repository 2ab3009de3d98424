/*
 * Checks how far indexes narrow down 1,000 rows, by adding up the widths of the ranges a plan
 * gives, without testing a single row. An undefined sum means that no index helps.
 */
import { expect, test } from 'vitest';
import { StoredDatabase } from './database';
import { plan } from './plan';
import { table } from './schema';

const database = new StoredDatabase(
  {
    Trips: table({
      primaryKey: 'idx',
      fields: {
        idx: 'int',
        ts: { type: 'int?', indexed: true },
        isOpen: { type: 'bool', indexed: true },
        vid: 'int',
      },
    }),
  },
  1,
);
database.write(() => {
  for (let idx = 0; idx < 1_000; idx++) {
    // The first 100 rows have null, which no `<` finds: `ts < 110` leaves just 100 to 109, ten
    // rows.
    const ts = idx < 100 ? null : idx;
    database.create('Trips', { idx, ts, isOpen: idx % 2 === 0, vid: idx % 10 });
  }
});

test.each([
  ['idx == 5', 1],
  ['ts >= 200 AND ts < 210', 10],
  ['isOpen == true AND vid == 3 AND ts > 989', 10],
  ['ts < 110', 10],
  ['ts == null', 100],
  ['idx == 5 OR idx == 6 OR ts == 700', 3],
  ['ts > 5000 AND vid == 1', 0],
  ['vid == 1', undefined],
  ['idx == 5 OR vid == 1', undefined],
  ['ts != 700', undefined],
])('for %j indexes leave %j rows to look at', (condition, rows) => {
  const ranges = plan(database.tables.get('Trips')!, condition, []).ranges();
  expect(ranges?.reduce((sum, { from, to }) => sum + to - from, 0)).toBe(rows);
});
