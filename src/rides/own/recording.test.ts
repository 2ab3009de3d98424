/*
 * Takes a ride by phone through its life, from start and end to upload and deletion, with the
 * native calls and the server requests mocked. Each test sets what the phone or the server
 * replies, runs the code, and then reads the rows, the requests and the calls to the phone. The
 * setup before each test makes a new emitter and new instances and lets the native mocks answer at
 * once. Replies queued with the Once variants are used up in order, so they must be queued before
 * the call that needs them.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { type AlertRecord, EE, provide } from '../../base/services';
import { getSDTfromTS } from '../../base/time/dates';
import { NativeBL, uploadRides as uploadTracks } from '../../host';
import { Fabric } from '../../log';
import { replayers } from '../../net';
import { OfflineData } from '../../net/dispatch';
import { Realm } from '../../store';
import { RIDE_STATE, RIDE_TYPE } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { noteDialogs } from '../../ui/dialogs/testing';
import { Common } from '../../users';
import { Rides } from '..';
import * as api from './api';
import { recordedRides } from './leaving';
import { startRecording, stopRecording } from './recording';
import { activeRide } from './rows';

// The requests are replaced while the rest of the module stays real, as STOP_PATH must remain the
// key under which the replay handler is found.
vi.mock('./api', async (real) => ({
  ...(await real<object>()),
  tellStop: vi.fn(),
  uploadRides: vi.fn(),
  deleteOnServer: vi.fn(),
  fetchRides: vi.fn(),
}));

// Not the uploadRides of ./api: this is the one that settle() calls last, after the rides
// themselves have been sent.
vi.mock('../../host/rideStore/upload', async (real) => ({
  ...(await real<object>()),
  uploadRides: vi.fn(),
}));

const VID = 7;
const { ONLINE, OFFLINE } = RIDE_TYPE;
const start = Math.floor(Date.now() / 1000);
/**
 * A status other than 200 is a refusal, yet its outcome is still 'answer'. By that stopRecording
 * tells a server that says no from one that was not reached.
 */
const answer = (status: number, data: unknown = '') =>
  ({ ok: status === 200, outcome: 'answer', status, data }) as never;
const notSent = { ok: false, outcome: 'not sent', status: 0, data: undefined } as const;

/** What the phone has recorded when it is told to stop; nothing when it knows no such ride. */
let recorded: object | undefined;
let dialogs: AlertRecord[];

beforeEach(() => {
  startWithVehicle({ prod: 2, did: null });
  recorded = { sdt: start, edt: start + 60, dst: 500, dur: 60, ec: 40, rdy: true };
  dialogs = noteDialogs();
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
    WS_ONLINE: false,
  });
  vi.spyOn(NativeBL, 'startRide').mockImplementation((_ride, started) => started());
  // With null, askStart leaves sdt as it is, so a ride that has no start yet stays out of the
  // upload.
  vi.spyOn(NativeBL, 'getSDT').mockImplementation((_ride, tell) => tell(null));
  vi.spyOn(NativeBL, 'upgradeRide').mockImplementation((_rides, done) => done());
  vi.spyOn(NativeBL, 'deleteRides').mockImplementation((_rides, done) => done(true));
  // Reads `recorded` at the time of the call, so a test can change it midway. The empty text makes
  // the recording code fall back on the row it has kept.
  vi.spyOn(NativeBL, 'stopRide').mockImplementation(({ rid: idx, typ }, tell) =>
    tell(recorded ? JSON.stringify({ idx, vid: VID, typ, ...recorded }) : ''),
  );
  // Drops the calls counted so far but keeps the implementations set above.
  vi.clearAllMocks();
  Common.startInstance();
  OfflineData.startInstance();
  Rides.startInstance();
});

it('gives each ride a number of its own once the phone records, and none when it refuses', async () => {
  // The event comes in place of the callback, so no row is written and the counter does not move:
  // the first ride that does start still gets -1.
  const refuse = () => EE.emitEvent(EVENT_TYPES.INVALID_NR_OP, {});
  vi.mocked(NativeBL.startRide).mockImplementationOnce(refuse);
  expect(await startRecording({ vid: VID, type: ONLINE })).toBeUndefined();
  expect(activeRide()).toBeUndefined();
  for (const idx of [-1, -2]) {
    const active = await startRecording({ vid: VID, type: ONLINE });
    expect(active?.ride).toMatchObject({ idx, did: -2, sdt: 0, state: RIDE_STATE.NEW });
    vi.mocked(api.tellStop).mockResolvedValueOnce(answer(200));
    expect(await stopRecording(VID, 'Bus')).toEqual({ isStopped: true });
  }
  // A ride of this type is numbered by the clock in seconds, not by the counter, and its end is
  // filed without asking the server.
  const offline = await startRecording({ vid: VID, type: OFFLINE });
  expect(offline?.ride.idx).toBeGreaterThanOrEqual(start);
  await stopRecording(VID, 'Walk');
  expect(Realm.objects('LocalRides').map(({ tag, dst }) => [tag, dst])).toEqual([['Walk', 500]]);
});

it('keeps what the phone tells of a ride as soon as it records', async () => {
  // Both events come before startRecording can go on after its await. The row must therefore be
  // written inside the callback, since a start time for an unknown row is dropped.
  vi.mocked(NativeBL.startRide).mockImplementationOnce(({ rid: idx, typ, vid }, started) => {
    started();
    EE.emitEvent(EVENT_TYPES.START_DONE, { idx, vid, typ });
    EE.emitEvent(EVENT_TYPES.RIDE_SDT, { idx, typ, sdt: start });
  });
  const active = await startRecording({ vid: VID, type: OFFLINE });
  expect(active?.ride).toMatchObject({ sdt: start, state: RIDE_STATE.STARTED });
});

it('keeps the ride when the server refuses its end, and then asks only the server', async () => {
  await startRecording({ vid: VID, type: ONLINE });
  vi.mocked(api.tellStop).mockResolvedValueOnce(answer(409, 'Please wait.'));
  expect(await stopRecording(VID, 'Bus')).toEqual({ isStopped: false, text: 'Please wait.' });
  expect(activeRide(VID)?.ride).toMatchObject({ state: RIDE_STATE.STOPPING, dst: 500, ec: 40 });

  // The row is in STOPPING now, so the second try skips the phone. The 500 and 40 below can come
  // only from what the first try has kept.
  recorded = undefined;
  vi.mocked(api.tellStop).mockResolvedValueOnce(answer(200));
  expect(await stopRecording(VID, 'Train')).toEqual({ isStopped: true });
  expect(NativeBL.stopRide).toHaveBeenCalledTimes(1);
  const [ride] = Realm.objects('Rides').toJSON();
  expect(ride).toMatchObject({ idx: -1, state: 0, tag: 'Train', dst: 500, ec: 40 });
});

it('ends a ride without a connection, and tells the server later if that knows of it', async () => {
  vi.mocked(api.tellStop).mockResolvedValue(notSent);
  await startRecording({ vid: VID, type: ONLINE });
  await stopRecording(VID, 'Bus');
  // The ride still had the number -1. The server learns of such a ride by the upload, so no word
  // of its end is saved for later.
  expect(OfflineData.instance && Realm.objects('OfflineData')).toHaveLength(0);

  await startRecording({ vid: VID, type: ONLINE });
  // Gives the ride a server number while it is being recorded, as an upload would. The copy is
  // made first, because the old row cannot be read once it is deleted.
  Realm.write(() => {
    const { ride } = activeRide(VID)!;
    Realm.create('Rides', { ...ride.toJSON(), idx: 500 } as never, true);
    Realm.delete(ride);
  });
  await stopRecording(VID, 'Bus');
  const [later] = Realm.objects('OfflineData').toJSON();
  expect(later).toMatchObject({ handler: api.STOP_PATH });
  vi.mocked(api.tellStop).mockResolvedValue(answer(200));
  const data = JSON.parse(later!.data!);
  // The handler is not awaited here, so the next line waits until the saved entry is gone.
  replayers.get(api.STOP_PATH)?.({ handler: api.STOP_PATH, offlineId: later!.id, data });
  await vi.waitFor(() => expect(Realm.objects('OfflineData')).toHaveLength(0));
  expect(api.tellStop).toHaveBeenLastCalledWith(VID, 'Bus');
});

it('does not end a ride by the late word of an earlier one', async () => {
  vi.mocked(api.tellStop).mockResolvedValue(notSent);
  const { offlineData } = Common.instance;
  offlineData.saveOfflineData(api.STOP_PATH, { vid: VID, tag: 'Bus' });
  const offlineId = Realm.objects('OfflineData').at(0)!.id;
  const data = { vid: VID, tag: 'Bus' };
  // The saved word names just the vehicle and the tag, so it would fit this new ride as well. The
  // replay has to drop it without asking the server.
  await startRecording({ vid: VID, type: ONLINE });
  await replayers.get(api.STOP_PATH)?.({ handler: api.STOP_PATH, offlineId, data });
  expect(api.tellStop).not.toHaveBeenCalled();
  expect(Realm.objects('OfflineData')).toHaveLength(0);
});

it('has the tracks sent at a log-out also when the connection is down', async () => {
  vi.mocked(api.tellStop).mockResolvedValue(notSent);
  // The upload reads `ok` from this reply; with none at all, settle() would fail before it gets to
  // the tracks.
  vi.mocked(api.uploadRides).mockResolvedValue(notSent);
  await startRecording({ vid: VID, type: ONLINE });
  expect(recordedRides.warning()).toMatchObject({ count: 1 });
  await recordedRides.settle();
  expect(uploadTracks).toHaveBeenCalledOnce();
  expect(recordedRides.warning()).toBeUndefined();
});

it('sends each recorded ride once, however often that is asked for', async () => {
  const ride = { vid: VID, did: -2, sdt: start, visible: true, rdy: true };
  Realm.write(() => {
    for (const idx of [-1, -2, -3]) Realm.create('Rides', { ...ride, idx });
    // The user has given this one up.
    Realm.create('Rides', { ...ride, idx: -4, isa: false });
  });
  // Requests made meanwhile may cause one more round, but that finds nothing to send: -1 has a new
  // number, -2 is marked as refused, -3 is gone and -4 has isa false.
  vi.mocked(api.uploadRides).mockImplementation(async (rides) => {
    const ids = (rides as { idx: number }[]).map(({ idx }) => idx);
    // The server does not want the second one, and the third is gone before it answers.
    Realm.write(() => {
      const gone = Realm.objectForPrimaryKey('Rides', -3);
      if (gone) Realm.delete(gone);
    });
    // Ride -1 becomes 100 - (-1) = 101. Ride -2 comes back without an appidx and counts as
    // refused. Ride -3 would be 103, but its row is gone, so the server is told to delete 103.
    return answer(
      200,
      ids.map((appidx) => (appidx === -2 ? { idx: -2 } : { idx: 100 - appidx, appidx })),
    );
  });
  await Promise.all([1, 2, 3].map(() => Rides.instance.upgradeRide()));
  expect(api.uploadRides).toHaveBeenCalledTimes(1);
  expect(api.deleteOnServer).toHaveBeenCalledWith([103]);
  expect(Realm.objects('Rides').map(({ idx, upgerr }) => [idx, upgerr])).toEqual([
    [-2, true],
    [-4, false],
    [101, false],
  ]);
});

it('deletes rides on the server first, and has their day put together anew', async () => {
  const day = getSDTfromTS(start) - 86_400;
  const ride = { vid: VID, visible: true, rdy: true, thumb: true, share: true };
  Realm.write(() => {
    // Both rides begin within seconds of each other, so deleting 31 changes a day that 32 still
    // belongs to.
    for (const idx of [31, 32]) Realm.create('Rides', { ...ride, idx, sdt: day + idx });
    for (const [tkn, rid] of [
      ['one', [31]],
      ['both', [31, 32]],
    ] as const)
      Realm.create('RideShare', { tkn, vid: VID, uid: 1, live: false, ts: 1, rid: [...rid] });
  });
  // With the rebuilding replaced, the cleared thumb of ride 32 stays visible to the check below.
  const rebuild = vi.spyOn(Rides.instance, 'genThumbForNativeRide').mockImplementation(() => {});
  const done = vi.fn();
  const remove = async (status: number) => {
    vi.mocked(api.deleteOnServer).mockResolvedValueOnce(answer(status, 'No.'));
    Rides.instance.alertDeleteRides({ rides: [31] }, ONLINE, done);
    dialogs.at(-1)?.butConfig?.buttons?.[1]?.onPress?.();
    // Lets the promises started by the button finish before the checks.
    await new Promise((resolve) => setTimeout(resolve, 0));
  };
  // The list still has ride 31, so the refusal stands and the phone must keep the ride.
  vi.mocked(api.fetchRides).mockResolvedValueOnce(answer(200, { rides: [{ idx: 31 }] }));
  await remove(500);
  expect([done.mock.calls, NativeBL.deleteRides]).toEqual([[], expect.anything()]);
  expect(NativeBL.deleteRides).not.toHaveBeenCalled();
  await remove(200);
  expect(done).toHaveBeenCalledWith(true);
  expect(rebuild).toHaveBeenCalledTimes(1);
  // Ride 31 stays as a row with isa false, while ride 32 loses its thumb.
  expect(Realm.objects('Rides').map(({ isa, thumb }) => [isa, thumb])).toEqual([
    [false, true],
    [true, false],
  ]);
  // The share 'one' held nothing but ride 31 and goes with it; 'both' still has ride 32.
  expect(Realm.objects('RideShare').map(({ tkn }) => tkn)).toEqual(['both']);
});

it('deletes what is left when the servers no longer know some of the rides', async () => {
  Realm.write(() => {
    for (const idx of [31, 32]) Realm.create('Rides', { idx, vid: VID, sdt: start });
  });
  vi.spyOn(Rides.instance, 'genThumbForNativeRide').mockImplementation(() => {});
  /** What the servers are told to delete, and whether the phone has deleted, too. */
  const remove = async (list: object) => {
    vi.clearAllMocks();
    vi.mocked(api.deleteOnServer).mockResolvedValueOnce(answer(404, 'Not yours.'));
    // Meant for a second request, which is made only when the list shows that some of the rides
    // are left.
    vi.mocked(api.deleteOnServer).mockResolvedValueOnce(answer(200));
    vi.mocked(api.fetchRides).mockResolvedValueOnce(list as never);
    Rides.instance.alertDeleteRides({ rides: [31, 32] }, ONLINE);
    dialogs.at(-1)?.butConfig?.buttons?.[1]?.onPress?.();
    await new Promise((resolve) => setTimeout(resolve, 0));
    // Must be read before the reset, which also clears the calls.
    const told = vi.mocked(api.deleteOnServer).mock.calls.map(([ids]) => ids);
    // A reply that was queued but not used would otherwise answer the first request of the next
    // round.
    vi.mocked(api.deleteOnServer).mockReset();
    return [told, vi.mocked(NativeBL.deleteRides).mock.calls.length];
  };
  const all = [31, 32];
  const listed = (...ids: number[]) => answer(200, { rides: ids.map((idx) => ({ idx })) });
  // Without a list nothing is known about the rides, so the phone deletes nothing.
  expect(await remove(notSent)).toEqual([[all], 0]);
  expect(await remove(listed(31, 32, 33))).toEqual([[all], 0]);
  // Ride 31 is no longer listed, so the second request names 32 alone, and the phone deletes once
  // that succeeds.
  expect(await remove(listed(32, 33))).toEqual([[all, [32]], 1]);
  // The list is asked for from one below the lowest ride to delete: 31 - 1 = 30.
  expect(api.fetchRides).toHaveBeenLastCalledWith({ vidMap: { [VID]: 30 } });
  // Neither ride is listed, so there is nothing left to ask of the servers and the phone deletes
  // right away.
  expect(await remove(listed(33))).toEqual([[all], 1]);
  // Of a vehicle with a tracker they list nothing.
  Realm.write(() => Realm.create('Bikes', { idx: VID, did: 70 }, true));
  // An empty list proves nothing for such a vehicle, so the refusal holds.
  expect(await remove(listed())).toEqual([[all], 0]);
});
