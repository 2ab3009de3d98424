import { addCounts, type Counts, type EventCounts, noEvents } from '../days/events';
import { scoreOfDay } from '../days/score';
import type { Past } from './sources';

export interface Score {
  /** From 0 to 100; 0 when there is none. */
  rideScore: number;
  rideScoreCounts: EventCounts;
  /** Of some days nobody could tell the score. */
  isScoreMissing?: boolean;
}

/** How well a vehicle was ridden, as the servers judge each of its days. */
export function scoreOf(vid: number, { days, recent }: Pick<Past, 'days' | 'recent'>): Score {
  const rideScoreCounts = noEvents();
  let total = 0;
  let judged = 0;
  const judge = (score: number | null | undefined, counts: Counts) => {
    addCounts(rideScoreCounts, counts);
    // Days without a score say nothing about the others.
    if (!score) return;
    total += score;
    judged++;
  };
  for (const day of days ?? []) judge(day.rideScore, day.rideScoreCounts);
  for (const { start } of recent) {
    const { score, counts } = scoreOfDay(vid, start) ?? {};
    judge(score, counts);
  }
  const isScoreMissing = recent.some(({ isUnjudged }) => isUnjudged);
  return {
    rideScore: judged && total / judged,
    rideScoreCounts,
    ...(isScoreMissing && { isScoreMissing }),
  };
}
