import type { VehicleSpan } from '../../base/bus';
import { CL, WS_ONLINE } from '../../base/services';
import { getDayEndTS, getDayStartTS, getFirstTsOfMonth } from '../../base/time/boundaries';
import { within } from '../../host/within';
import { Realm } from '../../store';
import { RIDE_SCORE_START_TS } from '../../store/constants';
import { dayAfter } from '../range/ranges';
import { askForChanges, askForDays, type ServerDay } from './api';
import { renewEvents } from './events';
import { recentFrom } from './RecentDays';
import { daysOf, dropDays, holdPlace, storeDays } from './rows';

/** So many ms after the start, or once connected, the servers have said what has changed. */
const SOON = 5000;

interface Run {
  from: number;
  end: Promise<boolean>;
}

/** Keeps the stored days of the user's vehicles as the servers have them. */
export class DaySync {
  /** When the servers last changed the days of each vehicle, and when they have said so. */
  private changes: Readonly<Record<string, number>> = {};
  private toldAt = 0;
  /** When the days of a vehicle were last brought up to date. */
  private readonly broughtAt = new Map<number, number>();
  private readonly running = new Map<number, Run>();
  private isOver = false;
  private readonly startedAt = Date.now();
  private tell = () => {};
  /** Kept as soon as the servers have said for the first time what has changed. */
  private readonly firstWord = new Promise<void>((resolve) => {
    this.tell = resolve;
  });

  /** Nothing that still comes is kept: its user has left. */
  end(): void {
    this.isOver = true;
  }
  readonly isWanted = (): boolean => !this.isOver;

  saveSyncData(changes: Readonly<Record<string, number>>): void {
    this.changes = changes;
    this.toldAt = Date.now();
    this.tell();
  }

  /**
   * Brings the days of a vehicle since a time up to date. Tells whether all of them are here now. There
   * is one run at a time for each vehicle; whoever else asks waits for it.
   */
  bring(vid: number, from: number): Promise<boolean> {
    const other = this.running.get(vid);
    if (other && other.from <= from) return other.end;
    const start = () => (this.isOver ? Promise.resolve(false) : this.run(vid, from));
    const run: Run = { from, end: other ? other.end.then(start) : start() };
    this.running.set(vid, run);
    const forget = () => {
      if (this.running.get(vid) === run) this.running.delete(vid);
    };
    run.end.then(forget, forget);
    return run.end;
  }

  private async run(vid: number, from: number): Promise<boolean> {
    const first = daysOf(vid).min('ts');
    const isStored = !!daysOf(vid).max('ts');
    if (isStored && first !== undefined && from < first) {
      const start = from > 0 ? getFirstTsOfMonth(from) : 0;
      const before = dayAfter(first, -1);
      if (start <= before && !(await this.fetchSpan(vid, start, before))) return false;
    }
    return this.fetchChanges(vid);
  }

  /** Whether the servers have told of nothing new since the days were brought. */
  private isCurrent(vid: number, known: number): boolean {
    const brought = this.broughtAt.get(vid) ?? 0;
    const isNew = known < (this.changes[vid] || 1) && brought <= this.toldAt;
    // A connection may last for days, each of which ends with a new row.
    const isOfToday = Math.max(this.toldAt, brought) >= getDayStartTS();
    return !isNew && isOfToday;
  }

  /** Waits a moment for the servers to say what has changed, if they may be about to. */
  private async isToldSoon(): Promise<boolean> {
    const isStarting = Date.now() < this.startedAt + SOON;
    if (!WS_ONLINE && !isStarting) return false;
    await within(SOON, this.firstWord);
    return !!this.toldAt && !this.isOver;
  }

  private async fetchChanges(vid: number): Promise<boolean> {
    const known = Realm.objectForPrimaryKey('Bikes', vid)?.statsMDt || 0;
    if (this.isCurrent(vid, known)) return true;
    // Without a word of the servers nobody knows whether there is something new.
    if (!this.toldAt && known) return (await this.isToldSoon()) && this.fetchChanges(vid);
    const begun = Date.now();
    const oldest = daysOf(vid).filtered('ts != 0').min('ts');
    if (!known && oldest !== undefined) {
      const start = Math.max(RIDE_SCORE_START_TS, oldest);
      if (!(await this.fetchSpan(vid, start, begun))) return false;
      this.note(vid, begun, begun);
      return true;
    }

    const answer = await askForChanges(vid, known);
    if (!answer.ok || this.isOver) return false;
    const days = answer.data;
    storeDays(days);
    const newest = days.reduce((latest, { mdt }) => Math.max(latest, (mdt ?? 0) * 1000), 0);
    const changed = Math.max(this.changes[vid] ?? 0, newest);
    this.note(vid, begun, days.length ? changed : known);
    const earliest = Math.min(...days.map(({ ts }) => ts));
    if (earliest < recentFrom()) this.renewEvents(vid, earliest);
    return true;
  }

  private note(vid: number, begun: number, statsMDt: number): void {
    this.broughtAt.set(vid, begun);
    const vehicle = Realm.objectForPrimaryKey('Bikes', vid);
    if (vehicle && vehicle.statsMDt !== statsMDt) {
      Realm.write(() => {
        vehicle.statsMDt = statsMDt;
      });
    }
  }

  /** The days from one time to another, both included, but none that is not settled. */
  private async ask(vid: number, from: number, until: number) {
    const to = Math.min(until, recentFrom());
    const answer = await askForDays(vid, from, to);
    const days: readonly ServerDay[] | undefined =
      answer.ok && !this.isOver ? answer.data.dailyRidesStats : undefined;
    return { to, days };
  }

  /** Fetches and keeps days; tells whether that went well. */
  private async fetchSpan(vid: number, from: number, until: number): Promise<boolean> {
    const { to, days } = await this.ask(vid, from, until);
    if (!days) return false;
    const recent = recentFrom();
    const isEmpty = (start: number, end: number) =>
      !days.some(({ ts }) => ts >= start && ts <= end);
    Realm.write(() => {
      storeDays(days);
      if (to >= recent && isEmpty(recent, Infinity)) holdPlace(vid, recent);
      if (isEmpty(getDayStartTS(from), getDayEndTS(from))) holdPlace(vid, from);
    });
    return true;
  }

  /** Puts days in the place of those that the servers take back, all at once. */
  async renew(spans: readonly VehicleSpan[]): Promise<void> {
    for (const { vid, fromTs, toTs } of spans) {
      const isSettled = fromTs < Math.min(toTs, recentFrom());
      const { days = [] } = isSettled ? await this.ask(vid, fromTs, toTs - 1) : {};
      if (this.isOver) return;
      Realm.write(() => {
        dropDays(vid, fromTs, toTs);
        storeDays(days);
      });
    }
  }

  private renewEvents(vid: number, since: number): void {
    const { hwtyp } = Realm.objectForPrimaryKey('Bikes', vid) ?? {};
    renewEvents({ idx: vid, hwtyp }, since, this.isWanted).catch((error) =>
      CL.logException('driving events', error),
    );
  }
}
