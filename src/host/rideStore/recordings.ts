import type { TrackPoint } from '../history/timeline';
import { openShelf } from '../storage/shelf';
import type { RideKey } from './types';

/** A ride that this phone has recorded. */
export interface Recording extends RideKey {
  /** Names it on the phone, whatever id the application gives it. */
  no: number;
  vid: number;
  tag?: string;
  /** Epoch seconds of its first and last point; there are none in the beginning. */
  sdt?: number;
  edt?: number;
  hasEnded?: boolean;
  /** There is another copy of all of it: the servers have one, or a backup if it stays on the phone. */
  isSent?: boolean;
  /** The servers do not want it; it is not offered again. */
  isRefused?: boolean;
}

const notes = openShelf('recordings');
const tracks = openShelf('recordedTracks');
const ALL = 'all';

let opening: Promise<Map<number, Recording>> | undefined;
/** What `opening` gives, once it has. */
let opened: ReadonlyMap<number, Recording> = new Map();

async function open(): Promise<Map<number, Recording>> {
  const texts = await notes.read(ALL, 0, Number.MAX_SAFE_INTEGER);
  const known = new Map(
    texts.map((text) => JSON.parse(text)).map((one: Recording) => [one.no, one]),
  );
  opened = known;
  return known;
}

/** The rides that this phone has recorded, with their tracks. */
export const recordings = {
  async all(): Promise<Recording[]> {
    opening ??= open().catch((error) => {
      opening = undefined;
      throw error;
    });
    return [...(await opening).values()];
  },

  /** The same without waiting: none while the phone has only just started. */
  known: (): Recording[] => [...opened.values()],

  async find({ rid, typ }: RideKey): Promise<Recording | undefined> {
    return (await recordings.all()).findLast((one) => one.rid === rid && one.typ === typ);
  },

  async keep(...changed: readonly Recording[]): Promise<void> {
    await recordings.all();
    const known = await opening!;
    for (const one of changed) known.set(one.no, one);
    await notes.write(changed.map((one) => [ALL, one.no, JSON.stringify(one)]));
  },

  /** Adds to a track what has come since it was last kept. */
  async add(no: number, points: readonly TrackPoint[]): Promise<void> {
    if (points[0]) await tracks.write([[String(no), points[0].ts, JSON.stringify(points)]]);
  },

  /** Puts a track in place of what was kept of it. */
  async renew(no: number, points: readonly TrackPoint[]): Promise<void> {
    // What begins it is written over: a track is never gone.
    if (points[0]) await tracks.remove(String(no), points[0].ts + 1);
    await recordings.add(no, points);
  },

  async track({ no }: Recording): Promise<TrackPoint[]> {
    const parts = await tracks.read(String(no), 0, Number.MAX_SAFE_INTEGER);
    const points = parts.flatMap((part): TrackPoint[] => JSON.parse(part));
    // The last point is written once more when the ride ends.
    return points.filter(({ ts }, i) => ts !== points[i + 1]?.ts);
  },

  async remove(gone: readonly Recording[]): Promise<void> {
    await recordings.all();
    const known = await opening!;
    for (const { no } of gone) {
      known.delete(no);
      await Promise.all([notes.remove(ALL, no, no + 1), tracks.remove(String(no))]);
    }
  },

  async forget(): Promise<void> {
    opening = undefined;
    opened = new Map();
    await Promise.all([notes.clear(), tracks.clear()]);
  },
};

/** The track of the ride that lasted from one second to another, if this phone has recorded it. */
export async function recordedRide(vid: number, start: number, end: number) {
  const all = await recordings.all();
  const ride = all.find((one) => one.vid === vid && one.sdt === start && one.edt === end);
  return ride && recordings.track(ride);
}

/**
 * Adds to what the servers have told of some time the rides that they do not have yet. What stays on the
 * phone is no part of a vehicle's days.
 */
export async function withRecorded(
  vid: number,
  from: number,
  to: number,
  told: readonly TrackPoint[],
): Promise<TrackPoint[]> {
  const missing = (await recordings.all()).filter(
    ({ typ, vid: by, sdt = 0, edt = 0, hasEnded }) =>
      hasEnded &&
      typ === 0 &&
      by === vid &&
      edt >= from &&
      sdt < to &&
      !told.some(({ ts }) => ts >= sdt && ts <= edt),
  );
  if (!missing.length) return [...told];
  const recorded = (await Promise.all(missing.map(recordings.track))).flat();
  const added = recorded.filter(({ ts }) => ts >= from && ts < to);
  return [...told, ...added].sort((a, b) => a.ts - b.ts);
}
