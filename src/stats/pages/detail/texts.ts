import { getLabel, type LabelKey } from '../../../store';
import * as dateTime from '../../../texts/dateTime';
import { getStatLabel } from '../../../texts/statLabels';
import type { Flavour } from '../../range/flavours';

const FLAVOURS = {
  ride: 'RIDE_WISE',
  day: 'DAY_WISE',
  week: 'WEEK_WISE',
  month: 'MONTH_WISE',
  year: 'YEAR_WISE',
} as const satisfies Record<Flavour, LabelKey>;

/** What a graph has a bar for. */
export const flavourName = (flavour: Flavour): string => getLabel(FLAVOURS[flavour]);

interface Bar {
  fromTs: number;
  toTs: number;
}
type Texts = Readonly<Record<Flavour, (from: number, last: number) => string>>;

const short = (ts: number) => dateTime.getFormattedDate(ts, false, true);
const full = (ts: number) => dateTime.getFormattedDate(ts, true, true);
const ordinal = (ts: number) => dateTime.getDateOrdinal(short(ts).day);

function clock(ts: number): string {
  const { hours, minutes, period } = dateTime.getHourMinSec(new Date(ts), true);
  return `${hours}:${String(minutes).padStart(2, '0')} ${period.toLowerCase()}`;
}

/** What stands under a bar. */
const UNDER: Texts = {
  ride: clock,
  day: (from) => `${short(from).day} ${short(from).month}`,
  week: (from, last) => `${ordinal(from)}-${ordinal(last)}\n${short(last).month}`,
  month: (from) => full(from).month,
  year: (from) => String(dateTime.getYear(from)),
};

export const getXLabel = (flavour: Flavour, { fromTs, toTs }: Bar): string =>
  UNDER[flavour](fromTs, toTs - 1);

/** What a row of the list below a chart is about. */
const IN_LIST: Texts = {
  ride: (from, last) => `${clock(from)} - ${clock(last)}`,
  day: (from) => `${dateTime.getWeekDay(from / 1000, true)}, ${full(from).month} ${full(from).day}`,
  week: (from, last) => [from, last].map((ts) => `${ordinal(ts)} ${short(ts).month}`).join(' - '),
  month: (from) => `${full(from).month} ${full(from).year}`,
  year: UNDER.year,
};

/** With its dates, a month that a range has cut does not look like a whole one. */
export function getCardLabel({ fromTs, toTs }: Bar, flavour: Flavour, showDates = false): string {
  const last = toTs - 1;
  if (flavour !== 'month' || !showDates) return IN_LIST[flavour](fromTs, last);
  return [fromTs, last].map((ts) => `${full(ts).month} ${ordinal(ts)}`).join(' - ');
}

/** The day of a ride, over the first ride of each. */
export function getDayHeading(ts: number): string {
  const { day, month, year } = full(ts);
  return `${month} ${String(day).padStart(2, '0')}' ${year}`;
}

/** A value in a tooltip or a list. */
export const getValueLabel = (value: number | string, type = ''): string =>
  getStatLabel(value, type, undefined, false, type === 'duration');
