import { Contact, ContactField, requestPermissionsAsync } from 'expo-contacts';
import { platform } from '../phone/platform';

/** Somebody in the phone book, with all their numbers as they were written. */
export interface PhoneBookEntry {
  givenName: string;
  familyName: string;
  numbers: readonly string[];
}

export interface PhoneBook {
  people: readonly PhoneBookEntry[];
  /** The user has picked them already, perhaps nobody. */
  areChosen?: boolean;
}

export const hasPhoneBook = true;

/** Rejects when the phone book can't be read. */
export async function readPhoneBook(_multiple = true): Promise<PhoneBook> {
  // Android has asked the user before.
  if (!platform.isAndroid && !(await requestPermissionsAsync()).granted) throw new Error('denied');
  const { GIVEN_NAME, FAMILY_NAME, PHONES } = ContactField;
  const people = await Contact.getAllDetails([GIVEN_NAME, FAMILY_NAME, PHONES] as const);
  return {
    people: people.map(({ givenName, familyName, phones }) => ({
      givenName: givenName ?? '',
      familyName: familyName ?? '',
      numbers: (phones ?? []).map(({ number }) => number ?? ''),
    })),
  };
}
