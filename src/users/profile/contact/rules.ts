import type { Country } from '../../../store/constants';
import type { LabelKey } from '../../../store/labels';
import { EmailVal } from '../../../texts/validation';

/** Where the user can be reached: an e-mail address, or a mobile number of a country. */
export type Contact = { eml: string } | { num: string; country: Country };

export type ContactRecord = { eml: string } | { isd: string; iso: string; cmob: string };

/** The same as the server takes it; blanks between the digits mean nothing. */
export const recordOf = (contact: Contact): ContactRecord =>
  'eml' in contact
    ? { eml: contact.eml }
    : {
        isd: contact.country.isd,
        iso: contact.country.ctrc,
        cmob: contact.country.isd + contact.num.replace(/\s/g, ''),
      };

const textOf = (contact: Contact): string => {
  const record = recordOf(contact);
  return 'eml' in record ? record.eml : record.cmob;
};

/** Why this can't take the place of what is stored. */
export function findMistake(contact: Contact, stored: string): LabelKey | undefined {
  if ('eml' in contact && !EmailVal(contact.eml)) return 'INVALID_EML_MSG';
  if ('num' in contact && !contact.num.trim()) return 'EMPTY_MOB_MSG';
  return textOf(contact) === stored ? 'PLEASE_CHANGE_VALUE_TO_EDIT' : undefined;
}
