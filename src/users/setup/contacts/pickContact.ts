import { Contact } from 'expo-contacts';
import { contactsPermissionAndroid } from '../../../platform';

export interface PickedContact {
  name: string;
  numbers: readonly string[];
}

export const hasPhoneBook = true;

/** Lets the user pick somebody from the phone book; nothing when they think better of it. */
export async function pickContact(): Promise<PickedContact | undefined> {
  if (!(await contactsPermissionAndroid())) return undefined;
  const contact = await Contact.presentPicker();
  if (!contact) return undefined;
  const [name, phones] = await Promise.all([contact.getFullName(), contact.getPhones()]);
  return { name, numbers: phones.map(({ number }) => number ?? '') };
}
