import { getDayEndTS } from '../../base/time/boundaries';
import { getLabel } from '../../store';
import { stampToDate } from '../../texts/dateTime';
import { FIELD_TYPES, type Field } from '../form/layouts';
import { isDocument, nameOf, type Stored } from '../records/record';

interface Shown {
  text: string;
  /** The date has passed. */
  isOver?: boolean;
}

/** "5th Mar '26". */
export const dateText = (time: number): string => stampToDate(time, false, true, false, true, true);

/** Some months later; a day that the month lacks goes over into the next one. */
function monthsAfter(time: number, months: number): number {
  const date = new Date(time);
  return date.setMonth(date.getMonth() + months);
}

function reminderOf(record: Stored, now: number): Shown | undefined {
  if (isDocument(record)) return undefined;
  const { billDt, durReminder, dstReminder, reminder } = record;
  const parts = [
    durReminder ? dateText(monthsAfter(billDt, durReminder)) : '',
    dstReminder ? `${dstReminder} ${getLabel('KILOMETERS_TEXT')}` : '',
  ].filter(Boolean);
  const due = Number(reminder?.ts);
  return parts.length ? { text: parts.join(' | '), isOver: due > 0 && due < now } : undefined;
}

/** Days up to which something is valid, the day itself included. */
const LAST_DAYS = ['expDt', 'warrDt'];

/** What a field of a record says; nothing when it is not shown. */
export function shownIn(field: Field, record: Stored, now = Date.now()): Shown | undefined {
  const { key, type, prefix = '', showNull } = field;
  if (type === FIELD_TYPES.REMINDER) return reminderOf(record, now);
  const value =
    key === 'docNm' ? nameOf(record) : (record as unknown as Record<string, unknown>)[key];
  if (!value) return showNull ? { text: getLabel('NONE_GIVEN') } : undefined;
  if (type !== FIELD_TYPES.DATE) return { text: `${prefix}${value}` };
  const time = Number(value);
  return { text: dateText(time), isOver: LAST_DAYS.includes(key) && getDayEndTS(time) < now };
}
