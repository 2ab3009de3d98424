import { manipulateDate } from '../../base/time/moveDate';
import { Realm, type Row, syncRows } from '../../store';
import {
  type DRIVING_EVENT_KEYS,
  DRIVING_TYPE_NAMES,
  REALM_KEY_VALUE_KEYS,
} from '../../store/constants';
import { trackerOf } from '../../store/trackers';
import type { Span } from '../range/ranges';
import { askForEvents, type Tracked } from './api';

const { OLDEST_DRIVING_EVENT, NEWEST_DRIVING_EVENT } = REALM_KEY_VALUE_KEYS;

/** So many days are fetched at the first time, and so many ms may be missing at the end. */
const FIRST_DAYS = 30;
const FRESH = 60_000;

/** How often something has happened on the road, by its kind. */
export type EventCounts = Record<keyof typeof DRIVING_EVENT_KEYS, number>;
/** The same as the servers tell it: without what has not happened. */
export type Counts = Readonly<Record<string, unknown>> | null | undefined;

export const noEvents = (): EventCounts => ({
  HARSH_ACCELERATION: 0,
  SUDDEN_BRAKE: 0,
  SHARP_TURN: 0,
  OVERSPEED: 0,
});

/** Runs for every day of many years, so each kind is named instead of looked up. */
export function addCounts(total: EventCounts, more: Counts): void {
  if (!more) return;
  total.HARSH_ACCELERATION += Number(more.HARSH_ACCELERATION) || 0;
  total.SUDDEN_BRAKE += Number(more.SUDDEN_BRAKE) || 0;
  total.SHARP_TURN += Number(more.SHARP_TURN) || 0;
  total.OVERSPEED += Number(more.OVERSPEED) || 0;
}

export function countEvents(events: Iterable<Row<'DrivingEvents'>>): EventCounts {
  const total = noEvents();
  for (const { type } of events) {
    const kind = DRIVING_TYPE_NAMES[type];
    if (kind) total[kind]++;
  }
  return total;
}

const eventsOf = (vid: number) => Realm.objects('DrivingEvents').filtered('vid == $0', vid);

/** Since when and until when the events of a vehicle are here, in ms; nothing before the first fetch. */
function knownSpan(vid: number): Span | undefined {
  const frTs = Realm.getValueFromKeyValue(OLDEST_DRIVING_EVENT(vid));
  if (frTs === null) return undefined;
  // Files of older versions do not say until when they are complete.
  return { frTs, toTs: Realm.getValueFromKeyValue(NEWEST_DRIVING_EVENT(vid)) ?? frTs };
}

/** Something that has happened on the road, at a time in epoch seconds. */
interface Told {
  vid: number;
  ts: number;
  typ: number;
  lat?: number | null;
  lng?: number | null;
}

/** Keeps driving events, whoever has told of them. */
export const keepEvents = (events: readonly Told[]) =>
  syncRows('DrivingEvents', events, {
    context: 'driving events',
    map: ({ vid, ts, typ, lat, lng }) => ({
      vid_ts: `${vid}_${ts}`,
      vid,
      ts: ts * 1000,
      type: typ,
      lat,
      lng,
    }),
  });

/** Has the servers tell of a span that reaches to what is known, and keeps it. */
async function fetchEvents(vehicle: Tracked, { frTs, toTs }: Span, isWanted: () => boolean) {
  const vid = vehicle.idx;
  const answer = await askForEvents(vehicle, frTs, toTs);
  if (!answer.ok || !isWanted()) return;
  const placed = answer.data.filter(({ lat, lng }) => lat !== undefined && lng !== undefined);
  Realm.write(() => {
    keepEvents(placed.map((event) => ({ ...event, vid })));
    const known = knownSpan(vid);
    Realm.setKeyValue(OLDEST_DRIVING_EVENT(vid), Math.min(known?.frTs ?? frTs, frTs));
    Realm.setKeyValue(NEWEST_DRIVING_EVENT(vid), Math.max(known?.toTs ?? toTs, toTs));
  });
}

/** Fetches the events since a time once more, in ms: the servers have changed that day. */
export async function renewEvents(
  vehicle: Tracked,
  since: number,
  isWanted: () => boolean,
): Promise<void> {
  if (!trackerOf(vehicle).tellsEvents) return;
  const frTs = Math.min(since, knownSpan(vehicle.idx)?.toTs ?? since);
  await fetchEvents(vehicle, { frTs, toTs: Date.now() }, isWanted);
}

/** The driving events of a span in ms, once those that are missing have been fetched. */
export async function fetchDrivingEvents(
  vehicle: Tracked,
  { frTs, toTs }: Span,
  isWanted: () => boolean,
): Promise<Row<'DrivingEvents'>[]> {
  if (!trackerOf(vehicle).tellsEvents) return [];
  const now = Date.now();
  const known = knownSpan(vehicle.idx);
  if (!known) {
    const first = Math.min(frTs, manipulateDate({ days: -FIRST_DAYS }, now)!);
    await fetchEvents(vehicle, { frTs: first, toTs: now }, isWanted);
  } else {
    if (frTs < known.frTs) await fetchEvents(vehicle, { frTs, toTs: known.frTs }, isWanted);
    if (Math.min(toTs, now) > known.toTs + FRESH) {
      await fetchEvents(vehicle, { frTs: known.toTs, toTs: now }, isWanted);
    }
  }
  const events = eventsOf(vehicle.idx).filtered('ts >= $0 AND ts < $1', frTs, toTs).sorted('ts');
  return [...events];
}
