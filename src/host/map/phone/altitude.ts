import type { Camera } from 'react-native-maps';

/** The world is so many metres wide at the equator, and so many points at zoom 0. */
const [WORLD, POINTS] = [40_075_017, 256];
/** Half the angle in which Apple's camera sees the map from its upper to its lower edge. */
const HALF_ANGLE = Math.PI / 12;

/** The same view for Apple's camera: it knows no zoom, but how high it stands above the ground. */
export function seenFromAbove(
  { zoom, ...camera }: Partial<Camera>,
  heightOfMap: number,
): Partial<Camera> {
  if (zoom === undefined) return camera;
  const latitude = camera.center?.latitude ?? 0;
  const metresToPoint = (WORLD * Math.cos((latitude * Math.PI) / 180)) / (POINTS * 2 ** zoom);
  return { ...camera, altitude: (metresToPoint * heightOfMap) / 2 / Math.tan(HALF_ANGLE) };
}
