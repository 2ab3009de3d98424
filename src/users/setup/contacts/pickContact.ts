import { CL } from '../../../base/services';
import { showToast } from '../../../host';
import { getLabel } from '../../../store/labels';
import { openPhoneBook, type PickedContact } from './phoneBook';

let isOpen = false;

/** Lets the user pick somebody from the phone book, which refuses to open twice. */
export async function pickContact(onPick: (contact: PickedContact) => void): Promise<void> {
  if (isOpen) return;
  isOpen = true;
  try {
    const contact = await openPhoneBook();
    if (contact) onPick(contact);
  } catch (error) {
    CL.logException('Picking a contact', error);
    showToast(getLabel('SOMETHING_WRONG'), true);
  }
  isOpen = false;
}
