import type { PhoneBookEntry } from '../../host/contacts/phoneBook';
import { MobVal } from '../../texts/validation';

/** One number of somebody in the phone book. */
export interface ContactRow {
  initials: string;
  fullName: string;
  /** Ten digits, without the country's code. */
  number: string;
  /** Of the circle with the initials. */
  color: string;
}

/** A mobile number in its ten digits, or nothing when it is none. */
export function formatNumber(written: string): string | undefined {
  // Phones and messengers put signs between the digits that nobody sees.
  const digits = written
    .replace(/[^\d+]/g, '')
    .replace('+91', '')
    .replace(/^0/, '');
  return MobVal(digits, true, true) ? digits : undefined;
}

/** Dark enough for white initials. */
const COLOR_DIGITS = '23456';
const getRandomColor = () =>
  `#${Array.from({ length: 3 }, () => {
    const digit = COLOR_DIGITS[Math.floor(Math.random() * COLOR_DIGITS.length)]!;
    return `${Math.min(7, Number(digit))}${digit}`;
  }).join('')}`;

const initial = (name: string) => [...name][0]?.toUpperCase() ?? '';

const byInitials = (a: ContactRow, b: ContactRow) =>
  a.initials < b.initials ? -1 : a.initials > b.initials ? 1 : 0;

/** Everybody with a mobile number, once for each of theirs, by their initials. */
export const contactRows = (people: readonly PhoneBookEntry[]): ContactRow[] =>
  people
    .flatMap(({ givenName, familyName, numbers }) =>
      [...new Set(numbers.map(formatNumber))]
        .filter((number) => number !== undefined)
        .map((number) => ({
          initials: initial(givenName) + initial(familyName),
          fullName: [givenName, familyName].filter(Boolean).join(' '),
          number,
          color: getRandomColor(),
        })),
    )
    .sort(byInitials);

/** The rows whose field contains a text, each with its place in the whole list. */
export function found<Row>(
  rows: readonly Row[],
  text: string,
  field?: keyof Row,
): { row: Row; index: number }[] {
  const wanted = text.trim().toLowerCase();
  return rows
    .map((row, index) => ({ row, index }))
    .filter(({ row }) =>
      String(field ? row[field] : row)
        .toLowerCase()
        .includes(wanted),
    );
}
