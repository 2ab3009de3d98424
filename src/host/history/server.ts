import { hasPosition } from '../../base/geo';
import { dataOf } from '../dataOf';
import { askServers } from '../servers';
import type { TrackPoint } from './timeline';

/** So many days are told at once, at most. */
export const MOST_DAYS = 30;

type SentPoint = [
  ts: number,
  lat: number,
  lng: number,
  spd: number,
  ang: number,
  ignition: boolean,
];

/** How points go to the servers. */
export const pointsForServer = (track: readonly TrackPoint[]): SentPoint[] =>
  track.map(({ ts, lat, lng, spd, ang, ignition }) => [ts, lat, lng, spd, ang, ignition]);

async function ask(query: Record<string, number | string>): Promise<SentPoint[]> {
  const answer = await askServers('track', { query });
  if (!answer.ok) throw new Error(`The servers refuse the track: ${answer.status}`);
  return dataOf(answer);
}

/** A point that comes twice, or from nowhere, would add to the way. */
function pointsFrom(data: readonly SentPoint[], from: number, to: number): TrackPoint[] {
  let latest = from - 1;
  return data.flatMap(([ts, lat, lng, spd, ang, ignition]) => {
    const point = { ts, lat, lng, spd, ang, ignition };
    if (!(ts > latest && ts < to) || !hasPosition(point)) return [];
    latest = ts;
    return point;
  });
}

/** What the servers have recorded of a vehicle between two times in epoch seconds. */
export const askTrack = async (vid: number, from: number, to: number): Promise<TrackPoint[]> =>
  pointsFrom(await ask({ vid, from, to }), from, to);

/** What somebody shares of a vehicle, which is all that the token opens. */
export const askSharedTrack = async (tkn: string): Promise<TrackPoint[]> =>
  pointsFrom(await ask({ tkn }), 0, Number.POSITIVE_INFINITY);
