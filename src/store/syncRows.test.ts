/*
 * Feeds lists with good and faulty records to `syncRows` and `replaceRow`, and checks which rows
 * are left and what the log says. Every test starts from contacts 1 and 2 of vehicle 1 and contact
 * 3 of vehicle 2. Most faults test pruning: a row may be deleted only when the list leaves no
 * doubt that it is gone.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { provide } from '../base/services';
import type { Fabric } from '../log/Fabric';
import { Realm } from './Realm';
import { replaceRow, syncRows } from './syncRows';
import { startTestStore } from './testing';

const logException = vi.fn();
const context = 'test';

const contact = (idx: number, vid = 1) => ({ idx, nm: `N${idx}`, cmob: '+91', vid, ctrName: 'in' });
const contacts = () => Realm.objects('EmergencyContact').map(({ idx }) => idx);

beforeEach(() => {
  logException.mockClear();
  provide({ CL: { logException } as unknown as Fabric });
  startTestStore();
  syncRows('EmergencyContact', [contact(1), contact(2), contact(3, 2)], { context });
});

/**
 * `nm` is a required text, so this record cannot be mended, but its key still tells which row it
 * means.
 */
const bad = { ...contact(1), nm: 5 };
const nameless = { nm: 'N' };
// With the condition `vid == $0`, only contacts 1 and 2 can be deleted; 3 survives unlisted. A bad
// record with key 1 or '1' protects row 1, while '1x' gives no key and stops all deleting.
it.each([
  ['adds and deletes nothing unasked', [contact(4)], undefined, [1, 2, 3, 4]],
  ['deletes what is gone', [contact(2), contact(4)], true, [2, 4]],
  ['deletes only where it is asked to', [contact(2)], ['vid == $0', 1], [2, 3]],
  ['empties the table for an empty list', [], true, []],
  ['keeps the row of a bad record', [bad, contact(4)], true, [1, 4]],
  ['keeps all when no record is good', [bad, bad], true, [1, 2, 3]],
  ['keeps all when a record could be any row', [nameless, null, contact(4)], true, [1, 2, 3, 4]],
  [
    'keeps all when a key is garbled',
    [{ ...contact(1), idx: '1x' }, contact(4)],
    true,
    [1, 2, 3, 4],
  ],
  ['keeps the row whose key came as text', [{ ...bad, idx: '1' }, contact(4)], true, [1, 4]],
  ['keeps all when there is no list', null as never, true, [1, 2, 3]],
] as const)('%s', (_, records, prune, expected) => {
  syncRows<'EmergencyContact', unknown>('EmergencyContact', records, { context, prune });
  expect(contacts()).toEqual(expected);
  // Where contact 1 was deleted there is no name to compare, so the fallback lets the case pass.
  expect(Realm.objectForPrimaryKey('EmergencyContact', 1)?.nm ?? 'N1').toBe('N1');
});

it('maps records, and names in the log those that fail without telling secrets', () => {
  const shares = [
    { token: 'abc', rides: [1], vid: 1, uid: 1, live: false, ts: 1 },
    { token: 'def', rides: 'none', vid: 1, uid: 1, live: false, ts: 1 },
  ];
  const rows = syncRows('RideShare', shares, {
    context,
    map: ({ token, rides, ...share }) => ({ ...share, tkn: token, rid: rides }),
  });
  expect(rows.map(({ tkn }) => tkn)).toEqual(['abc']);
  const failures = logException.mock.calls.map(([text, error]) => `${text} ${error}`);
  expect(failures).toHaveLength(1);
  // The key of a share is a text, so the log gives the field `tkn` and the kind of its value, not
  // the value.
  expect(failures[0]).toMatch(/test.*RideShare.*tkn/);
  expect(failures[0]).not.toMatch(/def|none/);
});

it('reads numbers that come as text, and does without what a row can be without', () => {
  const user = { idx: '4', uh: 'asha', fn: 'Asha', cmob: '+911', isCurr: true, cid: '290' };
  const rows = syncRows('User', [{ ...user, sid: 'Rajasthan', emv: 'yes', dp: 7 }], { context });
  // '4' and '290' are read as numbers. The values of `sid`, `emv` and `dp` have the wrong kind,
  // and become null because those fields are optional.
  expect(rows.map(({ idx, cid, sid, emv, dp }) => [idx, cid, sid, emv, dp])).toEqual([
    [4, 290, null, null, null],
  ]);
});

it('replaces a row only by a good one', () => {
  const user = { idx: 1, uh: 'asha', fn: 'Asha', cmob: '+911', isCurr: true };
  const names = () => Realm.objects('User').map(({ fn }) => fn);
  replaceRow('User', user, context);
  // The only record fails, so nothing is pruned and Asha stays.
  expect(replaceRow('User', { ...user, idx: 2, fn: null }, context)).toBeUndefined();
  expect(names()).toEqual(['Asha']);
  expect(replaceRow('User', { ...user, idx: 2, fn: 'Ravi' }, context)?.idx).toBe(2);
  expect(names()).toEqual(['Ravi']);
});
