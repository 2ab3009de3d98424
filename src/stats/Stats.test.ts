import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../base/bus';
import { EE, provide } from '../base/services';
import { Firebase, NativeBL, type TimelineEntry } from '../host';
import { Fabric } from '../log';
import { Realm } from '../store';
import { startWithVehicle } from '../store/testing';
import * as api from './days/api';
import type { StatTotals } from './figures/totals';
import { Stats } from './Stats';

vi.mock('./days/api');

const VID = 7;
const HOUR = 3_600_000;
const at = (month: number, day: number, hour = 0) => new Date(2026, month - 1, day, hour).getTime();
const NOW = at(6, 20, 12);
const span = (frTs: number, toTs: number) => ({ frTs, toTs });
const TODAY = span(at(6, 20), at(6, 21));

/** What the phone's history knows of the latest days; nothing for a vehicle that is not here. */
let history: Record<number, TimelineEntry[]>;
const entry = (begin: number, dst: number, more: Partial<TimelineEntry> = {}): TimelineEntry => ({
  fromTs: begin / 1000,
  toTs: begin / 1000 + 600,
  dst,
  dur: 600,
  tps: 50,
  avs: (dst / 600) * 3.6,
  mang: 20,
  ...more,
});
const between = (vid: number, from: number, to: number) =>
  history[vid]?.filter(({ fromTs }) => fromTs >= from && fromTs < to);

const ok = <T>(data: T) => Promise.resolve({ ok: true, data } as never);
const day = (ts: number, dst: number, more = {}) =>
  Realm.write(() => {
    const row = { vid: VID, ts, vid_ts: `${VID}_${ts}`, dst, dur: 1000, mang: 30, tps: 60 };
    Realm.create('DailyRides', { ...row, ...more });
  });

const timeline = vi.spyOn(NativeBL, 'fetchTimelineData');
beforeEach(() => {
  vi.clearAllMocks();
  vi.useFakeTimers({ now: NOW });
  vi.spyOn(Firebase, 'log').mockImplementation(() => {});
  vi.spyOn(Firebase, 'recordException').mockImplementation(() => {});
  provide({ EE: new EventEmitter(), CL: new Fabric() });
  startWithVehicle({ mlg: 50, hwtyp: 1 });
  history = { [VID]: [entry(at(6, 20, 9), 3000)] };
  timeline.mockImplementation((vid, from, to, tell) => tell(between(vid, from, to) ?? null));
  vi.spyOn(NativeBL, 'getRidewiseStatsDevice').mockImplementation(async (vid, from, to) =>
    (between(vid, from, to) ?? []).map((ride) => ({
      ...ride,
      fromTs: ride.fromTs * 1000,
      toTs: ride.toTs * 1000,
      rideScore: 0,
    })),
  );
  vi.mocked(api.askForChanges).mockImplementation(() => ok([]));
  vi.mocked(api.askForDays).mockImplementation(() => ok({ dailyRidesStats: [] }));
  vi.mocked(api.askForEvents).mockImplementation(() => ok([]));
  vi.mocked(api.askForScore).mockImplementation((_vehicle, _dst, dayStart) =>
    ok({ [dayStart]: { score: 60, counts: { SHARP_TURN: 2 } } }),
  );
  Stats.startInstance();
  Stats.instance.setSelVeh();
});
afterEach(() => void vi.useRealTimers());

const vehicle = () => Stats.instance.vehicle!;
const totals = (from: number, to?: number, tags?: string[]) =>
  new Promise<StatTotals>((resolve, reject) =>
    Stats.instance.getStats(
      from,
      to,
      (error, found) => (found ? resolve(found) : reject(error)),
      tags,
    ),
  );

describe('the figures of a vehicle with a tracker', () => {
  it('come from settled days and from the latest ones', async () => {
    day(at(6, 1), 2000, { rideScore: 90, rideScoreCounts: { SHARP_TURN: 1, OVERSPEED: 1 } });
    day(at(6, 2), 0, { rideScore: 0 });
    // The servers have settled it meanwhile, but the phone still tells of this day.
    day(at(6, 18), 9999);
    const found = await totals(at(6, 1), TODAY.toTs);
    expect(found).toMatchObject({
      distance: 5000,
      duration: 2600,
      topSpeed: 60,
      maxLeanAngle: 30,
      rideScore: 75,
      rideScoreCounts: { SHARP_TURN: 3, OVERSPEED: 1, SUDDEN_BRAKE: 0, HARSH_ACCELERATION: 0 },
      dummy: false,
    });
    expect(found.avgSpeed).toBeCloseTo((5000 * 3.6) / 2600);
  });

  it('hold each day once where days begin hours later than at home', async () => {
    const atHome = (date: number) => at(6, date) - 5.5 * HOUR;
    day(atHome(1), 2000);
    day(atHome(18), 9999);
    expect((await totals(at(6, 1), TODAY.toTs)).distance).toBe(5000);
    expect((await totals(at(6, 1), at(6, 2))).distance).toBe(2000);
  });

  it('say that a score is missing which the servers could not be asked for', async () => {
    vi.mocked(api.askForScore).mockResolvedValue({ ok: false } as never);
    expect(await totals(TODAY.frTs)).toMatchObject({ rideScore: 0, isScoreMissing: true });
    vi.mocked(api.askForScore).mockResolvedValue({ ok: true, data: {} } as never);
    expect(await totals(TODAY.frTs)).not.toHaveProperty('isScoreMissing');
  });

  it('tell whether days may still be missing, and ask nobody for what is not looked at', async () => {
    expect(await totals(at(6, 1), at(6, 3))).toMatchObject({ distance: 0, dummy: true });
    expect(timeline).not.toHaveBeenCalled();
    expect(await totals(TODAY.frTs, TODAY.toTs)).not.toHaveProperty('dummy');
  });

  it('take the average speeds of a tracker that reports seldom', async () => {
    Realm.write(() => Object.assign(Realm.objectForPrimaryKey('Bikes', VID)!, { hwtyp: 2 }));
    history[VID] = [entry(at(6, 20, 9), 3000, { avs: 30 }), entry(at(6, 20, 10), 10, { avs: 20 })];
    expect((await totals(TODAY.frTs)).avgSpeed).toBe(25);
    day(at(6, 1), 2000, { avs: 30 });
    day(at(6, 2), 0, { dur: 0, dummy: true });
    expect((await totals(at(6, 1), at(6, 3))).avgSpeed).toBe(30);
  });

  it('are compared with the time before, if there is one', () => {
    const compare = (prev: object | undefined, curr: { fromTs?: number; toTs?: number }) =>
      new Promise((resolve) =>
        Stats.instance.getComparableStats(prev, curr, (_error, now, before) =>
          resolve([now?.distance, before?.distance]),
        ),
      );
    day(at(6, 1), 2000);
    const june = { fromTs: at(6, 1), toTs: NOW };
    return Promise.all([
      expect(compare({ fromTs: at(6, 1), toTs: at(6, 2) }, { fromTs: at(6, 2) })).resolves.toEqual([
        3000, 2000,
      ]),
      expect(compare({ fromTs: -NOW, toTs: 0 }, june)).resolves.toEqual([5000, undefined]),
      expect(() => compare(undefined, {})).rejects.toThrow('incorrect arguments'),
    ]);
  });

  it('fill the bars of a graph', async () => {
    day(at(6, 16), 2000, { rideScore: 90 });
    await Stats.instance.bring(vehicle(), span(at(6, 14), TODAY.toTs));
    const bars = (stat: 'distance' | 'rideScore' | 'fCostPerKM') =>
      Stats.instance.series(vehicle(), span(at(6, 14), TODAY.toTs), 'day', stat).map(({ y }) => y);
    expect(bars('distance')).toEqual([0, 0, 2000, 0, 0, 0, 3000]);
    expect(bars('rideScore')).toEqual([0, 0, 90, 0, 0, 0, 60]);
    expect(bars('fCostPerKM')).toEqual([0, 0, 0, 0, 0, 0, 0]);
  });
});

describe('single rides', () => {
  const ride = (fromTs: number, dur: number, more = {}) =>
    Realm.write(() => {
      const row = { vid: VID, vid_frTs: `${VID}_${fromTs}`, fromTs, toTs: fromTs + dur * 1000 };
      Realm.create('RideStats', { ...row, dur, dst: 1000, tps: 50, avs: 30, ...more });
    });
  const begin = at(6, 10, 9);
  const rides = async (
    whole = span(at(6, 10), at(6, 11)),
    stat: 'distance' | 'rideScore' = 'distance',
  ) => {
    await Stats.instance.bring(vehicle(), whole);
    return Stats.instance.series(vehicle(), whole, 'ride', stat).map(({ y }) => y);
  };

  it.each([
    ['a short pause does not end one', 119_999, {}, [2000]],
    ['a longer one does', 120_000, {}, [1000, 1000]],
    ['starting the engine is none', 120_000, { dur: 19, ignOff: true }, [1000]],
    ['a short one is one', 120_000, { dur: 20, ignOff: true }, [1000, 1000]],
  ])('%s', async (_, pause, more, expected) => {
    ride(begin, 600);
    ride(begin + 600_000 + pause, 600, more);
    expect(await rides()).toEqual(expected);
  });

  it('of the latest days come from the phone, which does not know their scores', async () => {
    ride(begin, 600, { rideScore: 80 });
    expect(await rides(span(at(6, 10), TODAY.toTs))).toEqual([1000, 3000]);
    expect(await rides(undefined, 'rideScore')).toEqual([80]);
    expect(await rides(TODAY, 'rideScore')).toEqual([]);
  });
});

it('counts the rides that the phone has recorded, all or those with a label', async () => {
  Realm.write(() => {
    Object.assign(Realm.objectForPrimaryKey('Bikes', VID)!, { prod: 2 });
    const ride = { vid: VID, ec: 5, rdy: true, dur: 60, dst: 100, tps: 30, uid: 1 };
    const sdt = at(3, 5, 8) / 1000;
    Realm.create('Rides', { ...ride, idx: 1, sdt, visible: true, tag: "Nani's" });
    Realm.create('Rides', { ...ride, idx: 2, sdt, visible: false });
    Realm.create('LocalRides', { ...ride, idx: 3, sdt: sdt - 3600, tag: 'Work' });
    Realm.create('LocalRides', { ...ride, idx: 4, sdt, ec: 1 });
    // The user has deleted it.
    Realm.create('Rides', { ...ride, idx: 5, sdt, visible: true, isa: false });
  });
  expect(await totals(0)).toMatchObject({ distance: 200, rideScore: 0 });
  expect((await totals(0, NOW, ["Nani's", 'x'])).distance).toBe(100);
  expect(Stats.instance.getCorrectFromTS(0)).toBe(at(3, 5, 7));
  expect(timeline).not.toHaveBeenCalled();
});

describe('the range', () => {
  const heard = () => {
    const ranges: string[] = [];
    const note = (_option: unknown, { range }: { range: string }) => ranges.push(range);
    EE.addEventListener(EVENT_TYPES.UPDATED_STATS_RANGE, note);
    EE.addEventListener(EVENT_TYPES.UPDATED_DEFAULT_STATS_RANGE, ({ range }) =>
      ranges.push(`default ${range}`),
    );
    return ranges;
  };
  const current = () => Stats.instance.getSelectedRange();

  it('goes down to ever shorter ones, and back to each', () => {
    const ranges = heard();
    const stats = Stats.instance;
    stats.popSelectedRange();
    stats.updateSelectedRange('month', 'LAST_MONTH');
    for (const days of [7, 1]) {
      stats.customRange = span(at(5, 1), at(5, 1 + days));
      stats.updateSelectedRange('other', 'CUSTOM', true);
    }
    expect(current()).toMatchObject({
      curr: span(at(5, 1), at(5, 2)),
      prev: span(at(4, 30), at(5, 1)),
    });
    expect(stats.getSelectedRange(2).curr).toMatchObject(span(at(5, 1), at(5, 8)));
    stats.popSelectedRange();
    expect(current().curr).toMatchObject(span(at(5, 1), at(5, 8)));
    stats.popSelectedRange();
    stats.popSelectedRange();
    expect(current().selection).toEqual({ group: 'month', range: 'LAST_MONTH' });
    expect(ranges).toEqual(['LAST_MONTH', 'CUSTOM', 'CUSTOM', 'CUSTOM', 'LAST_MONTH']);
  });

  it.each([
    ['today', () => {}, 'TODAY'],
    ['the last week that has a ride', () => day(at(6, 12), 5), 'LAST_WEEK'],
    ['all time when there was none', () => {}, 'LIFETIME'],
  ])('begins with %s', async (name, prepare, range) => {
    if (name !== 'today') history[VID] = [];
    prepare();
    const ranges = heard();
    EE.emitEvent(EVENT_TYPES.RDH_INIT_FINISH);
    await vi.waitFor(() => expect(ranges).toEqual([`default ${range}`]));
    expect(current().selection.range).toBe(range);
  });

  it('is told once more when another day has begun', () => {
    const ranges = heard();
    vi.advanceTimersByTime(11 * HOUR);
    expect(ranges).toEqual([]);
    vi.advanceTimersByTime(25 * HOUR);
    expect(ranges).toEqual(['TODAY', 'TODAY']);
    expect(current().curr).toMatchObject(span(at(6, 22), at(6, 23)));
    Stats.instance.deinit();
    vi.advanceTimersByTime(48 * HOUR);
    expect(ranges).toHaveLength(2);
  });

  it('stays as the user has chosen it meanwhile', async () => {
    const ranges = heard();
    const search = Stats.instance.setDefaultStatsRange();
    Stats.instance.updateSelectedRange('other', 'THIS_YEAR');
    await search;
    expect(ranges).toEqual(['THIS_YEAR']);
  });
});

describe('the way since a time', () => {
  const way = (vid: number, from: number) =>
    new Promise((resolve) =>
      EE.emitEvent(EVENT_TYPES.FETCH_IGN_ON_DST, vid, from / 1000, (error, figures) =>
        resolve(error ? 'unknown' : figures?.distance),
      ),
    );

  it('is the sum of that day, the settled ones and the latest, of the vehicle that is asked for', async () => {
    history[8] = [entry(at(6, 1, 9), 400), entry(at(6, 10), 77), entry(at(6, 20, 9), 20)];
    Realm.write(() => Realm.create('Bikes', { idx: 8, uid: 1, typ: 1, prod: 1, did: 80 }));
    day(at(6, 10), 5000, { vid: 8, vid_ts: `8_${at(6, 10)}` });
    expect(await way(8, at(6, 1, 8))).toBe(5420);
    const asked = timeline.mock.calls.map(([, from, to]) => (to - from) / 3600);
    expect(asked).toEqual([16, 60]);
  });

  it('is not taken for none when nobody knows it', async () => {
    expect(await way(9, NOW - 2 * HOUR)).toBe('unknown');
    vi.mocked(api.askForChanges).mockResolvedValue({ ok: false } as never);
    expect(await way(9, at(6, 1))).toBe('unknown');
  });
});
