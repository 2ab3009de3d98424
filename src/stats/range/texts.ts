import { getLabel } from '../../store';
import { getFormattedDate, getWeekDay, getYear } from '../../texts/dateTime';
import type { Chosen, RangeOption, Span } from './ranges';

/** A year is told when it is not this one, or not that of the other end of a range. */
export function includeYear(year: number, other = year): boolean {
  return year !== getYear(Date.now()) || year !== other;
}

/** A date as it is told beside another one. */
function dateText(ts: number, other = ts, isFull = false): string {
  const { day, month, year } = getFormattedDate(ts, isFull, true);
  return `${month} ${day}${includeYear(year, getYear(other)) ? ` ${year}` : ''}`;
}

/** The first and the last day of a span; a single day stands alone. */
function spanText({ frTs, toTs }: Span): string | undefined {
  const last = toTs - 1;
  const [from, to] = [dateText(frTs, last), dateText(last, frTs)];
  return from === to ? undefined : `${from} - ${to}`;
}

export const optionName = ({ label, prop }: Pick<RangeOption, 'label' | 'prop'>): string =>
  prop === undefined ? getLabel(label) : getLabel(label, prop);

/** What range is looked at: its days, and its name when it has one. */
export function rangeText(range: Chosen): string {
  const days = spanText(range) ?? dateText(range.frTs, range.frTs, true);
  return range.custom ? days : `${days} (${optionName(range)})`;
}

/** Which days an option stands for. */
export function daysText(span: Span): string {
  const single = () => {
    const { month, day } = getFormattedDate(span.frTs, true, true);
    return `${getWeekDay(span.frTs / 1000)}, ${month} ${day}`;
  };
  return spanText(span) ?? single();
}

/** A day that the user has chosen. */
export const dayText = (ts: number): string => `${getWeekDay(ts / 1000)}, ${dateText(ts)}`;
