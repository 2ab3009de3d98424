import { FIRST_JOURNEY, JOURNEYS } from './data/journeys';
import { motionOf } from './motion';

export type Report = NonNullable<ReturnType<Fleet['reportOf']>>;
type Listener = (report: Report | PhoneReport) => void;
type TrackPoint = [ts: number, lat: number, lng: number, spd: number, ang: number, on: boolean];

/** Where a phone is that stands in for the tracker of a vehicle. */
type PhoneReport = Pick<Report, 'vid' | 'ts' | 'lat' | 'lng' | 'hepe' | 'spd' | 'ignition'>;

/** How a vehicle is that somebody holds fast, instead of letting it go its way. */
interface Held {
  lat: number;
  lng: number;
  ignition: boolean;
  /** km/h. */
  spd: number;
}

/** Seconds between two signs of life of a vehicle that stands with its ignition off. */
const RESTING = 30;

/** Seconds between two points of a recorded track. */
const TRACK_STEP = 5;

const rounded = (value: number, places: number) => Math.round(value * 10 ** places) / 10 ** places;

/** Tracks of the past by vehicle and time, which all services of this process tell alike. */
const past = new Map<string, readonly TrackPoint[]>();

/** The vehicles on the road, and who follows them. */
export class Fleet {
  readonly #followers = new Map<number, Set<Listener>>();
  readonly #phones = new Map<number, PhoneReport>();
  readonly #held = new Map<number, Held>();
  /** The vehicles whose trackers were taken off. */
  readonly #silent = new Set<number>();
  readonly #timer: NodeJS.Timeout;
  readonly #drives: Map<number, ReturnType<typeof motionOf> & { every: number }>;
  #second: number;

  constructor(
    private readonly now: () => number,
    private readonly isLocked: (vid: number) => boolean,
    /** Is handed each report of every tracker. */
    private readonly hear: (report: Report) => void,
  ) {
    const started = now();
    this.#second = Math.floor(started / 1000);
    this.#drives = new Map(
      JOURNEYS.map(({ every, ...way }) => [way.vid, { every, ...motionOf(way, started) }]),
    );
    this.#timer = setInterval(() => this.#report(), 1000);
  }

  /** What a vehicle's tracker reports at a second; nothing for one that has never been seen. */
  reportOf(vid: number, seconds = this.now() / 1000) {
    const moment = this.#drives.get(vid)?.at(seconds);
    if (!moment) return undefined;
    const held = this.#held.get(vid);
    const { lat, lng, spd, brg, ang, since, motion, ignition } = {
      ...moment,
      ...(held && { ...held, motion: held.spd > 0 }),
    };
    return {
      vid,
      ts: Math.floor(seconds),
      lat: rounded(lat, 6),
      lng: rounded(lng, 6),
      alt: 431,
      spd: rounded(spd, 1),
      brg: Math.round(brg) % 360,
      ang: Math.round(ang),
      hepe: 4,
      vepe: 6,
      temp: 34,
      motion,
      ignition,
      mainPower: true,
      relayState: this.isLocked(vid),
      rideid: since,
    };
  }

  /** The last position of a vehicle, whoever has told it. */
  lastSeen = (vid: number) =>
    (this.#silent.has(vid) ? undefined : this.reportOf(vid)) ?? this.#phones.get(vid);

  /** Takes the position of a phone for that of a vehicle without a tracker. */
  place(report: PhoneReport) {
    this.#phones.set(report.vid, report);
    for (const listener of this.#followers.get(report.vid) ?? []) listener(report);
  }

  /** Holds a vehicle where it is, or elsewhere, with its ignition off unless something else is said. */
  hold(vid: number, wish: Partial<Held> = {}) {
    const now = this.reportOf(vid);
    if (!now) throw new Error(`Nobody has ever seen the vehicle ${vid}.`);
    this.#held.set(vid, { lat: now.lat, lng: now.lng, ignition: false, spd: 0, ...wish });
    this.#tell(this.reportOf(vid)!);
  }

  /**
   * A new tracker knows where it is. Its vehicle stands there until `setsOff`, in epoch seconds; one that
   * is on the road already goes on.
   */
  add(vid: number, setsOff = Number.POSITIVE_INFINITY) {
    const now = this.now();
    this.#silent.delete(vid);
    const known = this.#drives.get(vid);
    if (known && known.begin * 1000 <= now) return;
    const { every, ...way } = FIRST_JOURNEY;
    this.#drives.set(vid, { every, ...motionOf({ vid, ...way }, now, Math.floor(setsOff)) });
    this.#tell(this.reportOf(vid)!);
  }

  /** Nothing more is heard of a vehicle whose tracker is taken off; those of the demonstration keep their past. */
  remove(vid: number) {
    this.#silent.add(vid);
    this.#held.delete(vid);
    if (!JOURNEYS.some((journey) => journey.vid === vid)) this.#drives.delete(vid);
  }

  /** Since this midnight in epoch seconds, what a vehicle did depends on when the service was started. */
  settled = (vid: number): number => this.#drives.get(vid)?.settled ?? 0;

  /** Where a vehicle was while it drove, between two times in epoch seconds and until now. */
  trackOf(vid: number, from: number, to: number): readonly TrackPoint[] {
    const settled = this.settled(vid);
    if (from >= settled) return this.#recorded(vid, from, to);
    if (to > settled)
      return [...this.trackOf(vid, from, settled), ...this.trackOf(vid, settled, to)];
    const key = `${vid} ${from} ${to}`;
    const track = past.get(key) ?? this.#recorded(vid, from, to);
    past.set(key, track);
    return track;
  }

  #recorded(vid: number, from: number, to: number): TrackPoint[] {
    const drive = this.#drives.get(vid);
    const last = Math.min(to, Math.floor(this.now() / 1000)) - 1;
    const track: TrackPoint[] = [];
    if (!drive || from > last) return track;
    let wasOn = false;
    // What was recorded once is told the same, whoever asks for what part of it.
    const first = Math.ceil(from / TRACK_STEP) * TRACK_STEP;
    for (let next = first; next < last + TRACK_STEP; next += TRACK_STEP) {
      const ts = Math.min(next, last);
      const { lat, lng, spd, ang, ignition } = drive.at(ts);
      if (ignition || wasOn) {
        track.push([
          ts,
          rounded(lat, 6),
          rounded(lng, 6),
          rounded(spd, 1),
          rounded(ang, 0),
          ignition,
        ]);
      }
      wasOn = ignition;
      // Most of the past is rest, and nothing of it is told.
      const steps = ignition ? 1 : Math.ceil((drive.restsUntil(ts) - ts) / TRACK_STEP);
      if (steps > 1) next += (steps - 1) * TRACK_STEP;
    }
    return track;
  }

  /** Hands over each report of a vehicle until the returned function is called. */
  follow(vid: number, listener: Listener): () => void {
    const followers = this.#followers.get(vid) ?? new Set();
    this.#followers.set(vid, followers.add(listener));
    return () => followers.delete(listener);
  }

  stop() {
    clearInterval(this.#timer);
  }

  #tell(report: Report) {
    this.hear(report);
    for (const listener of this.#followers.get(report.vid) ?? []) listener(report);
  }

  #report() {
    const now = Math.floor(this.now() / 1000);
    // What fell into a busy moment is still reported, in order; a night's sleep is not.
    for (let second = Math.max(this.#second + 1, now - 60); second <= now; second++) {
      for (const [vid, { every }] of this.#drives) {
        if (this.#silent.has(vid)) continue;
        const report = this.reportOf(vid, second)!;
        if (second % (report.ignition ? every : RESTING) === 0) this.#tell(report);
      }
    }
    this.#second = now;
  }
}
