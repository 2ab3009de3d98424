import { signedIn, timelineServer } from '../notifications';
import type { TrackPoint } from './timeline';

/** All points of a vehicle between two times in epoch seconds. */
interface Track {
  from: number;
  to: number;
  points: readonly TrackPoint[];
  /** Ends when nobody asks the server for more of it. */
  isSettled: Promise<void>;
}

/** How long the server may take for a track, in ms. */
const PATIENCE = 30_000;

const tracks = new Map<number, Track>();

type SentPoint = [
  ts: number,
  lat: number,
  lng: number,
  spd: number,
  ang: number,
  ignition: boolean,
];

async function ask(vid: number, from: number, to: number): Promise<TrackPoint[]> {
  // After a restart the past is asked for before the session has been read.
  await signedIn;
  const answer = await fetch(`${timelineServer()}track?vid=${vid}&from=${from}&to=${to}`, {
    credentials: 'include',
    signal: AbortSignal.timeout(PATIENCE),
  });
  if (!answer.ok) throw new Error(`The server refuses the track of ${vid}: ${answer.status}`);
  const { data }: { data: SentPoint[] } = await answer.json();
  return data.map(([ts, lat, lng, spd, ang, ignition]) => ({ ts, lat, lng, spd, ang, ignition }));
}

async function extend(vid: number, track: Track, from: number, to: number): Promise<void> {
  if (from < track.from) {
    track.points = [...(await ask(vid, from, track.from)), ...track.points];
    track.from = from;
  }
  if (to > track.to) {
    track.points = [...track.points, ...(await ask(vid, track.to, to))];
    track.to = to;
  }
}

/** Asks anew for what is known since a time. */
async function renew(vid: number, track: Track, since: number): Promise<void> {
  if (track.to <= since) return;
  const from = Math.max(since, track.from);
  const points = await ask(vid, from, track.to);
  track.points = [...track.points.filter(({ ts }) => ts < from), ...points];
}

/** A track is changed by one after another; what the server does not tell stays as it was. */
function change(track: Track, work: () => Promise<void>): Promise<void> {
  track.isSettled = track.isSettled
    .then(work)
    .catch((error) => console.warn('A part of the history is missing', error));
  return track.isSettled;
}

/** The points between two times, as far as the server can be reached for those not known yet. */
export async function trackOf(vid: number, from: number, to: number): Promise<TrackPoint[]> {
  const track = tracks.get(vid) ?? { from, to: from, points: [], isSettled: Promise.resolve() };
  tracks.set(vid, track);
  const now = Math.floor(Date.now() / 1000);
  await change(track, () => extend(vid, track, from, Math.min(to, now)));
  return track.points.filter(({ ts }) => ts >= from && ts < to);
}

/** Trackers report late what they saw without a network. */
export async function catchUp(vid: number, since: number): Promise<void> {
  const track = tracks.get(vid);
  if (track) await change(track, () => renew(vid, track, since));
}

export const forgetTracks = (): void => tracks.clear();
