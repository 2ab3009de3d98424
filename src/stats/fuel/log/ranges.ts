import { getDayStartTS, getFirstTsOfMonth, getFirstTsOfYear } from '../../../base/time/boundaries';
import { findLabel, getLabel, type LabelKey } from '../../../store';
import { stampToDate } from '../../../texts/dateTime';
import { fillsOf } from '../figures';

/** The days that the user has chosen, from their beginning to their end, in epoch ms. */
interface Days {
  from: number;
  to: number;
}

interface RangeOfTime {
  /** What it is called in the menu. */
  title: LabelKey;
  /** What it is called once it is chosen. */
  label: () => string;
  from: () => number;
  event: 'today_sel' | 'thisMonth_sel' | 'thisYear_sel' | 'all_sel';
}

/** The ranges that go on until now. */
export const RANGES = {
  today: {
    title: 'TODAY',
    label: () => getLabel('TODAY'),
    from: getDayStartTS,
    event: 'today_sel',
  },
  month: {
    title: 'THIS_MONTH',
    label: () => findLabel(`MONTH_${new Date().getMonth()}`) ?? '',
    from: getFirstTsOfMonth,
    event: 'thisMonth_sel',
  },
  year: {
    title: 'THIS_YEAR',
    label: () => String(new Date().getFullYear()),
    from: getFirstTsOfYear,
    event: 'thisYear_sel',
  },
  all: { title: 'ALL', label: () => getLabel('ALL'), from: () => 1, event: 'all_sel' },
} as const satisfies Record<string, RangeOfTime>;

export type Range = keyof typeof RANGES | Days;

export const labelOf = (range: Range): string =>
  typeof range === 'string'
    ? RANGES[range].label()
    : `${stampToDate(range.from)}  ➔  ${stampToDate(range.to)}`;

/** The fill-ups of a vehicle within a range, the newest first. */
export const fillsIn = (vid: number, range: Range) => {
  const { from, to } =
    typeof range === 'string' ? { from: RANGES[range].from(), to: Date.now() } : range;
  return fillsOf(vid).filtered('fdt >= $0 AND fdt <= $1', from, to);
};
