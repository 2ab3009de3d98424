import { hasPosition } from '../../base/geo';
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

/** What the servers have recorded of a vehicle between two times in epoch seconds. */
export async function askTrack(vid: number, from: number, to: number): Promise<TrackPoint[]> {
  const answer = await askServers('track', { query: { vid, from, to } });
  if (!answer.ok) throw new Error(`The servers refuse the track of ${vid}: ${answer.status}`);
  const { data }: { data: SentPoint[] } = await answer.json();
  let latest = from - 1;
  return data.flatMap(([ts, lat, lng, spd, ang, ignition]) => {
    const point = { ts, lat, lng, spd, ang, ignition };
    // A point that comes twice, or from nowhere, would add to the way.
    if (!(ts > latest && ts < to) || !hasPosition(point)) return [];
    latest = ts;
    return point;
  });
}
