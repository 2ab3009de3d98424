import { sphericalCosinus } from '../../base/geo';
import type { TrackPoint } from '../history/timeline';
import { position } from '../position/position';
import type { Fix } from '../types';
import { type Recording, recordings } from './recordings';

/** Between two positions, in ms. */
const INTERVAL = 1000;
/** A phone that stands still may hear of no new position; in ms. */
const SILENCE = 10_000;
/** So many seconds of a ride are lost at most when the application ends without a word. */
const UNSAVED = 5;
/** Nobody drives faster; such a position is an error of the phone. In metres a second. */
const TOO_FAST = 90;

const now = () => Math.floor(Date.now() / 1000);

/** What a position says about the way since the one before; nothing when it can't be right. */
function pointOf(fix: Fix, before: TrackPoint | undefined): TrackPoint | undefined {
  const { lat, lng, hepe, spd } = fix;
  const point = { ts: now(), lat, lng, spd: spd * 3.6, ang: 0, ignition: true };
  if (!before) return point;
  const time = point.ts - before.ts;
  if (time <= 0) return undefined;
  const way = sphericalCosinus(before.lat, before.lng, lat, lng);
  if (way / time > TOO_FAST) return undefined;
  // Who stands seems to move by as much as the position is uncertain.
  if (!spd && way < hepe) return { ...before, ts: point.ts, spd: 0 };
  // Some browsers tell places only.
  return spd ? point : { ...point, spd: (way / time) * 3.6 };
}

/** Writes down where the phone is, from the start of a ride to its end. */
export class Recorder {
  private readonly unsaved: TrackPoint[] = [];
  private stopWatching = () => {};
  private beat?: ReturnType<typeof setInterval>;
  private heardAt = Date.now();
  private isFollowed = false;
  /** The phone has said that it can't tell where it is. */
  private isBlind = false;
  private saving = Promise.resolve();

  constructor(
    public ride: Recording,
    /** What was recorded before a restart. */
    readonly track: TrackPoint[],
    private readonly onPoint: (recorder: Recorder) => void,
  ) {}

  start(): void {
    this.watch();
    this.beat = setInterval(() => {
      if (this.isBlind) {
        // Once its location is off, it says nothing of its own when that is on again.
        this.stopWatching();
        this.watch();
        return;
      }
      const last = this.track.at(-1);
      if (last && this.isFollowed && Date.now() - this.heardAt >= SILENCE)
        this.add({ ...last, ts: now(), spd: 0 });
    }, SILENCE);
  }

  /** Ends the recording; resolves when all of it is kept. */
  async stop(): Promise<void> {
    clearInterval(this.beat);
    this.stopWatching();
    const last = this.track.at(-1);
    if (last) {
      // With this the next ride of the day does not go on where this one has ended.
      const end = { ...last, spd: 0, ignition: false };
      this.track[this.track.length - 1] = end;
      if (this.unsaved.length) this.unsaved[this.unsaved.length - 1] = end;
      else this.unsaved.push(end);
    }
    this.save();
    await this.saving;
  }

  private watch(): void {
    this.stopWatching = position.watch(INTERVAL, (news) => {
      this.isFollowed = typeof news === 'object';
      this.isBlind = !this.isFollowed;
      this.heardAt = Date.now();
      if (typeof news === 'object') this.add(pointOf(news, this.track.at(-1)));
    });
  }

  private add(point: TrackPoint | undefined): void {
    if (!point || point.ts <= (this.track.at(-1)?.ts ?? 0)) return;
    this.track.push(point);
    this.unsaved.push(point);
    if (this.track.length === 1) this.ride = { ...this.ride, sdt: point.ts };
    this.ride.edt = point.ts;
    if (this.unsaved.length >= UNSAVED || this.track.length === 1) this.save();
    this.onPoint(this);
  }

  private save(): void {
    const [ride, points] = [{ ...this.ride }, this.unsaved.splice(0)];
    this.saving = this.saving.then(async () => {
      await recordings.add(ride.no, points);
      await recordings.keep(ride);
    });
  }
}
