import { sphericalCosinus } from '../../base/geo';
import type { TrackPoint } from '../history/timeline';
import { onTheWay, type PastFix } from '../position/onTheWay';
import { isClockBack, isFromBefore } from '../position/settling';
import type { Fix } from '../types';
import { type Recording, recordings } from './recordings';

/** Nobody drives faster; such a position is an error of the phone. In metres a second. */
const TOO_FAST = 90;

/** Where the phone tells no speed, it is the mean over so many positions, which come every second. */
const MEAN_OVER = 10;

/** What is told at once bears the time of the phone's clock, but for so many ms. */
const FRESH = 10_000;

/** A point of the track, and how many metres from there the phone may have been. */
interface Heard {
  point: TrackPoint;
  doubt: number;
}

const wayBetween = (from: TrackPoint, to: Fix) =>
  sphericalCosinus(from.lat, from.lng, to.lat, to.lng);

/** In km/h, at least: what may be an error of the positions is no way. */
function meanSpeed({ point, doubt }: Heard, fix: Fix, ts: number): number {
  const way = wayBetween(point, fix) - doubt - fix.hepe;
  return (Math.max(way, 0) / Math.max(ts - point.ts, MEAN_OVER)) * 3.6;
}

/** What a position says about the way since those before; nothing when it can't be right. */
function wayTo(fix: Fix, ts: number, before: readonly Heard[]): Heard | undefined {
  const { lat, lng, hepe, spd } = fix;
  const [first, last] = [before[0], before.at(-1)];
  const point = { ts, lat, lng, spd: spd * 3.6, ang: 0, ignition: true };
  if (!first || !last) return { point, doubt: hepe };
  const way = wayBetween(last.point, fix);
  if ((way - last.doubt) / (ts - last.point.ts) > TOO_FAST) return undefined;
  // Who stands seems to move by as much as the position is uncertain; in a tunnel that is a lot.
  if (!spd && way < hepe) return { point: { ...last.point, ts, spd: 0 }, doubt: way + hepe };
  return { point: spd ? point : { ...point, spd: meanSpeed(first, fix, ts) }, doubt: hepe };
}

/** Writes down where the phone is, from the start of a ride to its end. */
export class Recorder {
  private unsaved: TrackPoint[] = [];
  private stopFollowing = () => {};
  /** What was heard lately: while nothing is, the track goes on at the same place, and this does not. */
  private heard: readonly Heard[];
  /** How many metres from its first point the ride may have begun. */
  private startDoubt = 0;
  /** The kept track begins at a place that has turned out to be wrong. */
  private isMoved = false;
  /** By so many seconds the clock was set back meanwhile: in a track time only goes on. */
  private lag = 0;
  private saving = Promise.resolve();

  constructor(
    public ride: Recording,
    /** What was recorded before a restart. */
    readonly track: TrackPoint[],
    /** Hears how many points have been added. */
    private readonly onPoints: (recorder: Recorder, added: number) => void,
  ) {
    const point = track.at(-1);
    this.heard = point ? [{ point, doubt: 0 }] : [];
  }

  start(): void {
    this.stopFollowing = onTheWay.follow('ride', (fixes) => this.hear(fixes));
  }

  /** Ends the recording; resolves when all of it is kept. */
  async stop(): Promise<void> {
    this.stopFollowing();
    const last = this.track.at(-1);
    if (last) {
      // With this the next ride of the day does not go on where this one has ended.
      const end = { ...last, spd: 0, ignition: false };
      this.track[this.track.length - 1] = end;
      this.unsaved.push(end);
    }
    await this.save();
  }

  /** The system may end the application as soon as this resolves. */
  private async hear(fixes: readonly PastFix[]): Promise<void> {
    const ahead = (fixes.at(-1)?.at ?? 0) - Date.now();
    // None lies ahead, whatever they say.
    const lead = ahead > FRESH ? ahead : 0;
    for (const fix of fixes) this.add({ ...fix, at: fix.at - lead });
    const added = this.unsaved.length;
    if (!added) return;
    this.onPoints(this, added);
    await this.save();
  }

  private add(fix: PastFix): void {
    if (isFromBefore(fix.at, this.ride.no)) return;
    const ts = this.secondOf(fix);
    const before = this.track.at(-1);
    if (ts <= (before?.ts ?? 0)) return;
    if (!fix.isRepeated) this.findStart(fix);
    const heard = fix.isRepeated ? undefined : wayTo(fix, ts, this.heard);
    const point = fix.isRepeated ? before && { ...before, ts, spd: 0 } : heard?.point;
    if (!point) return;
    if (heard) this.heard = [...this.heard, heard].slice(-MEAN_OVER);
    this.track.push(point);
    this.unsaved.push(point);
    this.ride = { ...this.ride, sdt: this.ride.sdt ?? point.ts, edt: point.ts };
  }

  private secondOf({ at }: PastFix): number {
    const second = Math.floor(at / 1000);
    const last = this.track.at(-1)?.ts ?? 0;
    if (second > last) this.lag = 0;
    else if (isClockBack(at + this.lag * 1000, last * 1000) && Date.now() - at < FRESH)
      this.lag = last + 1 - second;
    return second + this.lag;
  }

  /** Networks find a phone before satellites do: from one place to the other nobody has driven. */
  private findStart(fix: Fix): void {
    const { lat, lng, hepe } = fix;
    const [start, last] = [this.track[0], this.track.at(-1)];
    if (start && last) {
      const hasLeft = start.lat !== last.lat || start.lng !== last.lng;
      // One position in three is further off than the phone says.
      const isNear = wayBetween(start, fix) < 2 * this.startDoubt;
      if (hasLeft || !isNear || hepe > this.startDoubt / 2) return;
      this.isMoved = true;
    }
    this.startDoubt = hepe;
    for (const [i, point] of this.track.entries()) this.track[i] = { ...point, lat, lng };
    this.heard = [];
  }

  private save(): Promise<void> {
    const { ride, isMoved } = this;
    const points = isMoved ? [...this.track] : this.unsaved;
    this.unsaved = [];
    this.isMoved = false;
    this.saving = this.saving.then(async () => {
      await (isMoved ? recordings.renew : recordings.add)(ride.no, points);
      await recordings.keep(ride);
    });
    return this.saving;
  }
}
