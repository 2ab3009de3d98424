import { isHeard, sendHostEvent } from '../events';
import { doubt } from '../history/fetchDays';
import { phoneData } from '../phoneData';
import { storage } from '../storage/storage';
import { forgetPast } from './days';
import { figuresOf, finalRide, untrackedRide } from './finalRide';
import { dayOfRides, notedDays } from './notedDays';
import { Recorder } from './Recorder';
import { type Recording, recordings } from './recordings';
import { forgetShared } from './sharedTracks';
import type { RideKey, RidesModule } from './types';
import { stopUpload, uploadRides } from './upload';

type RecordingModule = Pick<
  RidesModule,
  'startRide' | 'stopRide' | 'getSDT' | 'markSS' | 'upgradeRide' | 'deleteRides'
>;

const ONLINE = 0;
/** What the application takes a ride for that has begun, and for one that it wants to begin. */
const STARTED = 2;
const NEW = 1;

/** Names the ride that goes on after a restart. */
const KEY = 'recordedRide';

let recorder: Recorder | undefined;
/** The one that is just writing down the end of its ride. */
let ending: Recorder | undefined;

const isSame = (ride: RideKey, { rid, typ }: RideKey) => ride.rid === rid && ride.typ === typ;

/** What the application shows while a ride is recorded; nobody hears it while the application is away. */
function tellFigures(vid: number, track: Recorder['track']): void {
  if (!isHeard()) return;
  const { dur, dst, ec, tps } = figuresOf(track);
  sendHostEvent('urh', { vid, dur, dst, ec, tps });
}

const recorderFor = (ride: Recording, recorded: Recorder['track'] = []) =>
  new Recorder(ride, recorded, ({ ride: { rid: idx, typ, sdt, vid }, track }, added) => {
    if (track.length === added) sendHostEvent('rsdt', { idx, typ, sdt });
    tellFigures(vid, track);
  });

async function end(running: Recorder, tag?: string): Promise<Recording> {
  recorder = undefined;
  ending = running;
  await running.stop();
  const ended = await close(running.ride, tag);
  if (ending === running) ending = undefined;
  return ended;
}

/** Notes that a ride is over; until then it goes on after a restart. */
async function close(ride: Recording, tag = ride.tag): Promise<Recording> {
  const closed = { ...ride, hasEnded: true, tag };
  if (!ride.hasEnded || tag !== ride.tag) await recordings.keep(closed);
  if (storage.get(KEY) === String(ride.no)) storage.remove(KEY);
  return closed;
}

/** Goes on with the ride that was being recorded when the application ended. */
export async function resumeRide(): Promise<void> {
  const no = Number(storage.get(KEY));
  if (!no || recorder || ending) return;
  const running = async () =>
    (await recordings.all()).find((one) => one.no === no && !one.hasEnded);
  const ride = await running();
  if (!ride) return storage.remove(KEY);
  const track = await recordings.track(ride);
  // It may have been ended meanwhile, or its user has left.
  if (!(await running()) || !storage.get(KEY) || recorder || ending) return;
  recorder = recorderFor(ride, track);
  recorder.start();
}

/** After a logout nothing is recorded any more, nor known. */
export async function forgetRides(): Promise<void> {
  stopUpload();
  forgetPast();
  forgetShared();
  storage.remove(KEY);
  if (recorder) await end(recorder);
  await Promise.all([recordings.forget(), notedDays.forget()]);
}

export async function tellHistory({ rid, typ, vid }: RideKey & { vid: number }): Promise<void> {
  if (recorder && isSame(recorder.ride, { rid, typ })) return tellFigures(vid, recorder.track);
  const ride = await recordings.find({ rid, typ });
  if (ride) tellFigures(vid, await recordings.track(ride));
}

/** The numbers of the rides that are meant, whether they come by day or alone. */
const idsOf = (rides: Parameters<RidesModule['deleteRides']>[0]['rides']) =>
  new Set(rides.flatMap((one) => (typeof one === 'number' ? one : one.rides)));

/** The days of a vehicle without some of its rides. */
async function dropFromDays(vid: number, gone: ReadonlySet<number>): Promise<void> {
  for (const day of await notedDays.of(vid)) {
    const left = day.rides?.filter(({ idx }) => !gone.has(idx));
    if (!left || left.length === day.rides?.length) continue;
    if (left.length) await notedDays.keep(vid, { ...day, ...dayOfRides(left) });
    else await notedDays.remove(vid, day.start);
    await doubt(vid, day.start, day.start + 1);
  }
}

export const recording: RecordingModule = {
  async startRide({ rid, vid, typ }, callback) {
    if (recorder && !isSame(recorder.ride, { rid, typ })) {
      // With another vehicle it has to be ended there; otherwise the user may end it here.
      const isElsewhere = recorder.ride.vid !== vid;
      return sendHostEvent('inrop', { cstate: STARTED, ...(isElsewhere && { rstate: NEW }) });
    }
    if (recorder) return callback();
    const ride = { no: Date.now(), rid, vid, typ };
    const started = recorderFor(ride);
    recorder = started;
    try {
      storage.set(KEY, String(ride.no));
      await recordings.keep(ride);
    } catch (error) {
      console.warn('A ride can’t be recorded', error);
      if (recorder === started) recorder = undefined;
      return sendHostEvent('inrop', { isFull: true });
    }
    callback();
    sendHostEvent('startd', { idx: rid, vid, typ });
    if (recorder === started) started.start();
  },

  async stopRide({ typ, rid, tag }, callback) {
    const running = recorder && isSame(recorder.ride, { rid, typ }) ? recorder : undefined;
    const known = running?.ride ?? (await recordings.find({ rid, typ }));
    if (!known) return callback('');
    // Asked once more it may get another label; after a restart it may not have gone on yet.
    const ride = running ? await end(running, tag) : await close(known, tag);
    const track = running?.track ?? (await recordings.track(ride).catch(() => undefined));
    if (!track) return callback(JSON.stringify(untrackedRide(ride)));
    const final = finalRide(ride, track);
    if (!final.rdy) await recordings.remove([ride]);
    callback(JSON.stringify(final));
    if (final.rdy && typ === ONLINE) uploadRides();
  },

  async getSDT(key, callback) {
    const isRunning = recorder && isSame(recorder.ride, key);
    const ride = isRunning ? recorder?.ride : await recordings.find(key);
    callback(ride?.sdt ?? null);
  },

  /** The application itself keeps what the servers say of a ride. */
  markSS() {},

  async upgradeRide(accepted, callback) {
    for (const { idx, appidx } of accepted) {
      const key = { rid: appidx, typ: ONLINE };
      const one = [recorder, ending].find((busy) => busy && isSame(busy.ride, key));
      if (one) one.ride = { ...one.ride, rid: idx };
      const ride = await recordings.find(key);
      if (ride) await recordings.keep({ ...ride, rid: idx });
    }
    callback();
    uploadRides();
  },

  async deleteRides({ rides, type }, callback) {
    const gone = idsOf(rides);
    const own = (await recordings.all()).filter(({ rid, typ }) => typ === type && gone.has(rid));
    await recordings.remove(own);
    if (type === ONLINE) {
      const vehicles = [
        ...own.map(({ vid }) => vid),
        ...(phoneData.get('owner')?.()?.vehicles ?? []),
      ];
      for (const vid of new Set(vehicles)) await dropFromDays(vid, gone);
    }
    callback(true);
  },
};
