import { getDayEndTS, getDayStartTS } from '../../base/time/boundaries';

/** A part of each day, in ms after midnight; one that runs over midnight ends above a day. */
export interface DailyWindow {
  sts?: number;
  ets?: number;
  /** A turn that began before then, in epoch ms, is left out. */
  skipTill?: number;
}

/** One day's turn of a window, in epoch ms. */
interface Turn {
  start: number;
  end: number;
}

const HOUR = 3_600_000;

const turnOf = ({ sts = 0, ets = 0 }: DailyWindow, midnight: number): Turn => ({
  start: midnight + sts,
  end: midnight + ets,
});

/** The turn that runs now: today's, or yesterday's over midnight. */
export function runningTurn(window: DailyWindow, now = Date.now()): Turn | undefined {
  const today = getDayStartTS(now);
  const turns = [today, getDayStartTS(today - 1)].map((midnight) => turnOf(window, midnight));
  const { skipTill } = window;
  return turns.find(
    ({ start, end }) => start < now && now < end && !(skipTill && skipTill >= start),
  );
}

/**
 * Until when a window has to be skipped that has had enough for today: midnight, unless the next turn
 * would be left out with this one.
 */
export function skipUntil(window: DailyWindow, now = Date.now()): number {
  const turn = runningTurn(window, now);
  const beganToday = !turn || turn.start > getDayStartTS(now);
  return beganToday ? getDayEndTS(now) + 1 : turn.end;
}

/** When today's turn starts, if that is within the hour. */
export function startsSoon(window: DailyWindow, now = Date.now()): number | undefined {
  const { start } = turnOf(window, getDayStartTS(now));
  return start > now && start < now + HOUR ? start : undefined;
}

const DAY = 24 * HOUR;

/** Has the end of a window come after its start, on the next day if need be. */
export function withEndAfterStart(sts: number, ets: number): number {
  const end = ets % DAY;
  return end < sts ? end + DAY : end;
}
