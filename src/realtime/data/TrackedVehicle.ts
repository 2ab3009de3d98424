import type { VehiclePing } from '../../base/bus';
import { hasPosition, type Position } from '../../base/geo';
import { ran, SILENCE } from '../../base/motion';
import type { DayStart } from '../../base/time/dates';
import type { RideHistory } from '../../host';
import { burn, readGauges, refuel } from '../../stats';
import { addWay, limit, metresBetween, newRecord, setHistory, type Way } from './day';
import { corrected, isUnderWay } from './underWay';

/** A message that knows where the vehicle is. */
export type Sighting = VehiclePing & Position;

const SILENCE_MS = SILENCE * 1000;
/** From so many metres on it matters that nobody has seen a vehicle go them. */
const ELSEWHERE = 100;

/** The later of two messages. One of the same second adds what the other one does not tell. */
function later(one: VehiclePing | undefined, other: VehiclePing): VehiclePing {
  if (one?.ts === other.ts) return { ...one, ...other };
  return one && one.ts > other.ts ? one : other;
}

/** What the messages of one vehicle tell: of the user's own, or of one that others share. */
export class TrackedVehicle {
  readonly record;
  /** The last message that knew a position. */
  seen?: Sighting;
  isUnderWay = false;
  /** The day's figures hold what no message has brought. */
  hasHistory = false;

  /** When it was last heard, in ms, and what waits for it to fall silent. */
  private heard = 0;
  private silence?: ReturnType<typeof setTimeout>;
  private kmPerLitre = 0;
  private reading?: ReturnType<typeof readGauges>;
  /** Figures about the past that are still to come, each with what it will lack. */
  private readonly awaited = new Set<Way & { from: number }>();

  constructor(
    readonly vid: number,
    /** Its messages count. */
    readonly isFollowed: boolean,
    /** Is called when it has said nothing for a while. */
    private readonly onSilence: () => void,
  ) {
    this.record = newRecord(vid);
  }

  /** Takes up what has been stored of it. */
  recall(seen: VehiclePing | undefined, ping: VehiclePing | undefined): void {
    if (hasPosition(seen)) this.seen = seen;
    const latest = ping ? later(this.seen, ping) : this.seen;
    this.record.ride.latestEvt = latest;
    const now = Date.now();
    if (isUnderWay(this.seen, ping, now / 1000)) this.hear(true, now);
  }

  /**
   * Takes a message, unless a later position is known. False when the vehicle has gone a way that no
   * message tells of. `now` is in ms.
   */
  take(ping: VehiclePing, today: DayStart, now: number): boolean {
    const { ride } = this.record;
    this.seen = corrected(this.seen, ping);
    ride.latestEvt = corrected(ride.latestEvt, ping);
    if (this.seen && this.seen.ts > ping.ts) return true;
    limit(ping);
    const isWhole = ping.ts < today || this.count(ping, now);
    if (hasPosition(ping)) this.seen = ping;
    ride.latestEvt = later(ride.latestEvt, ping);
    this.hear(isUnderWay(this.seen, ride.latestEvt, now / 1000), now);
    return isWhole;
  }

  /** Adds the stretch that ends with a message to the figures. */
  private count(ping: VehiclePing, now: number): boolean {
    const { ride } = this.record;
    ride.sdt ||= Math.min(ping.ts, Math.floor(now / 1000));
    const before = ride.latestEvt;
    if (!before) return true;
    const dst = metresBetween(this.seen, ping);
    // Only the history knows what happened during a longer silence.
    if (ping.ts - before.ts > SILENCE) return dst < ELSEWHERE;
    if (!ran(before)) return true;
    // A late position shows the way, but takes no time.
    const dur = Math.max(0, ping.ts - before.ts);
    addWay(ride, dst, dur, ping);
    this.record.odoDst += dst / 1000;
    burn(this.record.fuel, dst, this.kmPerLitre);
    for (const lacks of this.awaited) {
      if (ping.ts < lacks.from) continue;
      lacks.dst += dst;
      lacks.dur += dur;
    }
    return true;
  }

  private hear(isUnderWay: boolean, now: number): void {
    const { ride } = this.record;
    this.isUnderWay = isUnderWay;
    if (isUnderWay) ride.rideStartTs ||= Math.min(ride.latestEvt!.ts, Math.floor(now / 1000));
    this.heard = now;
    this.silence ??= setTimeout(this.listen, SILENCE_MS);
  }

  /** A vehicle that falls silent is no longer under way. */
  private readonly listen = (): void => {
    const rest = this.heard + SILENCE_MS - Date.now();
    this.silence = rest > 0 ? setTimeout(this.listen, rest) : undefined;
    if (rest > 0) return;
    this.isUnderWay = false;
    this.onSilence();
  };

  /** Waits for figures about the past, which come with what the vehicle has done since. */
  private async meanwhile<Figures>(figures: Promise<Figures>): Promise<[Figures, Way]> {
    const lacks = { from: Math.floor(Date.now() / 1000), dst: 0, dur: 0 };
    this.awaited.add(lacks);
    const known = await figures;
    this.awaited.delete(lacks);
    return [known, lacks];
  }

  /** Takes the day as the phone has recorded it; nothing when nobody knows. */
  async catchUp(history: Promise<RideHistory | null | undefined>): Promise<void> {
    const [day, lacks] = await this.meanwhile(history);
    const { ride } = this.record;
    // An old history may say less than what has been counted since.
    if (day && !(day.isBehind && day.dst < ride.dst)) setHistory(ride, day, lacks);
    if (day !== undefined) this.hasHistory = true;
  }

  /** Works out fuel and odometer anew; false while the fuel can't be known. */
  async measure(): Promise<boolean> {
    const isKnown = refuel(this.vid, this.record.fuel);
    const reading = readGauges(this.vid);
    this.reading = reading;
    const [gauges, { dst }] = await this.meanwhile(reading);
    if (!gauges || this.reading !== reading) return false;
    this.kmPerLitre = gauges.kmPerLitre;
    this.record.odoDst = gauges.km + dst / 1000;
    // Without the way since the fill-up, what was last worked out still says most.
    if (!gauges.fuel) return isKnown;
    Object.assign(this.record.fuel, gauges.fuel);
    burn(this.record.fuel, dst, this.kmPerLitre);
    return true;
  }

  /** Nobody follows it any more. */
  end(): void {
    clearTimeout(this.silence);
  }
}
