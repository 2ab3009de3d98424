import type { PickedContact } from './phoneBook';

interface PhoneBook {
  select(properties: ['name', 'tel']): Promise<{ name?: string[]; tel?: string[] }[]>;
}

/** Browsers on phones have one, those on a desk mostly don't. */
const phoneBook = (navigator as { contacts?: PhoneBook }).contacts;
export const hasPhoneBook = phoneBook !== undefined;

export async function openPhoneBook(): Promise<PickedContact | undefined> {
  const [contact] = (await phoneBook?.select(['name', 'tel'])) ?? [];
  return contact && { name: contact.name?.[0] ?? '', numbers: contact.tel ?? [] };
}
