import type { PhoneBookEntry } from './phoneBook';

/** A person by the whole name, whose first word is the given name. */
export function personOf(name: string, numbers: readonly string[]): PhoneBookEntry {
  const [givenName = '', ...others] = name.trim().split(/\s+/);
  return { givenName, familyName: others.join(' '), numbers };
}

/** People as they are written in the panel: a line for each, the name before the numbers. */
export const readPeople = (text: string): PhoneBookEntry[] =>
  text
    .split('\n')
    .filter((line) => line.trim())
    .map((line) => {
      const [name = '', ...numbers] = line.split(',');
      return personOf(name, numbers);
    });

export const writePeople = (people: readonly PhoneBookEntry[]): string =>
  people
    .map(({ givenName, familyName, numbers }) =>
      [`${givenName} ${familyName}`.trim(), ...numbers.map((number) => number.trim())].join(', '),
    )
    .join('\n');

/** A made-up phone book. */
export const PEOPLE = readPeople(`
Asha Sharma, +91 55555 10021, 0141 555 0121
Bina, 055555 10022
Farhan Qureshi, (55555) 10023, 55555-10024
Meenakshi Iyer, +91 55555-10025
`);
