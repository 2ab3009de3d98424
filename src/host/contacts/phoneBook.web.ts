import { surroundings } from '../panel/surroundings';
import type { PhoneBookEntry } from './phoneBook';

export type { PhoneBookEntry } from './phoneBook';

interface BrowserContacts {
  select(
    properties: ['name', 'tel'],
    options: { multiple: true },
  ): Promise<{ name: string[]; tel: string[] }[]>;
}

/**
 * Browsers on phones let the user choose who is handed over. Those on a desk have no phone book; what
 * stands in the panel is taken for one.
 */
export async function phoneBook(): Promise<PhoneBookEntry[] | undefined> {
  const { contacts } = navigator as { contacts?: BrowserContacts };
  if (!contacts) return [...(surroundings.get().contacts ?? [])];
  const chosen = await contacts.select(['name', 'tel'], { multiple: true });
  if (!chosen.length) return undefined;
  return chosen.map(({ name: [name = ''], tel }) => {
    const [givenName = '', ...others] = name.split(' ');
    return { givenName, familyName: others.join(' '), numbers: tel };
  });
}
