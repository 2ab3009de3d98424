import type { IconMap } from '../../../realtime';
import { getLabel, type Values } from '../../../store';
import {
  DRIVING_TYPE_MARKERS,
  DRIVING_TYPE_NAMES,
  getMarkerConfig,
  isTwoWheeler,
} from '../../../store/constants';
import { getHourMin } from '../../../texts/dateTime';

type DrivingEvent = Pick<Values<'DrivingEvents'>, 'type' | 'ts' | 'lat' | 'lng'>;

const keyOf = ({ ts }: DrivingEvent) => String(ts);

/** Marks on the map where something has happened on the road. */
export function markEvents(
  map: IconMap,
  events: readonly DrivingEvent[],
  typ: number | null | undefined,
): void {
  const pictures: Readonly<Record<string, object>> = getMarkerConfig();
  const kind = isTwoWheeler(typ) ? 'bike' : 'car';
  for (const event of events) {
    const picture = pictures[kind + DRIVING_TYPE_MARKERS[event.type]];
    const name = DRIVING_TYPE_NAMES[event.type];
    if (!picture || !name) continue;
    const marker = { ...picture, title: getLabel(name), createCircle: false };
    map.setMWC(keyOf(event), marker, undefined, { latitude: event.lat, longitude: event.lng });
  }
}

/** What is said over a marked event, and the name under which a look at it is counted. */
export function popupOf(key: string, events: readonly DrivingEvent[] = []) {
  const event = events.find((one) => keyOf(one) === key);
  const kind = event && DRIVING_TYPE_NAMES[event.type];
  if (!kind) return undefined;
  return {
    name: `ride_marker_${kind}`,
    popup: { title: getLabel(kind), snippet: getHourMin(new Date(event.ts)) },
  };
}
