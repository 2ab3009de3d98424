import { getDayStartTS } from '../../app/lib/dateTime/boundaries';
import { signedIn, timelineServer } from '../notifications';
import { forgetKept, keep, kept } from './kept';
import type { TrackPoint } from './timeline';

/** All points of a vehicle between two times in epoch seconds. */
export interface Past {
  from: number;
  to: number;
  points: readonly TrackPoint[];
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
  return data.map(([ts, lat, lng, spd, ang, ignition]) => ({ ts, lat, lng, spd, ang, ignition }));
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

/** A track is changed by one after another; what the server does not tell stays as it was. */
function change(vid: number, track: Track, work: () => Promise<void>): Promise<void> {
  track.isSettled = track.isSettled.then(async () => {
    const before = track.past;
    await work().catch((error) => console.warn('A part of the history is missing', error));
    // The user may have logged out in the meantime.
    if (track.past === before || (await tracks.get(vid)) !== track) return;
    keep(vid, track.past).catch((error) => console.warn('The history can’t be kept', error));
  });
  return track.isSettled;
}

/** The points between two times, as far as the server can be reached for those not known yet. */
export async function trackOf(vid: number, from: number, to: number): Promise<TrackPoint[]> {
  const track = await trackFrom(vid, from);
  const now = Math.floor(Date.now() / 1000);
  await change(vid, track, () => extend(vid, track, from, Math.min(to, now)));
  return track.past.points.filter(({ ts }) => ts >= from && ts < to);
}

/** Up to when everything since a time is known; nothing when not even its beginning is. */
export async function knownUntil(vid: number, from: number): Promise<number | undefined> {
  const past = (await tracks.get(vid))?.past;
  return past && past.from <= from && past.to > from ? past.to : undefined;
}

/** Trackers report late what they saw without a network. */
export async function catchUp(vid: number): Promise<void> {
  const track = await trackFrom(vid, Math.floor(Date.now() / 1000));
  await change(vid, track, () => renew(vid, track));
}

export async function forgetTracks(): Promise<void> {
  tracks.clear();
  await forgetKept();
}
