import { sum } from '../../base/lists';
import { getDayStartTS } from '../../base/time/boundaries';
import { NativeBL, type RideFigures, type TimelineEntry } from '../../host';
import { modelOf } from '../../store/trackers';
import { dayAfter } from '../range/ranges';
import type { Tracked } from './api';
import { fetchRidingScoreForDay } from './score';

/** So many days the servers have not settled yet, today among them. */
const DAYS = 3;

/**
 * From here on the phone's own history tells what a vehicle has done, in ms. The days before are
 * settled, and come from the servers.
 */
export const recentFrom = (): number => dayAfter(Date.now(), 1 - DAYS);

/** The rides of a day, or parts of them. */
export interface RecentDay {
  start: number;
  entries: readonly TimelineEntry[];
  /** Nobody could be asked how well the vehicle was ridden. */
  isUnjudged?: boolean;
}

interface Told {
  days: readonly RecentDay[];
  rides: readonly RideFigures[];
}

/** What the phone knows between two times in ms; null when nobody can say. */
export const timelineOf = (vid: number, from: number, to: number) =>
  new Promise<TimelineEntry[] | null>((resolve) =>
    NativeBL.fetchTimelineData(vid, from / 1000, Math.min(to, Date.now()) / 1000, resolve),
  );

/** What the phone's history has told of the latest days of each vehicle. */
export class RecentDays {
  private readonly told = new Map<number, Told>();
  private readonly running = new Map<number, Promise<boolean>>();

  constructor(private readonly isWanted: () => boolean) {}

  /** Asks the history once more. Tells whether somebody knows all that the vehicle has done. */
  bring(vehicle: Tracked): Promise<boolean> {
    const vid = vehicle.idx;
    const other = this.running.get(vid);
    if (other) return other;
    const run = this.ask(vehicle).finally(() => this.running.delete(vid));
    this.running.set(vid, run);
    return run;
  }

  private async ask(vehicle: Tracked): Promise<boolean> {
    const vid = vehicle.idx;
    const now = Date.now();
    const starts = Array.from({ length: DAYS }, (_, i) => dayAfter(now, i + 1 - DAYS));
    // It drives on meanwhile: asked one after the other, days and rides would differ.
    const [rides, ...answers] = await Promise.all([
      NativeBL.getRidewiseStatsDevice(vid, starts[0]! / 1000, now / 1000, modelOf(vehicle)),
      ...starts.map((start) => timelineOf(vid, start, Math.min(dayAfter(start), now))),
    ]);
    const before = this.told.get(vid);
    // What was known before still holds when nobody can be asked now.
    const days = starts.flatMap((start, i): RecentDay | [] => {
      const entries = answers[i];
      if (entries) return { start, entries };
      return before?.days.find((day) => day.start === start) ?? [];
    });
    const isKnown = !answers.includes(null);
    const told = { days, rides: isKnown ? rides : (before?.rides ?? rides) };
    this.told.set(vid, told);
    const judged = days.map(async (day) => {
      const way = sum(day.entries, 'dst');
      const isUnjudged = await fetchRidingScoreForDay(vehicle, way, day.start, this.isWanted);
      return { ...day, isUnjudged };
    });
    this.told.set(vid, { ...told, days: await Promise.all(judged) });
    return isKnown;
  }

  /** What is known of the days between two times in ms. */
  daysOf(vid: number, from: number, to: number): RecentDay[] {
    const days = this.told.get(vid)?.days ?? [];
    return days
      .filter(({ start }) => start >= getDayStartTS(from) && start < to)
      .map((day) => ({
        ...day,
        entries: day.entries.filter(({ fromTs }) => fromTs * 1000 >= from && fromTs * 1000 < to),
      }));
  }

  ridesOf(vid: number, from: number, to: number): RideFigures[] {
    const rides = this.told.get(vid)?.rides ?? [];
    return rides.filter(({ fromTs }) => fromTs >= from && fromTs < to);
  }
}
