import { Contact, ContactField } from 'expo-contacts';

/** Somebody in the phone book, with all their numbers as they were written. */
export interface PhoneBookEntry {
  givenName: string;
  familyName: string;
  numbers: readonly string[];
}

/**
 * Everybody in the phone book, or nothing when the user chose to hand nobody over. Rejects when it
 * can't be read.
 */
export async function phoneBook(): Promise<PhoneBookEntry[] | undefined> {
  const { GIVEN_NAME, FAMILY_NAME, PHONES } = ContactField;
  const people = await Contact.getAllDetails([GIVEN_NAME, FAMILY_NAME, PHONES] as const);
  return people.map(({ givenName, familyName, phones }) => ({
    givenName: givenName ?? '',
    familyName: familyName ?? '',
    numbers: (phones ?? []).map(({ number }) => number ?? ''),
  }));
}
