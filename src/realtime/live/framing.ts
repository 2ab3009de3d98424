import { getCoordinateBounds, type Position } from '../../base/geo';
import type { Corners, MapConfiguration } from '../map';

const CLOSE = { latitudeDelta: 0.01, longitudeDelta: 0.01 };

interface Place extends Position {
  brg?: number | null;
}

const latLng = ({ lat, lng }: Position) => ({ latitude: lat, longitude: lng });

/** The corners of a box around places, with half its size and a margin in degrees on each side. */
export function boxAround(places: readonly Position[], margin: number): Corners {
  const { minLat, maxLat, minLng, maxLng } = getCoordinateBounds(places);
  const north = (maxLat - minLat) / 2 + margin;
  const east = (maxLng - minLng) / 2 + margin;
  return [
    { latitude: minLat - north, longitude: minLng - east },
    { latitude: maxLat + north, longitude: maxLng + east },
  ];
}

/** What the map shows first: one place from close by, or all of them; else it chooses itself. */
export function firstView(places: readonly Place[]): MapConfiguration {
  const [place, ...others] = places;
  if (!place) return {};
  if (!others.length) {
    return { region: { ...latLng(place), ...CLOSE }, bearing: place.brg ?? 0 };
  }
  return { bounds: boxAround(places, 0.05), padding: 150 };
}
