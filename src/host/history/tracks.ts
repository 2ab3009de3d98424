import { getDayStartTS } from '../../base/time/boundaries';
import { signedIn, timelineServer } from '../notifications/notifications';
import { forgetKept, keep, kept } from './kept';
import type { TrackPoint } from './timeline';

/** All points of a vehicle between two times in epoch seconds. */
export interface Past {
  from: number;
  to: number;
  points: readonly TrackPoint[];
}

/** What is known of a vehicle between two times. */
export interface Known {
  points: TrackPoint[];
  /** Up to when nothing is missing; absent when nobody can say whether the vehicle has moved. */
  until?: number;
}

interface Track {
  past: Past;
  /** Ends when nobody asks the server for more of it. */
  isSettled: Promise<void>;
}

/** How long the server may take for a track, in ms. */
const PATIENCE = 30_000;

const tracks = new Map<number, Promise<Track>>();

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
  let latest = from - 1;
  return data.flatMap(([ts, lat, lng, spd, ang, ignition]) => {
    // A point that comes twice, or from nowhere, would add to the way.
    if (!(ts > latest && ts < to) || !Number.isFinite(lat) || !Number.isFinite(lng)) return [];
    latest = ts;
    return { ts, lat, lng, spd, ang, ignition };
  });
}

/** What an earlier run of the application has kept, or the beginning of something new. */
async function open(vid: number, from: number): Promise<Track> {
  const past = await kept(vid).catch((error) => {
    console.warn('The kept history can’t be read', error);
    return undefined;
  });
  return { past: past ?? { from, to: from, points: [] }, isSettled: Promise.resolve() };
}

function trackFrom(vid: number, from: number): Promise<Track> {
  const track = tracks.get(vid) ?? open(vid, from);
  tracks.set(vid, track);
  return track;
}

async function extend(vid: number, track: Track, from: number, to: number): Promise<void> {
  const { past } = track;
  if (from < past.from) {
    const earlier = await ask(vid, from, past.from);
    track.past = { ...past, from, points: [...earlier, ...past.points] };
  }
  if (to > past.to) {
    const later = await ask(vid, past.to, to);
    track.past = { ...track.past, to, points: [...track.past.points, ...later] };
  }
}

/** Asks anew for the last day that is known. */
async function renew(vid: number, track: Track): Promise<void> {
  const { past } = track;
  const from = Math.max(past.from, getDayStartTS(past.to * 1000) / 1000);
  if (past.to <= from) return;
  const points = await ask(vid, from, past.to);
  track.past = { ...past, points: [...past.points.filter(({ ts }) => ts < from), ...points] };
}

/** After a logout nobody may hear of the track any more, nor may it be kept. */
const isForgotten = async (vid: number, track: Track) => (await tracks.get(vid)) !== track;

/** A track is changed by one after another; what the server does not tell stays as it was. */
function change(vid: number, track: Track, work: () => Promise<void>): Promise<void> {
  track.isSettled = track.isSettled.then(async () => {
    const before = track.past;
    await work().catch((error) => console.warn('A part of the history is missing', error));
    if (track.past === before || (await isForgotten(vid, track))) return;
    keep(vid, track.past).catch((error) => console.warn('The history can’t be kept', error));
  });
  return track.isSettled;
}

/** A vehicle between two times, as far as the server can be reached for what is not known yet. */
export async function trackOf(vid: number, from: number, to: number): Promise<Known> {
  const end = Math.min(to, Math.floor(Date.now() / 1000));
  if (end <= from) return { points: [], until: end };
  const track = await trackFrom(vid, from);
  await change(vid, track, () => extend(vid, track, from, end));
  if (await isForgotten(vid, track)) return { points: [] };
  const { past } = track;
  const points = past.points.filter(({ ts }) => ts >= from && ts < to);
  const isKnown = past.from <= from && (points.length > 0 || past.to >= end);
  return { points, until: isKnown ? past.to : undefined };
}

/** Trackers report late what they saw without a network. */
export async function catchUp(vid: number): Promise<void> {
  const track = await trackFrom(vid, Math.floor(Date.now() / 1000));
  await change(vid, track, () => renew(vid, track));
}

export async function forgetAll(): Promise<void> {
  tracks.clear();
  await forgetKept();
}
