/*
 * Cuts each busy street into stretches and gives each a level of congestion drawn from a running
 * number, so the same features in the same order get the same traffic.
 */
import type { LineString } from 'geojson';
import type { TownFeature } from './feature';
import { chance } from './ground';

const BUSY = ['motorway', 'trunk', 'primary', 'secondary'];
/** Degrees of latitude or longitude over which the traffic stays the same: some 400 metres. */
const STRETCH = 0.004;

function congestion(seed: number): string {
  // The limits add up: 62 percent are low, 23 moderate, 11 heavy and 4 severe.
  const part = chance(seed, 77);
  if (part < 0.62) return 'low';
  if (part < 0.85) return 'moderate';
  return part < 0.96 ? 'heavy' : 'severe';
}

/** How full the large streets are. */
export function trafficOn(features: readonly TownFeature[]): TownFeature[] {
  let seed = 0;
  return features.flatMap(({ properties: { layer, class: kind }, geometry }) => {
    if (layer !== 'transportation' || !BUSY.includes(String(kind))) return [];
    const { coordinates } = geometry as LineString;
    const stretches: TownFeature[] = [];
    let from = 0;
    for (let to = 1; to < coordinates.length; to++) {
      const [[x1, y1], [x2, y2]] = [coordinates[from]!, coordinates[to]!] as [number[], number[]];
      const isLong = Math.hypot(x2! - x1!, y2! - y1!) > STRETCH;
      // The last position closes a stretch however short: eight positions in a straight row,
      // 0.0015 degrees apart, are cut at indexes 3, 6 and 7.
      if (!isLong && to < coordinates.length - 1) continue;
      stretches.push({
        type: 'Feature',
        properties: { layer: 'traffic', congestion: congestion(++seed) },
        geometry: { type: 'LineString', coordinates: coordinates.slice(from, to + 1) },
      });
      from = to;
    }
    return stretches;
  });
}
