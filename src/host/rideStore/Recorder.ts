import { sphericalCosinus } from '../../base/geo';
import type { TrackPoint } from '../history/timeline';
import { isFromBefore, onTheWay, type PastFix } from '../position/onTheWay';
import { type Recording, recordings } from './recordings';

/** Nobody drives faster; such a position is an error of the phone. In metres a second. */
const TOO_FAST = 90;

const secondOf = ({ at }: PastFix) => Math.floor(at / 1000);

/** A point of the track, and how many metres from there the phone may have been. */
interface Heard {
  point: TrackPoint;
  doubt: number;
}

/** What a position says about the way since the last one; nothing when it can't be right. */
function wayTo(fix: PastFix, last: Heard | undefined): Heard | undefined {
  const { lat, lng, hepe, spd } = fix;
  const point = { ts: secondOf(fix), lat, lng, spd: spd * 3.6, ang: 0, ignition: true };
  if (!last) return { point, doubt: hepe };
  const time = point.ts - last.point.ts;
  if (time <= 0) return undefined;
  const way = sphericalCosinus(last.point.lat, last.point.lng, lat, lng);
  if ((way - last.doubt) / time > TOO_FAST) return undefined;
  // Who stands seems to move by as much as the position is uncertain; in a tunnel that is a lot.
  if (!spd && way < hepe)
    return { point: { ...last.point, ts: point.ts, spd: 0 }, doubt: way + hepe };
  // Some browsers tell places only.
  return { point: spd ? point : { ...point, spd: (way / time) * 3.6 }, doubt: hepe };
}

/** Writes down where the phone is, from the start of a ride to its end. */
export class Recorder {
  private unsaved: TrackPoint[] = [];
  private stopFollowing = () => {};
  /** What was heard last: while nothing is, the track goes on at the same place, and this does not. */
  private last?: Heard;
  private saving = Promise.resolve();

  constructor(
    public ride: Recording,
    /** What was recorded before a restart. */
    readonly track: TrackPoint[],
    /** Hears how many points have been added. */
    private readonly onPoints: (recorder: Recorder, added: number) => void,
  ) {
    const point = track.at(-1);
    this.last = point && { point, doubt: 0 };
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
    for (const fix of fixes) this.add(fix);
    const added = this.unsaved.length;
    if (!added) return;
    this.onPoints(this, added);
    await this.save();
  }

  private add(fix: PastFix): void {
    if (isFromBefore(fix, this.ride.no)) return;
    const before = this.track.at(-1);
    const heard = fix.isRepeated ? undefined : wayTo(fix, this.last);
    const point = fix.isRepeated
      ? before && { ...before, ts: secondOf(fix), spd: 0 }
      : heard?.point;
    if (!point || point.ts <= (before?.ts ?? 0)) return;
    this.last = heard ?? this.last;
    this.track.push(point);
    this.unsaved.push(point);
    this.ride = { ...this.ride, sdt: this.ride.sdt ?? point.ts, edt: point.ts };
  }

  private save(): Promise<void> {
    const [ride, points] = [this.ride, this.unsaved];
    this.unsaved = [];
    this.saving = this.saving.then(async () => {
      await recordings.add(ride.no, points);
      await recordings.keep(ride);
    });
    return this.saving;
  }
}
