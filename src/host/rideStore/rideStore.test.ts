import type { Database } from 'sql.js';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { getSDTfromTS } from '../../base/time/dates';
import { onHostEvent } from '../events';
import type { RecordedRide } from './types';

vi.mock('../history/picture', () => ({ drawRide: async () => 'data:picture', closeMap() {} }));

/** The phone's own disk, whose files outlive a restart. */
const files = vi.hoisted(() => new Map<string, Database>());
vi.mock('../storage/disk', () => vi.importActual('../storage/disk.ts'));
vi.mock('expo-sqlite', async () => (await import('../storage/testing')).sqliteInMemory(files));

const VID = 7;
const RIDE = { rid: -1, typ: 0 };
const MINUTE = 60_000;

type Host = Awaited<ReturnType<typeof start>>;
let host: Host;
let told: [string, ...unknown[]][];
/** What the servers have been brought, and whether they can be reached. */
let uploads: { idx: number; track: unknown[] }[];
let isOnline: boolean;
let status: number;

/** Starts the scripts anew; the phone takes up its work only once the application is ready. */
async function start(isReady = true) {
  const now = Date.now();
  // This takes the clock back, too.
  vi.clearAllTimers();
  vi.setSystemTime(now);
  vi.resetModules();
  const { EventEmitter } = await import('../../base/bus');
  (await import('../../base/services')).provide({ EE: new EventEmitter() });
  const { onHostEvent: listen } = await import('../events');
  listen((event, ...payload) => told.push([event, ...payload]));
  const { acknowledgeAt } = await import('../servers');
  acknowledgeAt('http://server/gl/users/timeline/setlatestreceivedwts');
  const [{ rides }, { trackOf }, { tarvoHost }, { EB }, { notedDays }, { recordings }] =
    await Promise.all([
      import('.'),
      import('../history/tracks'),
      import('../panel/tarvoHost'),
      import('../ownModules/EB'),
      import('./notedDays'),
      import('./recordings'),
    ]);
  tarvoHost.travel('airport', 36);
  const ready = () => EB.sendMessageToNative({ action: 'ready' });
  if (isReady) ready();
  // The disk takes its time, whatever the clock of the test says.
  for (const ride of await recordings.all()) await recordings.track(ride);
  return { rides, trackOf, notedDays, ready };
}

const stop = (ride = RIDE, tag?: string) =>
  new Promise<RecordedRide | undefined>((resolve) =>
    host.rides.stopRide({ ...ride, tag }, (text) => resolve(text ? JSON.parse(text) : undefined)),
  );
const record = (vid = VID, ride = RIDE) =>
  new Promise<void>((resolve) => host.rides.startRide({ ...ride, vid }, resolve));
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const heard = (event: string) => told.filter(([name]) => name === event).map(([, data]) => data);

beforeEach(async () => {
  vi.useFakeTimers({ now: new Date(2026, 5, 3, 9) });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  [told, uploads, isOnline, status] = [[], [], true, 200];
  vi.stubGlobal('fetch', async (address: string, init?: { body?: string }) => {
    if (!isOnline) throw new Error('offline');
    if (address.endsWith('phoneride')) uploads.push(JSON.parse(init!.body!));
    return { ok: status === 200, status, json: async () => ({ data: [] }) };
  });
  host = await start();
  // All of the phone's scripts are loaded anew.
}, 60_000);
afterEach(async () => {
  const { forgetRides } = await import('.');
  await forgetRides();
  onHostEvent(() => {});
  vi.useRealTimers();
});

it('records a ride past a restart and without a network, and brings it to the servers later', async () => {
  await record();
  await pass(MINUTE);
  expect(told.slice(0, 2).map(([event]) => event)).toEqual(['startd', 'rsdt']);
  expect(heard('urh').at(-1)).toMatchObject({ vid: VID, ec: 60, dur: 59 });

  isOnline = false;
  host = await start();
  await pass(MINUTE);
  await new Promise<void>((resolve) => host.rides.upgradeRide([{ idx: 500, appidx: -1 }], resolve));
  const ride = (await stop({ rid: 500, typ: 0 }, 'Bus'))!;
  expect(ride).toMatchObject({ idx: 500, vid: VID, tag: 'Bus', rdy: true });
  // 36 km/h for two minutes, of which the restart costs a few points.
  expect(ride.dst).toBeGreaterThan(1150);
  expect([ride.ec > 110, ride.dur]).toEqual([true, 120]);
  const { points } = await host.trackOf(VID, ride.sdt, ride.edt + 1);
  expect(points).toHaveLength(ride.ec);
  await pass(MINUTE);
  expect(uploads).toEqual([]);

  isOnline = true;
  await pass(MINUTE);
  const brought = () => uploads.map(({ idx, track }) => [idx, track.length]);
  await vi.waitFor(() => expect(brought()).toEqual([[500, ride.ec]]));
});

it('records one ride at a time, tells the same end again, and keeps none without a way', async () => {
  await record();
  host.rides.startRide({ rid: -2, typ: 0, vid: 8 }, () => expect.unreachable());
  host.rides.startRide({ rid: -2, typ: 0, vid: VID }, () => expect.unreachable());
  await pass(5000);
  expect(heard('inrop')).toEqual([{ cstate: 2, rstate: 1 }, { cstate: 2 }]);
  const ride = await stop();
  expect(await stop()).toEqual(ride);
  await pass(1000);
  expect(heard('urh').length).toBe(6);

  const standing = { rid: -1, typ: 1 };
  await record(VID, standing);
  expect(await stop(standing)).toMatchObject({ rdy: false });
  expect(await stop(standing)).toBeUndefined();
});

it('begins no ride that it can’t keep, and the next one once there is room', async () => {
  const { storage } = await import('../storage/storage');
  vi.spyOn(storage, 'set').mockImplementationOnce(() => {
    throw new Error('full');
  });
  host.rides.startRide({ ...RIDE, vid: VID }, () => expect.unreachable());
  await pass(1000);
  expect(heard('inrop')).toEqual([{ isFull: true }]);
  await record();
  await pass(5000);
  expect(await stop()).toMatchObject({ rdy: true });
});

it('loses nothing of a ride when the disk fails on the way', async () => {
  await record();
  await pass(5000);
  const file = files.get('recordedTracks.db')!;
  const run = vi.spyOn(file, 'run').mockImplementation(() => {
    throw new Error('disk I/O error');
  });
  await pass(5000);
  run.mockRestore();
  await pass(2000);
  const ride = (await stop())!;
  expect(ride).toMatchObject({ ec: 13, dur: 12 });
  host = await start();
  const { points } = await host.trackOf(VID, ride.sdt, ride.edt + 1);
  expect(points).toHaveLength(ride.ec);
});

it.each([0, 1])('ends a ride of type %i whose track can’t be read, and keeps it', async (typ) => {
  const key = { rid: -1, typ };
  await record(VID, key);
  await pass(5000);
  host = await start(false);
  const fail = () => {
    throw new Error('disk I/O error');
  };
  const exec = vi.spyOn(files.get('recordedTracks.db')!, 'exec').mockImplementation(fail);
  const untracked = (await stop(key))!;
  exec.mockRestore();
  expect(untracked).toMatchObject({ ec: 2, rdy: typ === 1 });
  const { sdt, edt, dur } = untracked;
  expect(await stop(key)).toMatchObject({ sdt, edt, dur, ec: dur + 1, rdy: true });
});

it('ends a ride that has not gone on yet after a restart, and sends it once the servers have time', async () => {
  await record();
  await pass(5000);
  host = await start(false);
  const ride = stop();
  host.ready();
  expect(await ride).toMatchObject({ rdy: true });
  told = [];
  await pass(MINUTE);
  expect(heard('urh')).toEqual([]);
  const sent = () => uploads.map(({ idx }) => idx);
  status = 429;
  await new Promise<void>((resolve) => host.rides.upgradeRide([{ idx: 502, appidx: -1 }], resolve));
  await vi.waitFor(() => expect(sent()).toEqual([502]));
  status = 200;
  await pass(MINUTE);
  await vi.waitFor(() => expect(sent()).toEqual([502, 502]));
});

it('keeps the number that the servers give a ride while it ends', async () => {
  await record();
  await pass(5000);
  const ended = stop();
  await new Promise<void>((resolve) => host.rides.upgradeRide([{ idx: 501, appidx: -1 }], resolve));
  await ended;
  expect(await stop({ rid: 501, typ: 0 })).toMatchObject({ idx: 501, rdy: true });
});

it('lists days with what they amount to, and without the rides that are deleted', async () => {
  const day = getSDTfromTS(Date.now() / 1000 - 86_400);
  const rides = [
    { idx: 31, dst: 1000, dur: 100, tag: 'Bus' },
    { idx: 32, dst: 500, dur: 50 },
  ];
  const fuel = { mlg: 40, frate: 100 };
  await new Promise<void>((done) =>
    host.rides.generateDailyRide(
      { vid: VID, typ: 1 },
      [],
      false,
      rides,
      day,
      fuel,
      '#123456',
      done,
    ),
  );
  const listed = async () =>
    (await host.notedDays.of(VID)).map(({ dst, dur, rideCount }) => [dst, dur, rideCount]);
  expect(await listed()).toEqual([[1500, 150, 2]]);
  const latest = new Promise((resolve) => host.rides.getSdtOfLatestRide(VID, resolve));
  expect(await latest).toBe(day);

  const { phoneData } = await import('../phoneData');
  phoneData.plug({ owner: () => ({ idx: 1, vehicles: [VID] }) });
  const remove = (...ids: number[]) =>
    new Promise((done) => host.rides.deleteRides({ rides: [{ rides: ids }], type: 0 }, done));
  await remove(31);
  expect(await listed()).toEqual([[500, 50, 1]]);
  await remove(32);
  expect(await listed()).toEqual([]);
});
