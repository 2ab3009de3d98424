/*
 * Tests which safe parking guards a vehicle at a given moment, and which instant parkings it
 * replaces. Rows are written to the real table as the servers would tell them, with the details as
 * JSON text in `meta`, and read back through the functions under test.
 */
import { beforeEach, expect, it } from 'vitest';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { getActiveSafeParking, getTrgrList } from './rows';

const HOUR = 3_600_000;
const NOON = new Date(2026, 4, 3, 12).getTime();

beforeEach(() => startWithVehicle());

/** Safe parkings in the order of the table, all for the same vehicle. */
function store(...parkings: object[]): void {
  Realm.write(() => {
    for (const [i, parking] of parkings.entries()) {
      const meta = JSON.stringify({ isEnabled: true, ...parking });
      // `idx` is the position counted from 1, so the numbers expected in the table below point to
      // places in its lists.
      Realm.create('Triggers', { idx: i + 1, nm: `P${i + 1}`, vids: [7], ts: 1, typ: 4, meta });
    }
  });
}

const instant = { spTyp: 1, sts: NOON - HOUR };
const byDay = { spTyp: 2, sts: 9 * HOUR, ets: 18 * HOUR };
/**
 * Runs from 22:00 to 6:00 of the next day, so at `NOON` only `byDay` is running.
 */
const byNight = { spTyp: 2, sts: 22 * HOUR, ets: 30 * HOUR };

it.each([
  ['an instant parking', [instant], 1, []],
  ['none that is off', [{ ...instant, isEnabled: false }], undefined, []],
  ['the schedule that runs', [byNight, byDay], 2, []],
  ['the first of two schedules, and both stay', [byDay, byDay], 1, []],
  ['a schedule rather than an instant parking', [instant, byDay], 2, [1]],
  ['the same in the other order', [byDay, instant], 1, [2]],
  ['the newer of two instant parkings', [instant, instant], 2, [1]],
])('guards a vehicle by %s', (_by, parkings, guard, replaced) => {
  store(...parkings);
  const guards = getActiveSafeParking(7, NOON);
  expect([guards.active?.idx, guards.replaced.map(({ idx }) => idx)]).toEqual([guard, replaced]);
  // Another vehicle, and none: neither may end what guards this one.
  for (const vid of [8, 0]) {
    // For 0, `getTrgrList` would drop the filter by vehicle and return every row; the check in
    // `safeParkingsOf` prevents that.
    expect(getActiveSafeParking(vid, NOON)).toEqual({ active: undefined, replaced: [] });
  }
});

it('leaves out a parking that nobody can read', () => {
  store(instant);
  Realm.write(() => {
    for (const [idx, meta] of [
      [2, ''],
      [3, 'null'],
    ] as const) {
      Realm.create('Triggers', { idx, nm: 'P', vids: [7], ts: 1, typ: 4, meta });
    }
  });
  // The plain list does not read `meta` and keeps all three rows; only the step that reads the
  // details drops two.
  expect(getTrgrList(4, 7)).toHaveLength(3);
  expect(getActiveSafeParking(7, NOON).active?.idx).toBe(1);
});
