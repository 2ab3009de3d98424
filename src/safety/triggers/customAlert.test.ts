/*
 * Tests how alerts are checked, sent and deleted, with `request` as the only replaced part of the
 * net module. Each test queues outcomes for it, then looks at the answer, the requests made or the
 * stored rows. The last test depends on the order of its steps, because the module under test
 * remembers kinds of alerts whose fate is unclear.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import * as net from '../../net';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { AlertsBL, SpeedAlertBL } from './customAlert';

vi.mock('../../net', async (load) => ({ ...(await load<object>()), request: vi.fn() }));

const alert = { title: 'A', spdLmt: 60, thrshld: 10_000, vehIdArr: [7], ts: 1, typ: 1 } as const;

/**
 * Any status is an answer, but only 200 is a good one. A refusal such as 400 still settles that
 * nothing was made.
 */
const answer = (status: number, data: unknown) =>
  ({ ok: status === 200, outcome: 'answer', status, data }) as net.Outcome<unknown>;
/**
 * Leaves open whether the servers stored the alert, so the next try has to look first.
 */
const lost = { ok: false, outcome: 'no answer', status: 0, data: undefined } as const;

beforeEach(() => {
  startWithVehicle();
  vi.mocked(net.request).mockReset().mockResolvedValue(answer(200, 'Done.'));
});

// The first row has two faults, and the missing title is reported because it is checked first. 29
// and 30, like 300 and 301, lie on both sides of a limit that is itself allowed.
it.each([
  [{ title: '', spdLmt: 20 }, 'Give the alert a name.'],
  [{ spdLmt: '' }, 'Enter a speed limit.'],
  [{ spdLmt: 29 }, 'The speed limit has to be at least 30 km/h.'],
  [{ spdLmt: 30 }, undefined],
  [{ spdLmt: 300 }, undefined],
  [{ spdLmt: 301 }, 'The speed limit can be at most 300 km/h.'],
  [{ thrshld: 0 }, 'Choose for how long.'],
  [{ vehIdArr: [] }, 'Choose at least one vehicle.'],
] as const)('a speed alert with %j', async (changes, text) => {
  const end = await SpeedAlertBL.upsert({ ...alert, ...changes });
  expect(end).toEqual(text ? { ok: false, text } : { ok: true, data: 'Done.' });
  expect(net.request).toHaveBeenCalledTimes(text ? 0 : 1);
});

it('forgets an alert only once the servers have', async () => {
  const row = { idx: 5, nm: 'P', vids: [7], ts: 1, typ: 4, meta: '{}' };
  Realm.write(() => Realm.create('Triggers', row));
  const remove = async () => {
    await AlertsBL.deleteTrigger({ idx: 5, vehIdArr: [7] });
    return Realm.objects('Triggers').length;
  };
  // Holds for the first deletion only; later ones get the default from `beforeEach`. So the row
  // stays once, then goes, and the third call has to cope with a row that is gone.
  vi.mocked(net.request).mockResolvedValueOnce(answer(403, 'No.'));
  expect([await remove(), await remove(), await remove()]).toEqual([1, 0, 0]);
});

const vehIdArr = [7];
const circle = { gfTyp: 1, r: 250, clat: 26.9, clong: 75.8, isEnabled: true };
const fence = { title: 'Home', typ: 2, ts: 1, region: 'Jaipur', vehIdArr, ...circle } as const;
const times = { sts: 1, ets: 2, notifTypes: [1], gfIds: undefined };
const schedule = { title: 'Night', typ: 4, spTyp: 2, vehIdArr, ...times } as const;

// What is stored differs from what is sent only where `isLike` must overlook it: `ts` 1 against 2,
// a null `region`, an empty `gfIds` against an undefined one.
it.each([
  ['a speed alert', () => SpeedAlertBL.upsert(alert), { ...alert, idx: 5 }],
  ['a geofence', () => AlertsBL.insertTrigger({ ...fence, ts: 2 }), { ...fence, region: null }],
  [
    'a schedule',
    () => AlertsBL.insertTrigger(schedule),
    { ...schedule, gfIds: [], ts: 9, isEnabled: true },
  ],
])('makes %s once, though the answer to the first try was lost', async (_kind, save, stored) => {
  // Runs one save against the given outcomes and tells whether it worked, followed by the
  // operations asked for, in order. Clearing forgets earlier calls but keeps the default answer.
  const servers = async (...ends: net.Outcome<unknown>[]) => {
    vi.mocked(net.request).mockClear();
    for (const end of ends) vi.mocked(net.request).mockResolvedValueOnce(end);
    const { ok } = await save();
    const asked = vi.mocked(net.request).mock.calls.map(([{ path }]) => path.split('/').at(-1));
    return [ok, ...asked];
  };
  // Each differs in one respect that counts: the title, being switched off, or a contact that the
  // new alert does not have.
  const others = [
    { ...stored, title: 'Other' },
    { ...stored, isEnabled: false },
    { ...stored, gfCts: [{ mob: 1 }] },
  ];
  expect(await servers(answer(400, 'No.'))).toEqual([false, 'insertTrigger']);
  expect(await servers(lost)).toEqual([false, 'insertTrigger']);
  // The lookup itself is lost, so inserting now could make a second alert.
  expect(await servers(lost)).toEqual([false, 'getTriggerData']);
  expect(await servers(answer(200, others), lost)).toEqual([
    false,
    'getTriggerData',
    'insertTrigger',
  ]);
  // The stored alert is found among the others, which counts as success without a second insert
  // and settles the kind. The next save therefore inserts at once.
  expect(await servers(answer(200, [...others, stored]))).toEqual([true, 'getTriggerData']);
  expect(await servers()).toEqual([true, 'insertTrigger']);
});
