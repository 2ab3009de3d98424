import { MC } from '../../base/services';
import { showToast } from '../../host';
import { ContactPicker } from './ContactPicker';
import type { ContactRow } from './rules';

/** Lets the user pick so many people from the phone book, in an overlay of its own. */
export const pickContacts = (
  key: string,
  limit: number,
  onPick: (contacts: ContactRow[]) => void,
): void =>
  MC.open({
    key,
    content: (
      <ContactPicker
        limit={limit}
        persistSelections={false}
        onContactsSelect={onPick}
        onError={(text) => showToast(text, true)}
        onPickerClose={() => MC.close(key)}
      />
    ),
  });
