/*
 * Puts a marker on the map for each driving event that has a picture.
 */
import type { IconMap } from '../../realtime';
import type { Values } from '../../store';
import { DRIVING_TYPE_MARKERS, getMarkerConfig, vehConventions } from '../../store/constants';

type DrivingEvent = Pick<Values<'DrivingEvents'>, 'type' | 'ts' | 'lat' | 'lng'>;

/** Marks on the map where something has happened on the road. */
export function markEvents(
  map: IconMap,
  events: readonly DrivingEvent[],
  typ: number | null | undefined,
): void {
  const pictures: Readonly<Record<string, object>> = getMarkerConfig();
  // Anything but a bike, a missing type included, gets the pictures of a car.
  const kind = typ === vehConventions.bike ? 'bike' : 'car';
  for (const { type, ts, lat, lng } of events) {
    // The key is the kind followed by the event's suffix; events without a picture are passed
    // over.
    const picture = pictures[kind + DRIVING_TYPE_MARKERS[type]];
    if (!picture) continue;
    const marker = { ...picture, createCircle: false } as Parameters<IconMap['setMWC']>[1];
    map.setMWC(String(ts), marker, undefined, { latitude: lat, longitude: lng });
  }
}
