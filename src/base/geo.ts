const EARTH_RADIUS_M = 6_371_000;

const toRad = (degrees: number) => (degrees * Math.PI) / 180;
const toDeg = (radians: number) => (radians * 180) / Math.PI;

export interface Position {
  lat: number;
  lng: number;
}

/**
 * Whether a record says where something is. Trackers without a fix name the place 0, 0, which lies in
 * the ocean, and no map can show what lies beyond the poles.
 */
export function hasPosition<Located extends { lat?: number | null; lng?: number | null }>(
  record: Located | null | undefined,
): record is Located & Position {
  if (!record?.lat || !record.lng) return false;
  return Math.abs(record.lat) <= 90 && Math.abs(record.lng) <= 180;
}

/** The distance between two positions in metres. */
export function sphericalCosinus(lat1: number, lng1: number, lat2: number, lng2: number): number {
  if (lat1 === lat2 && lng1 === lng2) return 0;
  const [φ1, φ2, Δλ] = [toRad(lat1), toRad(lat2), toRad(lng2 - lng1)];
  const cosine = Math.sin(φ1) * Math.sin(φ2) + Math.cos(φ1) * Math.cos(φ2) * Math.cos(Δλ);
  // Of places side by side the cosine may come out a hair above 1.
  return EARTH_RADIUS_M * Math.acos(cosine) || 0;
}

/** The direction from one position to another, in degrees clockwise from north. */
function bearing(lat1: number, lng1: number, lat2: number, lng2: number): number {
  const [φ1, φ2, Δλ] = [toRad(lat1), toRad(lat2), toRad(lng2 - lng1)];
  const east = Math.sin(Δλ) * Math.cos(φ2);
  const north = Math.cos(φ1) * Math.sin(φ2) - Math.sin(φ1) * Math.cos(φ2) * Math.cos(Δλ);
  return (toDeg(Math.atan2(east, north)) + 360) % 360;
}

export const geo = { bearing, _toRad: toRad, _toDeg: toDeg };

export function getCoordinateBounds(positions: readonly Position[]) {
  const bounds = { minLat: 90, maxLat: -90, minLng: 180, maxLng: -180 };
  for (const { lat, lng } of positions) {
    bounds.minLat = Math.min(bounds.minLat, lat);
    bounds.maxLat = Math.max(bounds.maxLat, lat);
    bounds.minLng = Math.min(bounds.minLng, lng);
    bounds.maxLng = Math.max(bounds.maxLng, lng);
  }
  return bounds;
}

interface RidePoint extends Position {
  /** In km/h. */
  spd?: number | null;
  /** The lean angle in degrees. */
  ang?: number | null;
  /** In seconds. */
  ts: number;
}

/** A larger lean angle is a bad reading. */
const MAX_ANGLE = 45;

/** The figures of a ride's points, which stand in order of time and of which there is at least one. */
export function DistanceAndTime(points: readonly RidePoint[]) {
  const first = points[0]!;
  const last = points.at(-1)!;
  let [dst, tps, mang] = [0, 0, 0];
  let previous = first;
  for (const point of points.slice(1)) {
    dst += sphericalCosinus(previous.lat, previous.lng, point.lat, point.lng);
    tps = Math.max(tps, point.spd ?? 0);
    const angle = point.ang ?? 0;
    if (angle < MAX_ANGLE) mang = Math.max(mang, angle);
    previous = point;
  }
  return {
    tps,
    mang,
    dst,
    sdt: first.ts,
    edt: last.ts,
    flt: first.lat,
    tlt: last.lat,
    fln: first.lng,
    tln: last.lng,
  };
}
