import { timelineServer } from '../notifications';
import type { TrackPoint } from './timeline';

/** All points of a vehicle between two times in epoch seconds. */
interface Track {
  from: number;
  to: number;
  points: readonly TrackPoint[];
  /** Ends when nobody asks the server for more of it. */
  isSettled: Promise<void>;
}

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
  const server = timelineServer();
  if (!server) throw new Error('Nobody is signed in');
  const answer = await fetch(`${server}track?vid=${vid}&from=${from}&to=${to}`, {
    credentials: 'include',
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

/** The points between two times, as far as the server can be reached for those not known yet. */
export async function trackOf(vid: number, from: number, to: number): Promise<TrackPoint[]> {
  const track = tracks.get(vid) ?? { from, to: from, points: [], isSettled: Promise.resolve() };
  tracks.set(vid, track);
  track.isSettled = track.isSettled
    .then(() => extend(vid, track, from, to))
    .catch((error) => console.warn('A part of the history is missing', error));
  await track.isSettled;
  return track.points.filter(({ ts }) => ts >= from && ts < to);
}

/** Asks anew for everything since a time: trackers report late what they saw without a network. */
export function forgetSince(vid: number, time: number): void {
  const track = tracks.get(vid);
  if (!track || track.to <= time) return;
  track.points = track.points.filter(({ ts }) => ts < time);
  track.to = Math.max(time, track.from);
}

export const forgetTracks = (): void => tracks.clear();
