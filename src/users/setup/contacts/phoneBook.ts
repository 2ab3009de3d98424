import { Contact } from 'expo-contacts';
import { contactsPermissionAndroid } from '../../../platform';

export interface PickedContact {
  name: string;
  numbers: readonly string[];
}

export const hasPhoneBook = true;

/** Opens the phone book; nothing is picked when the user thinks better of it. */
export async function openPhoneBook(): Promise<PickedContact | undefined> {
  if (!(await contactsPermissionAndroid())) return undefined;
  const contact = await Contact.presentPicker();
  if (!contact) return undefined;
  const [name, phones] = await Promise.all([contact.getFullName(), contact.getPhones()]);
  return { name, numbers: phones.map(({ number }) => number ?? '') };
}
