/*
 * Checks which days DailyRide has worked out, in what order, and when it lets others go on. The
 * native builder is replaced by a mock that records the vehicle and day and keeps the callback.
 * Tests announce new data through events or direct calls, and work() then answers callbacks until
 * no further day is requested. A fresh emitter is provided before the listeners and the instance
 * are set up, so events of one test do not reach the next.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../base/bus';
import { EE, provide } from '../base/services';
import { getSDTfromTS } from '../base/time/dates';
import { NativeBL } from '../host';
import { Realm, RealmWrapper } from '../store';
import { startWithVehicle } from '../store/testing';
import { DailyRide, rideNeeds } from '.';

const { EVENT_POOL_DONE, TIMELINE_JOB_COMPLETED, FETCH_NEW_RIDES, DAILY_RIDE_DONE } = EVENT_TYPES;
const DAY = 86_400;
const today = getSDTfromTS(Date.now() / 1000);

/** Each day that the phone works out, as vehicle and days before today, and what lets it go on. */
let built: string[];
/**
 * Does nothing until the first day is requested, so work() can also run when nothing is being
 * built.
 */
let finish: (error?: unknown) => void = () => {};
let latest: number | null;
let handedOver: string[];
const [prepare, release] = [
  vi.spyOn(NativeBL, 'initRideSnap'),
  vi.spyOn(NativeBL, 'deinitRideSnap'),
];

beforeEach(() => {
  startWithVehicle();
  Realm.write(() => {
    for (const idx of [4, 5, 9]) Realm.create('Bikes', { idx, uid: 1, typ: 1, prod: 1, did: idx });
  });
  provide({ EE: new EventEmitter() });
  [built, handedOver, latest] = [[], [], null];
  // The variable is read when the question is asked, so a test can still set it after this setup.
  vi.spyOn(NativeBL, 'getSdtOfLatestRide').mockImplementation((_vid, answer) => answer(latest));
  vi.spyOn(NativeBL, 'generateDeviceDailyRide').mockImplementation((vid, _w, _h, day, ...more) => {
    built.push(`${vid}: ${(today - day) / DAY}`);
    // The callback is taken as the last argument, whatever stands between it and the day.
    finish = more.at(-1) as typeof finish;
  });
  for (const event of [FETCH_NEW_RIDES, DAILY_RIDE_DONE]) {
    EE.addEventListener(event, () => handedOver.push(event));
  }
  // Forgets the recorded calls but keeps the implementations set above. It comes before the start
  // so that calls made by starting are counted.
  vi.clearAllMocks();
  DailyRide.startInstance();
});

/**
 * Both bounds are days before today, placed one and two hours into their day, so pool(9, 8, 8)
 * covers a single day. A negative start is sent as 0 and a negative end as -1.
 */
const pool = (vid: number, from: number, to: number) =>
  EE.emitEvent(EVENT_POOL_DONE, {
    vid,
    fromTs: from < 0 ? 0 : today - from * DAY + 3600,
    toTs: to < 0 ? -1 : today - to * DAY + 7200,
  });

/** Lets the phone finish one day after another, some of them with an error. */
async function work(): Promise<void> {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const tick = () => new Promise((resolve) => setTimeout(resolve, 0));
  // Starting at -1 makes the first pass run even with nothing built. The loop ends once a pass
  // adds no day.
  for (let done = -1; done < built.length; await tick()) {
    done = built.length;
    // Odd counts succeed and even ones fail, which shows that an error does not stop the days
    // after it.
    finish(done % 2 ? undefined : 'no data');
    await tick();
  }
}

it('has the days of what has come worked out one by one, and then lets others go on', async () => {
  pool(9, 8, 8);
  // Waits until the first day is under way, so that the parts below arrive during work.
  await vi.waitFor(() => expect(built).toEqual(['9: 8']));
  // What comes meanwhile covers the last day of every part; one without a start has only that.
  pool(5, 5, 3);
  pool(5, 5, 1);
  pool(4, -1, 0);
  expect(DailyRide.instance.generatingDailyRides()).toBe(true);
  EE.emitEvent(TIMELINE_JOB_COMPLETED);
  // The completed job is held back while days are still being worked out.
  expect(handedOver).toEqual([]);
  await work();
  // The two overlapping parts of vehicle 5 come out as one run from day 1 back to day 5, with no
  // day built twice.
  expect(built.slice(1)).toEqual(['4: 0', '5: 1', '5: 2', '5: 3', '5: 4', '5: 5']);
  expect(handedOver).toEqual([DAILY_RIDE_DONE]);
  // Preparing and releasing happen once for the whole run, not once for each of its seven days.
  expect([prepare.mock.calls.length, release.mock.calls.length]).toEqual([1, 1]);
});

it('catches up from the latest day on, and hands over to the rides by phone', async () => {
  // With this vehicle in the store FETCH_NEW_RIDES follows at the end; the test above has none
  // like it and sees only DAILY_RIDE_DONE.
  Realm.write(() => Realm.create('Bikes', { idx: 8, uid: 1, typ: 7, prod: 2 }));
  // The latest day is itself worked out again, so two days back gives days 0, 1 and 2.
  latest = today - 2 * DAY;
  EE.emitEvent(TIMELINE_JOB_COMPLETED);
  await work();
  expect(built).toEqual(['7: 0', '7: 1', '7: 2']);
  expect(handedOver).toEqual([DAILY_RIDE_DONE, FETCH_NEW_RIDES]);

  // A part of the past leaves the days after it alone.
  built = [];
  pool(7, 9, 8);
  await work();
  expect(built).toEqual(['7: 8', '7: 9']);
});

it('lets a job begin that has waited for days which came before the first one', async () => {
  pool(7, 1, 1);
  await work();
  // No timeline job was reported here, yet the event still comes once the day is finished.
  expect(handedOver).toEqual([DAILY_RIDE_DONE]);
});

it('works out what went on after the last look, also when that was before midnight', async () => {
  DailyRide.instance.updateToday(7);
  await work();
  expect(built).toEqual(['7: 0', '7: 1']);
});

it('works the marked days out anew when the theme changes', async () => {
  const { file } = RealmWrapper;
  file.write(() => {
    for (const ago of [3, 1]) file.create('ServerDailyRide', { vid: 7, sdt: today - ago * DAY });
  });
  // Of the stored days 3 and 1 only the latter lies after this start, so one row is marked. The
  // change of theme then rebuilds both, newest first.
  EE.emitEvent(EVENT_TYPES.UPDATE_DAILY_RIDE_SERVER, { vid: 7, from: today - 2 * DAY });
  expect(file.objects('ServerDailyRide').filtered('refresh == true')).toHaveLength(1);
  EE.emitEvent(EVENT_TYPES.SWITCHED_THEME, 'AMBER');
  await work();
  expect(built).toEqual(['7: 1', '7: 3']);
});

it('tells the renderer of another theme where no day has to be worked out', async () => {
  // Drops earlier calls, so that the expectation below can only be met by the change of theme.
  prepare.mockClear();
  EE.emitEvent(EVENT_TYPES.SWITCHED_THEME, 'AMBER');
  await work();
  expect(prepare).toHaveBeenCalled();
  expect(built).toEqual([]);
});

it('leaves days alone that consist of rides by phone', async () => {
  const { file } = RealmWrapper;
  Realm.write(() => Realm.create('Bikes', { idx: 8, uid: 1, typ: 6, prod: 2 }));
  file.write(() => file.create('ServerDailyRide', { vid: 8, sdt: today - DAY }));
  pool(8, 1, 0);
  // That of a user who has left.
  pool(6, 1, 0);
  EE.emitEvent(EVENT_TYPES.SWITCHED_THEME, 'AMBER');
  await work();
  expect(built).toEqual([]);
});

it('knows what the fuel for a way has cost, if anybody does', () => {
  rideNeeds.plug({ fuelAt: (vid) => (vid === 7 ? { mlg: 40, frate: 100 } : { mlg: 40 }) });
  const { instance } = DailyRide;
  // 25,000 / 1000 / 40 * 100 is 62.5, which is rounded to 63. Without a vehicle number the rate of
  // vehicle 7 is used, and vehicle 8 has no rate and costs 0.
  expect([instance.getFuelCost(25_000, today), instance.getFuelCost(25_000, today, 8)]).toEqual([
    63, 0,
  ]);
});
