import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EventEmitter } from '../../base/bus';
import { provide } from '../../base/services';
import { Firebase } from '../../host';
import { Fabric } from '../../log';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import * as api from './api';
import { DaySync } from './DaySync';
import { fetchDrivingEvents } from './events';
import { fetchRidingScoreForDay, scoreOfDay } from './score';

vi.mock('./api');

const VID = 7;
const OTHER = 8;
const DAY = 86_400_000;
const at = (month: number, day: number, hour = 0) => new Date(2026, month - 1, day, hour).getTime();
const NOW = at(6, 20, 12);

const ride = (day: number, hour: number, dst: number) => ({
  fromTs: (day + hour * 3_600_000) / 1000,
  toTs: (day + (hour + 1) * 3_600_000) / 1000,
  dst,
  dur: 60,
  tps: 40,
  avs: 30,
});
/** A day as the servers tell of it, changed an hour after it was over. */
const dayOf = (ts: number, dst = 1000, more = {}) => ({
  vid: VID,
  ts,
  dst,
  dur: 60,
  mdt: (ts + DAY) / 1000 + 3600,
  rides: [ride(ts, 9, dst)],
  ...more,
});

/** What the servers know; nothing when they can't be reached. */
let server: ReturnType<typeof dayOf>[] | undefined;
let events: { ts: number; typ: number; lat?: number; lng?: number }[];
const answer = <T>(data: T | undefined) =>
  Promise.resolve((data ? { ok: true, data } : { ok: false }) as never);
/** What they were asked for, with the dates. */
let asked: string[];
const date = (ts: number) => new Date(ts).toLocaleDateString('en-GB').slice(0, 5);

let sync: DaySync;
beforeEach(() => {
  vi.clearAllMocks();
  vi.useFakeTimers({ now: NOW });
  vi.spyOn(Firebase, 'log').mockImplementation(() => {});
  provide({ EE: new EventEmitter(), CL: new Fabric() });
  startWithVehicle();
  Realm.write(() => Realm.create('Bikes', { idx: OTHER, uid: 1, typ: 2, prod: 1, did: 80 }));
  sync = new DaySync();
  asked = [];
  events = [];
  server = [dayOf(at(6, 1)), dayOf(at(6, 10), 2000)];
  vi.mocked(api.askForChanges).mockImplementation((vid, since) => {
    asked.push(`${vid} changes since ${since && date(since)}`);
    return answer(server?.filter((day) => day.vid === vid && day.mdt * 1000 > since));
  });
  vi.mocked(api.askForDays).mockImplementation((vid, from, to) => {
    asked.push(`${vid} ${from && date(from)}-${date(to)}`);
    const days = server?.filter((day) => day.vid === vid && day.ts >= from && day.ts <= to);
    return answer(days && { dailyRidesStats: days });
  });
  vi.mocked(api.askForEvents).mockImplementation(({ idx }, from, to) => {
    asked.push(`${idx} events ${date(from)}-${date(to)}`);
    return answer(events.filter(({ ts }) => ts * 1000 >= from && ts * 1000 < to));
  });
});
afterEach(() => void vi.useRealTimers());

const stored = (vid = VID) =>
  Realm.objects('DailyRides')
    .filtered('vid == $0', vid)
    .sorted('ts')
    .map(({ ts, dst, dummy }) => `${ts && date(ts)} ${dummy ? 'held' : dst}`);
const ridden = () =>
  Realm.objects('RideStats')
    .sorted('fromTs')
    .map(({ dst }) => dst);
const asks = async (work: () => Promise<unknown>) => {
  asked = [];
  const result = await work();
  return [...asked, result];
};

describe('the days of a vehicle', () => {
  it('are all fetched at first, then those that have changed, each day once', async () => {
    expect(await asks(() => sync.bring(VID, at(6, 5)))).toEqual([
      '7 changes since 0',
      '7 events 01/06-20/06',
      true,
    ]);
    expect(stored()).toEqual(['01/06 1000', '10/06 2000']);
    expect(await asks(() => sync.bring(VID, at(6, 5)))).toEqual([true]);

    server!.push(dayOf(at(6, 12), 500));
    sync.saveSyncData({ [VID]: at(6, 13, 1) });
    await vi.advanceTimersByTimeAsync(1);
    expect(await asks(() => sync.bring(VID, at(6, 5)))).toContain('7 changes since 11/06');
    expect(stored()).toContain('12/06 500');

    vi.setSystemTime(at(6, 21, 8));
    expect(await asks(() => sync.bring(VID, at(6, 5)))).toContain('7 changes since 13/06');
    expect(await asks(() => sync.bring(VID, at(6, 5)))).toEqual([true]);
  });

  it('are fetched back to the month that is looked at, once', async () => {
    await sync.bring(VID, at(6, 5));
    server!.unshift(dayOf(at(4, 3), 300));
    expect(await asks(() => sync.bring(VID, at(4, 20)))).toEqual(['7 01/04-31/05', true]);
    expect(stored().slice(0, 3)).toEqual(['01/04 held', '03/04 300', '01/06 1000']);
    expect(await asks(() => sync.bring(VID, at(4, 2)))).toEqual([true]);
    // Nothing is older than the beginning of time.
    expect(await asks(() => sync.bring(VID, 0))).toEqual(['7 0-31/03', true]);
    expect(await asks(() => sync.bring(VID, 0))).toEqual([true]);
  });

  it('belong to the vehicle that was asked for', async () => {
    server!.push(dayOf(at(6, 2), 700, { vid: OTHER }));
    await Promise.all([sync.bring(OTHER, at(6, 1)), sync.bring(VID, at(6, 1))]);
    expect([stored(OTHER), stored()]).toEqual([['02/06 700'], ['01/06 1000', '10/06 2000']]);
    expect(Realm.objects('RideStats').filtered('vid == $0', OTHER).length).toBe(1);
    expect(Realm.objectForPrimaryKey('Bikes', OTHER)?.statsMDt).toBe(at(6, 3, 1));
  });

  it('are fetched once for all who ask at the same time', async () => {
    const all = [at(6, 5), at(6, 10), at(6, 5)].map((from) => sync.bring(VID, from));
    expect(await asks(() => Promise.all(all))).toEqual([
      '7 events 01/06-20/06',
      [true, true, true],
    ]);
    expect(api.askForChanges).toHaveBeenCalledOnce();
  });

  it('stay as they were while the servers are away, and when the user has left', async () => {
    await sync.bring(VID, at(6, 5));
    const before = stored();
    server = undefined;
    expect(await sync.bring(VID, at(3, 1))).toBe(false);
    sync.saveSyncData({ [VID]: NOW });
    await vi.advanceTimersByTimeAsync(1);
    expect(await sync.bring(VID, at(6, 5))).toBe(false);
    server = [dayOf(at(6, 15))];
    const late = sync.bring(VID, at(6, 5));
    sync.end();
    expect(await late).toBe(false);
    expect(stored()).toEqual(before);
  });

  it('wait for the servers to say what has changed, but only while that can be soon', async () => {
    await sync.bring(VID, at(6, 5));
    sync = new DaySync();
    const early = sync.bring(VID, at(6, 5));
    await vi.advanceTimersByTimeAsync(1000);
    sync.saveSyncData({});
    expect(await early).toBe(true);

    sync = new DaySync();
    const alone = sync.bring(VID, at(6, 5));
    await vi.advanceTimersByTimeAsync(6000);
    expect(await alone).toBe(false);
    expect(await sync.bring(VID, at(6, 5))).toBe(false);
    provide({ WS_ONLINE: true });
    const again = sync.bring(VID, at(6, 5));
    sync.saveSyncData({});
    expect(await again).toBe(true);
    provide({ WS_ONLINE: false });
  });

  it('replace what held their place, and their rides those that have moved', async () => {
    await sync.bring(VID, at(6, 5));
    await sync.bring(VID, at(4, 20));
    const moved = { rides: [ride(at(6, 1), 8, 400), ride(at(6, 1), 12, 700)] };
    server = [
      dayOf(at(4, 1), 900, { mdt: NOW / 1000 }),
      dayOf(at(6, 1), 1100, { ...moved, mdt: NOW / 1000 }),
    ];
    sync.saveSyncData({ [VID]: NOW });
    await vi.advanceTimersByTimeAsync(1);
    await sync.bring(VID, at(6, 5));
    expect(stored()).toEqual(['01/04 900', '01/06 1100', '10/06 2000']);
    expect(ridden()).toEqual([900, 400, 700, 2000]);
  });

  it('that the servers take back are fetched again at once', async () => {
    await sync.bring(VID, at(6, 5));
    server = [dayOf(at(6, 1), 1200)];
    const spans = [{ vid: VID, fromTs: at(6, 1), toTs: at(6, 12) }];
    expect(await asks(() => sync.renew(spans))).toEqual(['7 01/06-11/06', undefined]);
    expect([stored(), ridden()]).toEqual([['01/06 1200'], [1200]]);
    server = undefined;
    await sync.renew(spans);
    expect([stored(), ridden()]).toEqual([[], []]);
  });
});

describe('driving events', () => {
  const vehicle = { idx: VID, hwtyp: 1 };
  const event = (ts: number, more = {}) => ({ ts: ts / 1000, typ: 2, lat: 26, lng: 75, ...more });
  const find = async (from: number, to: number, of: api.Tracked = vehicle) =>
    (await fetchDrivingEvents(of, { frTs: from, toTs: to }, () => true)).map(({ ts }) => date(ts));

  it('are fetched for a month, then only what is missing before and after', async () => {
    events = [event(at(4, 5)), event(at(6, 1)), event(at(6, 2), { lat: undefined })];
    expect(await asks(() => find(at(6, 1), at(6, 3)))).toEqual(['7 events 21/05-20/06', ['01/06']]);
    expect(await asks(() => find(at(6, 1), at(6, 3)))).toEqual([['01/06']]);
    expect(await asks(() => find(at(4, 1), at(6, 3)))).toEqual([
      '7 events 01/04-21/05',
      ['05/04', '01/06'],
    ]);
    vi.setSystemTime(at(6, 22));
    events.push(event(at(6, 21)));
    expect(await asks(() => find(at(6, 1), at(6, 23)))).toEqual([
      '7 events 20/06-22/06',
      ['01/06', '21/06'],
    ]);
    expect(await asks(() => find(at(6, 1), at(6, 3), { idx: OTHER, hwtyp: 2 }))).toEqual([[]]);
  });
});

it('asks for the score of a day again when the vehicle has gone a good way since', async () => {
  const today = at(6, 20);
  let score: number | null = 80;
  vi.mocked(api.askForScore).mockImplementation((_vehicle, dst) => {
    asked.push(`score at ${dst}`);
    return answer({ [today]: { score, counts: { SUDDEN_BRAKE: 1 } } });
  });
  const judge = (dst: number) => fetchRidingScoreForDay({ idx: VID }, dst, NOW, () => true);
  for (const dst of [1499, 3000, 4400]) await judge(dst);
  expect(asked).toEqual(['score at 3000']);
  score = null;
  await judge(4500);
  // It had none this time, so the last one stands, and the servers are asked again.
  await judge(4500);
  expect(asked).toEqual(['score at 3000', 'score at 4500', 'score at 4500']);
  expect(scoreOfDay(VID, NOW)).toMatchObject({ score: 80, counts: { SUDDEN_BRAKE: 1 } });
});
