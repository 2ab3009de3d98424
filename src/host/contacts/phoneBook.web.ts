import { settings } from '../../base/settings';
import { surroundings } from '../panel/surroundings';
import { PEOPLE, personOf } from './people';
import type { PhoneBook } from './phoneBook';

export type { PhoneBookEntry } from './phoneBook';

interface BrowserContacts {
  select(
    properties: ['name', 'tel'],
    options: { multiple: boolean },
  ): Promise<{ name?: string[]; tel?: string[] }[]>;
}

/** Browsers on phones let the user pick who is handed over; those on a desk have nobody. */
const { contacts } = navigator as { contacts?: BrowserContacts };

export const hasPhoneBook = contacts !== undefined || settings.buildKind === 'debug';

/** Where the browser has no phone book, the panel's is read. */
export async function readPhoneBook(multiple = true): Promise<PhoneBook> {
  if (!contacts) return { people: surroundings.get().contacts ?? PEOPLE };
  const chosen = await contacts.select(['name', 'tel'], { multiple });
  const people = chosen.map(({ name: [name = ''] = [], tel = [] }) => personOf(name, tel));
  return { people, areChosen: true };
}
