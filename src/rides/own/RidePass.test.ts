/*
 * Drives whole passes over the event bus and checks what they ask for, build and store. The
 * server's list comes from a mocked api, and the socket is an object that notes each ride in
 * `asked` and lets `told` answer. Days handed to the native side land in `built`, and `ends`
 * counts finished passes. Within a test the store carries over from one pass to the next, and
 * several tests depend on that.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, type MainSocket, provide } from '../../base/services';
import { getSDTfromTS } from '../../base/time/dates';
import { NativeBL } from '../../host';
import { Fabric } from '../../log';
import { type NewRow, Realm } from '../../store';
import { PRODUCTS } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { Common } from '../../users';
import { Rides } from '..';
import * as api from './api';

vi.mock('./api');

const VID = 7;
const DAY = 86_400;
const today = getSDTfromTS(Date.now() / 1000);
const { FETCH_NEW_RIDES, STAT_DONE, RIDE_NOT_FOUND, SET_RIDE_NOTIF_LOADER_STATE } = EVENT_TYPES;

/** The rides whose figures were asked for; `told` answers at once. */
let asked: number[];
let told: (idx: number) => void;
/** The days that the phone was given, each with its rides. */
let built: [day: number, rides: number[]][];
let ends: number;
const release = vi.spyOn(NativeBL, 'deinitRideSnap');

const ok = <T>(data: T) => ({ ok: true, outcome: 'answer', status: 200, data }) as const;
/**
 * The id also serves as seconds into the day, so a higher id is a later ride: listed(12, 2) starts
 * 12 seconds into the day before yesterday.
 */
const listed = (idx: number, daysAgo: number) => {
  return { idx, vid: VID, sdt: today - daysAgo * DAY + idx, app: true };
};
/**
 * Holds for each later pass too, until it is replaced.
 */
const serve = (list: api.RideList) => vi.mocked(api.fetchRides).mockResolvedValue(ok(list));
/**
 * 40 points are enough for a way, while the 1 used further down is not. With rdy set, the pass can
 * put the day together.
 */
const figures = (idx: number) =>
  EE.emitEvent(STAT_DONE, { idx, ec: 40, dst: 1000, dur: 60, rdy: true });

beforeEach(() => {
  startWithVehicle({ prod: PRODUCTS.TarvoAO, did: null });
  [asked, built, ends] = [[], [], 0];
  vi.clearAllMocks();
  // Answers after the call has returned, as a socket would. `told` is looked up only then, so a
  // test can swap it between two questions.
  const sendJson = (_action: string, { rideid }: { rideid: number }) => {
    asked.push(rideid);
    queueMicrotask(() => told(rideid));
    return true;
  };
  // A new bus leaves the listeners of the previous test behind, so it has to be there before the
  // instances start and `ends` is hooked up.
  provide({ EE: new EventEmitter(), CL: new Fabric(), WS: { sendJson } as unknown as MainSocket });
  // Argument 3 holds the rides, 4 the day and 7 the callback. Without that call the pass would
  // wait for the picture forever.
  vi.spyOn(NativeBL, 'generateDailyRide').mockImplementation((...given) => {
    built.push([(today - given[4]) / DAY, given[3].map(({ idx }) => idx)]);
    given[7]();
  });
  Common.startInstance();
  Rides.startInstance();
  EE.addEventListener(SET_RIDE_NOTIF_LOADER_STATE, () => ends++);
  told = figures;
});

/**
 * A pass that hangs never raises the count, so waitFor runs out of time and the test fails.
 */
async function pass(): Promise<void> {
  const before = ends;
  EE.emitEvent(FETCH_NEW_RIDES);
  await vi.waitFor(() => expect(ends).toBe(before + 1));
}
const create = (...rows: NewRow<'Rides'>[]) =>
  Realm.write(() => {
    for (const row of rows) Realm.create('Rides', row);
  });

it('lists the rides, fetches what each amounts to, and puts each day together once', async () => {
  create(
    { idx: 3, vid: VID, rdy: true, thumb: true, runningTime: 60 },
    { idx: 90, vid: VID, did: -2, state: 2 },
  );
  serve({ rides: [listed(11, 2), listed(12, 2), listed(13, 1), listed(90, 0)] });
  await pass();
  expect(api.fetchRides).toHaveBeenCalledWith({
    vidMap: { [VID]: 3 },
    oldestRidWithRunningTime: true,
  });
  // The latest ride is asked for first. Ride 13 completes its day at once; 12 has to wait for 11,
  // so their day is built a single time with both.
  expect(asked).toEqual([13, 12, 11]);
  expect(built).toEqual([
    [1, [13]],
    [2, [11, 12]],
  ]);
  expect(Realm.objectForPrimaryKey('Rides', 90)).toMatchObject({ did: -2, state: 2 });

  // Nothing is left to ask for or to build, yet the renderer is held and released once more.
  serve({});
  await pass();
  expect([asked.length, built.length, release.mock.calls.length]).toEqual([3, 2, 2]);
});

it('does not take back the shares that begin or end while the list is on its way', async () => {
  const share = (tkn: string) => ({ tkn, vid: VID, uid: 1, rid: [0], ts: Date.now() });
  const begin = (tkn: string) => EE.emitEvent(EVENT_TYPES.RIDE_SHARE_ON, share(tkn));
  for (const tkn of ['gone', 'ending', 'staying']) begin(tkn);
  // Runs while the request is under way, after the known shares were noted. The reply still names
  // 'ending' and lacks 'begun', but what happened meanwhile wins; only 'gone', known before and
  // not listed, is removed by the reply.
  vi.mocked(api.fetchRides).mockImplementationOnce(async () => {
    EE.emitEvent(EVENT_TYPES.RIDE_SHARE_OFF, { vid: VID, tkns: ['ending'] });
    begin('begun');
    return ok({ sharedRides: ['ending', 'staying', 'new'].map(share) });
  });
  await pass();
  const shares = Realm.objects('RideShare').map(({ tkn }) => tkn);
  expect(shares.sort()).toEqual(['begun', 'new', 'staying']);
});

it('goes on with public transport, of which the servers tell after the first list', async () => {
  // The second vehicle appears during the first request, so the pass lists again with two ids.
  // Both rides fall on the same date but make two days, since a day belongs to one vehicle.
  vi.mocked(api.fetchRides).mockImplementation(async ({ vidMap }) => {
    const ids = Object.keys(vidMap);
    if (ids.length === 1) {
      Realm.write(() => Realm.create('Bikes', { idx: 8, uid: 1, typ: 6, prod: PRODUCTS.TarvoAO }));
      return ok({ rides: [listed(11, 2)] });
    }
    return ok({ rides: [{ ...listed(12, 2), vid: 8 }] });
  });
  await pass();
  expect(asked).toEqual([11, 12]);
  expect(built).toHaveLength(2);
});

it('gives a ride up that has no way, so that the others of its day are shown', async () => {
  told = (idx) => (idx === 12 ? EE.emitEvent(STAT_DONE, { idx, ec: 1 }) : figures(idx));
  serve({ rides: [listed(11, 2), listed(12, 2)] });
  await pass();
  // Each answer without a way raises fetchCount. At 5 the ride leaves the queue and the day is
  // built with 11 alone; the next pass skips it because the count is stored.
  expect(asked.filter((idx) => idx === 12)).toHaveLength(5);
  expect(built).toEqual([[2, [11]]]);
  asked = [];
  await pass();
  expect(asked).toEqual([]);
});

it('shows a ride that another phone was recording, whenever that ends', async () => {
  told = (idx) => (idx === 12 ? EE.emitEvent(RIDE_NOT_FOUND) : figures(idx));
  serve({ rides: [listed(11, 2), listed(12, 2)] });
  await pass();
  serve({});
  // Six more passes ask for 12 once each, beyond the limit of five tries: an unknown ride does not
  // raise fetchCount, and each pass starts by forgetting which rides were unknown.
  for (let passes = 2; passes < 8; passes++) await pass();
  // Its day does not wait for it, and is put together once.
  expect([asked, built]).toEqual([[12, 11, 12, 12, 12, 12, 12, 12], [[2, [11]]]]);

  // It ends while a pass is going on that has asked for it in vain.
  asked = [];
  // The swap comes first, so that the second question gets figures. The end of the ride is
  // reported in a later microtask, once the pass has taken the first answer, and makes it go round
  // again.
  told = (idx) => {
    told = figures;
    EE.emitEvent(RIDE_NOT_FOUND);
    queueMicrotask(() => EE.emitEvent(EVENT_TYPES.RIDE_PROCESSED, { stats: { idx } }));
  };
  await pass();
  expect([asked, built.at(-1)]).toEqual([
    [12, 12],
    [2, [11, 12]],
  ]);
});

it('does not have the others wait for a ride of which nobody says a word', async () => {
  // Only the timers behind the patience of 5 seconds are faked. The connection must count as open,
  // or the first silence would end the pass.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  provide({ WS_ONLINE: true });
  told = (idx) => idx !== 12 && figures(idx);
  serve({ rides: [listed(11, 2), listed(12, 1)] });
  EE.emitEvent(FETCH_NEW_RIDES);
  // Ride 12 is silent twice, then 11 is answered and resets the count, then 12 is silent six more
  // times: 8 waits of 5 seconds make 40, well within the minute.
  await vi.advanceTimersByTimeAsync(60_000);
  vi.useRealTimers();
  provide({ WS_ONLINE: false });
  expect([built, ends]).toEqual([[[2, [11]]], 1]);
});

it('ends whatever happens to its requests, so that the next one can begin', async () => {
  const failures = ['not sent', 'no answer', 'unreadable'] as const;
  for (const outcome of failures) {
    vi.mocked(api.fetchRides).mockResolvedValueOnce({
      ok: false,
      outcome,
      status: 0,
      data: undefined,
    });
    await pass();
  }
  serve({ rides: [listed(11, 2), listed(12, 1)] });
  // Offline, a single silence ends the pass, so 11 is not even asked for.
  told = () => EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, false, 'test');
  await pass();
  expect([asked, built]).toEqual([[12], []]);
  told = figures;
  await pass();
  expect(built).toHaveLength(2);
  // Three failed lists, one lost connection and one full pass: each has let the renderer go.
  expect(release).toHaveBeenCalledTimes(5);
});

it('takes the shares by the user, and learns of rides that only they name', async () => {
  const share = { vid: VID, uid: 1, ts: 5_500 };
  vi.mocked(api.fetchRidesById).mockResolvedValue(ok([listed(40, 3)]));
  serve({
    sharedRides: [
      { ...share, tkn: 'live', rid: [0] },
      { ...share, tkn: 'rides', rid: [40] },
      { ...share, tkn: 'tracked', did: 9, rid: [41] },
    ],
  });
  await pass();
  // Times arrive in milliseconds and are kept in whole seconds, 5500 becoming 5. The ride id 0
  // marks a live share.
  expect(Realm.objects('RideShare').map(({ tkn, live, ts }) => [tkn, live, ts])).toEqual([
    ['live', true, 5],
    ['rides', false, 5],
    ['tracked', false, 5],
  ]);
  // Ride 41 is not fetched, as its share names a tracker.
  expect(api.fetchRidesById).toHaveBeenCalledWith([40]);
  expect(Realm.objectForPrimaryKey('Rides', 40)).toMatchObject({ share: true, own: true });
});
