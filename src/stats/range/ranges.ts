import {
  getDayStartTS,
  getFirstTsOfMonth,
  getFirstTsOfWeek,
  getFirstTsOfYear,
  getLastTsOfMonth,
  getLastTsOfYear,
} from '../../base/time/boundaries';
import { manipulateDate } from '../../base/time/moveDate';
import type { LabelKey } from '../../store';

/** From one moment until right before another, in ms. */
export interface Span {
  frTs: number;
  toTs: number;
}

/** A range of time that the user can choose. */
export interface RangeOption extends Partial<Span> {
  label: LabelKey;
  /** What the label tells besides. */
  prop?: number;
  /** The user says from when until when. */
  custom?: true;
}

/** A range that is chosen now. */
export type Chosen = RangeOption & Span;

/** Where a chosen range stands among the options; `custom` is what the user has said. */
export interface RangeSelection {
  group: string;
  range: string;
  custom?: Span;
}

interface RangeGroup {
  label: LabelKey;
  options: Readonly<Record<string, RangeOption>>;
}

/** The first moment of a day, so many days after that of a time. */
export const dayAfter = (time: number, days = 1): number =>
  manipulateDate({ days }, getDayStartTS(time))!;

/** All ranges by their groups, in the order in which they are shown, as they are at this moment. */
export function getRangeOptions(): Readonly<Record<string, RangeGroup>> {
  const now = Date.now();
  const day = (days: number) => dayAfter(now, days);
  const week = getFirstTsOfWeek(now, true);
  const month = getFirstTsOfMonth(now);
  const year = getFirstTsOfYear(now);
  return {
    day: {
      label: 'DAY',
      options: {
        TODAY: { label: 'TODAY', frTs: day(0), toTs: day(1) },
        YESTERDAY: { label: 'YESTERDAY', frTs: day(-1), toTs: day(0) },
        BEFORE_YESTERDAY: { label: 'DAY_BEFORE_YESTERDAY', frTs: day(-2), toTs: day(-1) },
      },
    },
    week: {
      label: 'WEEK',
      options: {
        THIS_WEEK: { label: 'THIS_WEEK', frTs: week, toTs: dayAfter(week, 7) },
        LAST_WEEK: { label: 'LAST_WEEK', frTs: dayAfter(week, -7), toTs: week },
        LAST_7_DAYS: { label: 'LAST_N_DAYS', prop: 7, frTs: day(-6), toTs: day(1) },
      },
    },
    month: {
      label: 'MONTH',
      options: {
        THIS_MONTH: { label: 'THIS_MONTH', frTs: month, toTs: getLastTsOfMonth(now) + 1 },
        LAST_MONTH: { label: 'LAST_MONTH', frTs: getFirstTsOfMonth(month - 1), toTs: month },
        LAST_30_DAYS: { label: 'LAST_N_DAYS', prop: 30, frTs: day(-29), toTs: day(1) },
      },
    },
    other: {
      label: 'OTHER_LABEL',
      options: {
        THIS_YEAR: { label: 'THIS_YEAR', frTs: year, toTs: getLastTsOfYear(now) + 1 },
        LAST_YEAR: { label: 'LAST_YEAR', frTs: getFirstTsOfYear(year - 1), toTs: year },
        LIFETIME: { label: 'LIFETIME', frTs: 0, toTs: now },
        CUSTOM: { label: 'CUSTOM', custom: true },
      },
    },
  };
}

/** Says what is chosen when it is the user's own range. */
export const CUSTOM = { group: 'other', range: 'CUSTOM' } as const;

/** The option for exactly this span; the user's own when there is none. */
export function optionFor({ frTs, toTs }: Span): { group: string; range: string } {
  for (const [group, { options }] of Object.entries(getRangeOptions())) {
    for (const [range, option] of Object.entries(options)) {
      if (option.frTs === frTs && option.toTs === toTs) return { group, range };
    }
  }
  return CUSTOM;
}

/** The whole calendar month or year that begins at a time and ends with a span; else nothing. */
const WHOLE = [
  { first: getFirstTsOfMonth, last: getLastTsOfMonth },
  { first: getFirstTsOfYear, last: getLastTsOfYear },
] as const;

/** The spans of the same kind before and after one: months and years as the calendar has them. */
export function neighboursOf({ frTs, toTs }: Span): { previous: Span; next: Span } {
  const whole = WHOLE.find(({ first, last }) => first(frTs) === frTs && last(frTs) === toTs - 1);
  if (whole) {
    return {
      previous: { frTs: whole.first(frTs - 1), toTs: frTs },
      next: { frTs: toTs, toTs: whole.last(toTs) + 1 },
    };
  }
  // Whole days stay whole when the clocks change between them.
  const isWholeDays = [frTs, toTs].every((time) => getDayStartTS(time) === time);
  const days = Math.round((toTs - frTs) / 86_400_000);
  const move = (time: number, by: 1 | -1) =>
    isWholeDays ? dayAfter(time, by * days) : time + by * (toTs - frTs);
  return {
    previous: { frTs: move(frTs, -1), toTs: move(toTs, -1) },
    next: { frTs: move(frTs, 1), toTs: move(toTs, 1) },
  };
}
