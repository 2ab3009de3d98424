import type { Database } from 'sql.js';
import { beforeEach, expect, it, vi } from 'vitest';
import { getSDTfromTS } from '../../base/time/dates';
import { onHostEvent } from '../events';
import { forgetTracks, keptHistory, restoreHistory } from '../history';
import { type Owner, phoneData } from '../phoneData';
import { type Recording as Ride, recordings } from '../rideStore/recordings';
import { soleRides } from '../rideStore/soleRides';
import { backup } from '.';
import { drive, driveFault } from './drive.web';

vi.mock('../../base/settings', async (original) => {
  const { settings } = await original<typeof import('../../base/settings')>();
  return { settings: { ...settings, buildKind: 'debug' } };
});
const files = vi.hoisted(() => new Map<string, Database>());
vi.mock('../storage/disk', () => vi.importActual('../storage/disk.ts'));
vi.mock('expo-sqlite', async () => (await import('../storage/testing')).sqliteInMemory(files));

const ACCOUNT = 'rides@mail.example';
const ride = { fromTs: 86_410, toTs: 86_500, dst: 900, dur: 90, tps: 40, avs: 36, mang: 0 };
const day = { start: getSDTfromTS(86_400), until: 172_800, toldAt: 900_000, rides: [ride] };
const point = { ts: 86_410, lat: 26.9, lng: 75.8, spd: 40, ang: 0, ignition: true };
const history = [{ day, track: [point] }];

/** Long enough for all that travels to the account and back, in ms. */
const JOURNEYS = 10_000;

let owner: Owner;
let told: [event: string, payload: unknown][];
phoneData.plug({ owner: () => owner });
beforeEach(() => {
  vi.useFakeTimers({ now: 1_000_000_000 });
  told = [];
  onHostEvent((event, ...payload) => told.push([event, payload[0]]));
});

/** Another user of the same phone, or the same one once more. */
async function logIn(user: Owner): Promise<string> {
  await forgetTracks();
  owner = user;
  const account = await new Promise<string>((resolve) => backup.getLastSignedInAccount(resolve));
  backup.loginAndAuthorise(ACCOUNT, () => {});
  return account;
}

/** The vehicles in a new backup; nothing when it has failed. */
async function backUp(): Promise<number[] | undefined> {
  told = [];
  backup.startBackup(owner.vehicles as number[]);
  await vi.advanceTimersByTimeAsync(JOURNEYS);
  const [, payload] = await vi.waitFor(() => {
    expect(told.at(-1)?.[0]).toBe('bu');
    return told.at(-1)!;
  });
  const [{ data }] = payload as [{ data: string }];
  return data ? JSON.parse(data).vehDtls.map(({ vid }: { vid: number }) => vid) : undefined;
}

async function restore(): Promise<'done' | 'failed'> {
  told = [];
  backup.startRestore();
  await vi.advanceTimersByTimeAsync(JOURNEYS);
  return vi.waitFor(() => {
    const last = told.findLast(([event]) => event === 'rbkpp')![1] as Record<string, unknown>;
    if (last.hasFailed) return 'failed';
    expect(last.percent).toBe(100);
    return 'done';
  });
}

it('keeps the past of the vehicles for each user, and brings back that of the own ones', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const aarav = { idx: 1, vehicles: [7, 8] };
  expect(await logIn(aarav)).toBe('');
  expect(await backUp()).toEqual([]);
  await restoreHistory({ vid: 7, days: history });
  expect(await backUp()).toEqual([7]);
  await restoreHistory({ vid: 8, days: history });
  driveFault.set('breaks off');
  expect(await backUp()).toBeUndefined();
  driveFault.set(undefined);

  expect(await logIn({ idx: 2, vehicles: [7] })).toBe('');
  expect(await restore()).toBe('failed');
  expect(told.at(-1)![1]).toMatchObject({ hasNone: true });
  expect(await backUp()).toEqual([]);

  // With nothing on the phone a new backup would only take the place of the good one.
  expect(await logIn(aarav)).toBe(ACCOUNT);
  expect(await backUp()).toEqual([]);
  expect(await restore()).toBe('done');
  expect([await keptHistory(7), await keptHistory(8)]).toEqual([history, []]);

  await logIn({ idx: 1, vehicles: [8] });
  expect(await restore()).toBe('done');
  expect(await keptHistory(7)).toEqual([]);
});

it('adds to the only copy of the rides that stay on the phone, without those that are deleted', async () => {
  const ride = (no: number) => {
    return { no, rid: 86_400 + no, typ: 1, vid: 9, sdt: 86_410, edt: 86_420, hasEnded: true };
  };
  const [first, gone, later] = [1, 2, 3].map(ride) as [Ride, Ride, Ride];
  const track = [point, { ...point, ts: 86_420, lat: 26.901, ignition: false }];
  const record = async (one: Ride) => {
    await recordings.add(one.no, track);
    await recordings.keep(one);
  };
  const noteRide = vi.fn();
  phoneData.plug({ noteRide, isDeletedRide: () => false });
  const user = { idx: 3, vehicles: [9] };
  await logIn(user);
  await record(first);
  await record(gone);
  expect(soleRides()).toEqual({ toSend: 0, toStay: 2 });
  expect(await backUp()).toEqual([9]);
  expect(soleRides()).toEqual({ toSend: 0, toStay: 0 });

  await recordings.forget();
  await logIn(user);
  await record(later);
  phoneData.plug({ isDeletedRide: (idx) => idx === gone.rid });
  expect(await backUp()).toEqual([9]);

  await recordings.forget();
  phoneData.plug({ isDeletedRide: () => false });
  expect(await restore()).toBe('done');
  expect(noteRide.mock.calls.map(([{ idx, ec }]) => [idx, ec])).toEqual([
    [first.rid, 2],
    [later.rid, 2],
  ]);
  expect((await recordings.all()).map(({ no }) => no)).toEqual([first.no, later.no]);
  expect(await recordings.track(first)).toEqual(track);
  expect(soleRides().toStay).toBe(0);
  expect(told).toContainEqual(['olrf', { vid: 9 }]);
});

it('counts a ride as kept only when another phone has not written over it', async () => {
  phoneData.plug({ noteRide: vi.fn(), isDeletedRide: () => false });
  const ride = (no: number) => {
    return { no, rid: 96_400 + no, typ: 1, vid: 9, sdt: 86_410, edt: 86_420, hasEnded: true };
  };
  await recordings.forget();
  await logIn({ idx: 4, vehicles: [9] });
  const own = ride(11) as Ride;
  await recordings.add(own.no, [point]);
  await recordings.keep(own);
  const others = JSON.stringify([
    { vid: 9, days: [], rides: [{ ride: ride(12), track: [point] }] },
  ]);
  const { write } = drive!;
  const overwrite = vi.spyOn(drive!, 'write').mockImplementation(async (account, idx) => {
    await write(account, idx, others, () => {});
  });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(await backUp()).toBeUndefined();
  expect(soleRides().toStay).toBe(1);

  overwrite.mockRestore();
  vi.spyOn(drive!, 'write').mockImplementationOnce(async (account, idx) => {
    await write(account, idx, others, () => {});
  });
  expect(await backUp()).toEqual([9]);
  expect(soleRides().toStay).toBe(0);
  await recordings.forget();
  expect(await restore()).toBe('done');
  expect((await recordings.all()).map(({ no }) => no).sort()).toEqual([11, 12]);
});
