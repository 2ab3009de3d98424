/*
 * Follows the list of days while its user flies from India to Dubai, where midnight comes 90
 * minutes later. One test has a tracker's days fetched through bringPast, first at home, then
 * there without and with a network. The other notes rides by phone, whose days are divided anew
 * from their own starts. Both read notedDays back through listed, and each uses its own vehicle so
 * that their days don't mix.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EventEmitter } from '../../base/bus';
import { provide } from '../../base/services';
import { getSDTfromTS } from '../../base/time/dates';
import { onHostEvent } from '../events';
import { history, type TimelineEntry } from '../history';
import { phoneData } from '../phoneData';
import { acknowledgeAt } from '../servers';
import { rides } from '.';
import { bringPast } from './days';
import { notedDays } from './notedDays';

const [TRACKED, BY_PHONE] = [7, 8];
/** In India, where the clocks are an hour and a half ahead of those in Dubai. */
const at = (day: number, hour: number, minute = 0) =>
  Date.UTC(2026, 5, day, hour - 5, minute - 30) / 1000;
/**
 * In Dubai these are 20:30 and 23:00 on the 1st and 7:30 on the 2nd, so only NIGHT changes its
 * date.
 */
const [EVENING, NIGHT, MORNING] = [at(1, 22), at(2, 0, 30), at(2, 9)];

/** What is listed: the date of each day, and how many rides it has. */
const listed = async (vid: number) =>
  (await notedDays.of(vid)).map(({ start, rideCount }) => {
    const midnight = new Date(start * 1000);
    // A day still kept from India's midnight would begin at 22:30 in Dubai and fail here.
    expect([midnight.getHours(), midnight.getMinutes()]).toEqual([0, 0]);
    return [midnight.getDate(), rideCount];
  });
const fly = () => vi.stubEnv('TZ', 'Asia/Dubai');

let isOnline: boolean;
beforeEach(() => {
  vi.stubEnv('TZ', 'Asia/Kolkata');
  vi.useFakeTimers({ now: at(3, 12) * 1000 });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  provide({ EE: new EventEmitter() });
  acknowledgeAt('http://server/gl/users/timeline/setlatestreceivedwts');
  isOnline = true;
  const track = [EVENING, NIGHT, MORNING].flatMap((start) => [
    [start, 26, 75, 60, 0, true],
    [start + 60, 26.01, 75, 0, 0, false],
  ]);
  // As with the days, the start of the span belongs to it and the end does not, so no point comes
  // twice.
  vi.stubGlobal('fetch', async (address: string) => {
    if (!isOnline) throw new Error('offline');
    const { searchParams } = new URL(address);
    const [from, to] = [Number(searchParams.get('from')), Number(searchParams.get('to'))];
    const data = track.filter(([ts]) => Number(ts) >= from && Number(ts) < to);
    return { ok: true, json: async () => ({ data }) };
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

it('leaves each day of a tracker in the list once, until the servers tell the days there', async () => {
  const told: unknown[] = [];
  onHostEvent((event, ...payload) => told.push([event, ...payload]));
  history.startTimelineJob(undefined, [TRACKED]);
  // With fake timers, waitFor itself moves the clock on between its tries.
  await vi.waitFor(() => expect(told).toContainEqual(['tljc']));
  expect(await bringPast(TRACKED)).toBe(true);
  const atHome = [
    [1, 1],
    [2, 2],
  ];
  expect(await listed(TRACKED)).toEqual(atHome);

  // Today's midnight is another one now, so bringPast fetches again instead of answering from its
  // first run.
  fly();
  isOnline = false;
  // Two that ask at the same time hear the same.
  const answers = [bringPast(TRACKED), bringPast(TRACKED)];
  expect(await Promise.all(answers)).toEqual([false, false]);
  expect(await listed(TRACKED)).toEqual(atHome);
  const day = getSDTfromTS(MORNING);
  const known = new Promise<TimelineEntry[] | null>((resolve) =>
    history.fetchTimelineData(TRACKED, day, day + 86_400, resolve),
  );
  // NIGHT began on the 1st in Dubai, but the day kept from India stands until the servers can be
  // asked.
  expect((await known)?.map(({ fromTs }) => fromTs)).toEqual([NIGHT, MORNING]);

  isOnline = true;
  // The failed run was dropped, so this call starts a new one.
  expect(await bringPast(TRACKED)).toBe(true);
  expect(await listed(TRACKED)).toEqual([
    [1, 2],
    [2, 1],
  ]);
});

it('puts the rides by phone under the days on which they began there, also without a network', async () => {
  isOnline = false;
  const begun: Record<number, number> = { 31: NIGHT, 32: MORNING };
  const noteDay = vi.fn();
  phoneData.plug({ startOfRide: (idx) => begun[idx], noteDay });
  const own = [31, 32].map((idx) => ({ idx, dst: 1000 * idx, dur: 60 }));
  const day = getSDTfromTS(MORNING);
  await new Promise<void>((done) =>
    rides.generateDailyRide({ vid: BY_PHONE, typ: 1 }, [], false, own, day, {}, '', done),
  );
  expect(await listed(BY_PHONE)).toEqual([[2, 2]]);
  // Noting the day has already called it once; only the calls after the flight count below.
  noteDay.mockClear();

  fly();
  expect(await listed(BY_PHONE)).toEqual([
    [1, 1],
    [2, 1],
  ]);
  // The distances differ by ride, which shows that 31 went to the 1st and 32 stayed on the 2nd.
  expect((await notedDays.of(BY_PHONE)).map(({ dst }) => dst)).toEqual([31_000, 32_000]);
  expect(noteDay.mock.calls).toHaveLength(2);
});
