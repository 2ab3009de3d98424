import { max, sum } from '../src/base/lists';
import { getDayStartTS } from '../src/base/time/boundaries';
import { ridesOf } from '../src/host/history/timeline';
import { chance, DAYS_OF_PAST } from './data/outings';
import type { Fleet } from './fleet';

const HOUR = 3_600_000;

/** What can go wrong on the road: how often in ten rides, and what phones call it. */
const MISHAPS = [
  { typ: 1, name: 'HARSH_ACCELERATION', often: 0.8 },
  { typ: 2, name: 'SUDDEN_BRAKE', often: 1.5 },
  { typ: 3, name: 'SHARP_TURN', often: 0.7 },
  { typ: 4, name: 'OVERSPEED', often: 0.4 },
] as const;
/** It happens within so many seconds after a ride has begun. */
const EARLY = 900;
/** Phones keep one event a second, so each kind has seconds of its own. */
const APART = MISHAPS.length;

interface DrivingEvent {
  /** Epoch seconds. */
  ts: number;
  typ: number;
  lat: number;
  lng: number;
}

const countsOf = (events: readonly DrivingEvent[]): Record<string, number> =>
  Object.fromEntries(
    MISHAPS.map(({ typ, name }) => [name, events.filter((event) => event.typ === typ).length]),
  );

const nextDay = (start: number) => getDayStartTS(start + 36 * HOUR);

type Past = Map<string, ReturnType<Journal['read']>>;

/** Days that were over before any service of this process was started. */
const longAgo: Past = new Map();

/** What vehicles have done, day by day: cut from their tracks as phones cut them. */
export class Journal {
  /** Days that are over do not change any more. */
  readonly #past: Past = new Map();

  constructor(
    private readonly fleet: Fleet,
    private readonly now: () => number,
  ) {}

  /** The days with a ride that have a part between two times in ms, today among them. */
  daysOf(vid: number, from: number, to: number) {
    const now = this.now();
    const oldest = now - DAYS_OF_PAST * 24 * HOUR;
    const days = [];
    let start = getDayStartTS(Math.max(from, oldest));
    for (; start < Math.min(to, now); start = nextDay(start)) {
      const key = `${vid} ${start}`;
      const past = start < this.fleet.settled(vid) * 1000 ? longAgo : this.#past;
      const day = past.get(key) ?? this.read(vid, start);
      if (nextDay(start) < now) past.set(key, day);
      if (day.rides.length) days.push(day);
    }
    return days;
  }

  /** Those that are over, and settled, as phones are told of them. */
  settled = (vid: number, from: number, to: number) =>
    this.daysOf(vid, from, to)
      .filter(({ mdt }) => mdt * 1000 <= this.now())
      .map(({ events, ...day }) => day);

  /** When the latest day was settled, in ms. */
  settledAt = (): number => getDayStartTS(this.now() - HOUR) + HOUR;

  /** What went wrong on a ride, and where. */
  private eventsOn(
    vid: number,
    { fromTs, toTs }: { fromTs: number; toTs: number },
    track: ReturnType<Fleet['trackOf']>,
  ): DrivingEvent[] {
    return MISHAPS.flatMap(({ typ, often }) => {
      const ts = fromTs + Math.floor((chance(vid, fromTs, typ, 1) * EARLY) / APART) * APART + typ;
      if (chance(vid, fromTs, typ) > often / 10 || ts >= toTs) return [];
      const [, lat, lng] = track.find(([at]) => at >= ts)!;
      return [{ ts, typ, lat, lng }];
    });
  }

  private read(vid: number, start: number) {
    const track = this.fleet.trackOf(vid, start / 1000, nextDay(start) / 1000);
    const points = track.map(([ts, lat, lng, spd, ang, ignition]) => {
      return { ts, lat, lng, spd, ang, ignition };
    });
    const events: DrivingEvent[] = [];
    const rides = ridesOf(points).map((ride) => {
      const own = this.eventsOn(vid, ride, track);
      events.push(...own);
      // Nobody is perfect, and every mishap costs some points.
      const score = 99 - 9 * chance(vid, ride.fromTs) - 18 * own.length;
      return {
        ...ride,
        rideScore: Math.round(score),
        rideScoreCounts: countsOf(own),
        ignOff: true,
      };
    });
    const [dst, dur] = [sum(rides, 'dst'), sum(rides, 'dur')];
    return {
      vid,
      ts: start,
      dst,
      dur,
      runningTime: dur,
      avs: dur && (dst * 3.6) / dur,
      tps: max(rides, 'tps'),
      mang: Math.round(max(rides, 'mang')),
      ec: rides.length,
      rids: [],
      rideScore: rides.length && Math.round(sum(rides, 'rideScore') / rides.length),
      rideScoreCounts: countsOf(events),
      /** An hour after it was over. */
      mdt: (nextDay(start) + HOUR) / 1000,
      rides,
      events,
    };
  }
}
