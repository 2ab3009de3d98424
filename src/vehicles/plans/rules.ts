import type { Values } from '../../store';
import { DURATION, SIM_BLOCKED_DAYS_THRESHOLD } from '../../store/constants';
import * as dateTime from '../../texts/dateTime';

type DataPlan = Values<'DevSubscriptions'>;

const { ONE_DAY_MS } = dateTime;

/** The due value of a plan whose end has passed, and of one whose SIM no longer works. */
const ENDED = -1;
export const SIM_BLOCKED = -SIM_BLOCKED_DAYS_THRESHOLD - 1;

/** A data plan of which the user should hear, with the names of its vehicle. */
export type DuePlan = DataPlan & {
  /** The days left, `ENDED` or `SIM_BLOCKED`. */
  days: number;
  bikeModel: string | null;
  bikeReg: string;
};

/** Why the user should hear of a plan today: the days left, or that it has ended; null for no reason. */
export function dueValue({ sed, promtTs }: Pick<DataPlan, 'sed' | 'promtTs'>): number | null {
  const now = Date.now();
  if (now > sed) return now - sed > SIM_BLOCKED_DAYS_THRESHOLD * ONE_DAY_MS ? SIM_BLOCKED : ENDED;
  const left = Math.floor((sed - now) / ONE_DAY_MS);
  const isToldToday = promtTs > 0 && dateTime.getDayStartTS(promtTs) === dateTime.getDayStartTS();
  if (left > DURATION.WEEK && isToldToday) return null;
  return left === DURATION.MONTH || left <= DURATION.FORTNIGHT + 1 ? left : null;
}

/** The whole days from the beginning of today to an end; below 0 when it lies before. */
export const daysUntil = (end: number): number =>
  Math.floor((end - dateTime.getDayStartTS()) / ONE_DAY_MS);
