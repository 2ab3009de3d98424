import { platform } from '../../host';
import type { MapOperations, Position } from '../../host/map';

const FILL = '#3300a8e2';
const STROKE = '#00a8e2';
const ABOVE_ALL = 999;

/** Draws the area of a geofence, whose radius is in metres. */
export const drawFence = (
  map: MapOperations,
  key: string,
  centre: Position,
  radius: number,
): void =>
  map.createFence(key, centre, radius, FILL, STROKE, platform.isAndroid ? 7 : 3, ABOVE_ALL);
