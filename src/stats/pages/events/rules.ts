import { getDayStartTS, getFirstTsOfMonth } from '../../../base/time/boundaries';
import { getLabel } from '../../../store';
import { type DRIVING_EVENT_KEYS, EVENT_LABELS } from '../../../store/constants';
import { counted } from '../../../texts/counted';
import { getFormattedDate } from '../../../texts/dateTime';
import { distance } from '../../../texts/units';
import type { Flavour } from '../../range/flavours';
import type { Span } from '../../range/ranges';
import { includeYear } from '../../range/texts';

export type EventKey = keyof typeof DRIVING_EVENT_KEYS;

/** The beginning of a glyph's name, which the vehicle completes. */
const DRIVING_EVENT_ICON: Readonly<Record<EventKey, string>> = {
  HARSH_ACCELERATION: 'accel-',
  SUDDEN_BRAKE: 'brake-',
  SHARP_TURN: 'turn-',
  OVERSPEED: 'overspeed-',
};

export const eventIcon = (key: EventKey, isBike: boolean): string =>
  DRIVING_EVENT_ICON[key] + (isBike ? 'bike' : 'car');

/** What an event means, in question and answer. */
export function explain(key: EventKey, isBike: boolean) {
  const { question, answer } = EVENT_LABELS[key];
  return {
    icon: eventIcon(key, isBike),
    title: getLabel(question),
    description:
      answer === 'ANS_OVERSPEED2'
        ? getLabel(answer, isBike ? '80kmph' : '100kmph')
        : getLabel(answer),
  };
}

/** A day is listed by its rides, a month by its days, and what reaches beyond by months. */
export function flavourOf({ frTs, toTs }: Span): Extract<Flavour, 'ride' | 'day' | 'month'> {
  const last = toTs - 1;
  if (getDayStartTS(frTs) === getDayStartTS(last)) return 'ride';
  return getFirstTsOfMonth(frTs) === getFirstTsOfMonth(last) ? 'day' : 'month';
}

function dateText(ts: number): string {
  const { day, month, year } = getFormattedDate(ts, true, true);
  return `${month} ${day}${includeYear(year) ? `, ${year}` : ''}`;
}

/** Tells how often something has happened on so many metres. */
export function sentenceOf(
  key: EventKey,
  count: number,
  metres: number,
  { frTs, toTs }: Span,
): string {
  const [first, last] = [dateText(frTs), dateText(toTs - 1)];
  return getLabel(
    'DRIVING_EVENT_DUR_DST_COUNT',
    first === last ? getLabel('ON_X', first) : getLabel('BETWEEN_A_AND_B', first, last),
    Number(distance(metres, 0)[0]).toLocaleString('en-IN'),
    getLabel(`${key}_VERB`),
    counted(count, 'time'),
  );
}
