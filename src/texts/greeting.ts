import { anything, list, number, record, type Shape, text } from '../base/shapes';
import { Realm } from '../store';
import { FIXED_GREETINGS, REALM_KEY_VALUE_KEYS } from '../store/constants';
import { appendStr } from '../store/labels';
import { getDayStartTS } from './dateTime';

interface TimeOfDay {
  h: number;
  m: number;
  s: number;
}
interface TimeSlot {
  from: TimeOfDay;
  to: TimeOfDay;
}

export interface Greeting {
  /** After each piece of the text comes the value that the key at its place names. */
  message: { en: readonly string[] };
  keys?: readonly unknown[];
  priority: number;
  /** Conditions; one that is absent or empty holds always. */
  date?: readonly { day: number; month: number; year: number }[];
  hours?: readonly TimeSlot[];
  typ?: readonly number[];
  ftyp?: readonly number[];
  hwtyp?: readonly number[];
  /** When it was shown. */
  ts?: number;
}

const timeOfDay = record({ h: number, m: number, s: number });

/** The server's greetings are kept as they came. */
const isGreetings: Shape<Greeting[]> = list(
  record(
    { message: record({ en: list(text) }), priority: number },
    {
      keys: list(anything),
      date: list(record({ day: number, month: number, year: number })),
      hours: list(record({ from: timeOfDay, to: timeOfDay })),
      typ: list(number),
      ftyp: list(number),
      hwtyp: list(number),
    },
  ),
);

interface GreetedVehicle {
  typ?: number | null;
  ftyp?: number | null;
  hwtyp?: number | null;
}

const today = ({ h, m, s }: TimeOfDay) => new Date().setHours(h, m, s, 0);

/** Whether a time lies in today's slot; its first instant is outside, its last one inside. */
export const slotInRange = (slot: TimeSlot, ts: number): boolean =>
  today(slot.from) < ts && ts <= today(slot.to);

const isOpen = <T>(allowed: readonly T[] | undefined, matches: (entry: T) => boolean) =>
  !allowed?.length || allowed.some(matches);

function isFor(greeting: Greeting, vehicle: GreetedVehicle | null | undefined): boolean {
  const now = new Date();
  const isToday = ({ day, month, year }: { day: number; month: number; year: number }) =>
    day === now.getDate() && month === now.getMonth() + 1 && year === now.getFullYear();
  return (
    isOpen(greeting.date, isToday) &&
    isOpen(greeting.hours, (slot) => slotInRange(slot, now.getTime())) &&
    isOpen(greeting.typ, (typ) => typ === vehicle?.typ) &&
    isOpen(greeting.ftyp, (ftyp) => ftyp === vehicle?.ftyp) &&
    isOpen(greeting.hwtyp, (hwtyp) => hwtyp === vehicle?.hwtyp)
  );
}

/** The priority of the greeting shown last, if that was today. */
function lastPriority(): number | undefined {
  const last = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.LAST_GREETING);
  const isOld = (last?.ts ?? Infinity) <= getDayStartTS();
  return isOld ? undefined : last?.priority;
}

function messageOf({ message, keys = [] }: Greeting, firstName: string | undefined): string {
  const pieces = message.en;
  if (pieces.length === 1) return pieces[0]!;
  return pieces.reduce(
    (whole, piece, i) => appendStr(appendStr(whole, piece), keys[i] === 'fn' ? firstName : ''),
    '',
  );
}

/** The next of the greetings that suit this moment; the caller stores it as the one shown last. */
export function getHomeGreeting(
  user: { fn: string } | null | undefined,
  vehicle: GreetedVehicle | null | undefined,
): { greeting: Greeting; message: string } {
  const stored = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.GREETINGS);
  const suitable = [...(isGreetings(stored) ? stored : []), ...FIXED_GREETINGS]
    .filter((greeting) => isFor(greeting, vehicle))
    .sort((a, b) => a.priority - b.priority);
  const last = lastPriority();
  const next = last === undefined ? undefined : suitable.find(({ priority }) => priority > last);
  const greeting = next ?? suitable[0]!;
  return { greeting, message: messageOf(greeting, user?.fn) };
}
