import type { Country } from '../../../store/constants';
import { INDIA } from '../../../store/constants/callingCodes';
import type { LabelKey } from '../../../store/labels';
import { EmailVal, MobVal } from '../../../texts/validation';

/** Where the user can be reached: an e-mail address, or a mobile number of a country. */
export type Contact = { eml: string } | { num: string; country: Country };

type ContactRecord = { eml: string } | { isd: string; iso: string; cmob: string };

/** With its calling code, once, though it may have been typed or pasted with it. */
const wholeNumber = (num: string, { isd }: Country): string =>
  isd + num.replace(/[^\d+]/g, '').replace(isd, '');

const isNumber = (cmob: string, { ctrc }: Country): boolean =>
  ctrc === INDIA.ctrc ? MobVal(cmob, true) : /^\+\d+$/.test(cmob);

/** The same as the server takes it. */
export const recordOf = (contact: Contact): ContactRecord =>
  'eml' in contact
    ? { eml: contact.eml }
    : {
        isd: contact.country.isd,
        iso: contact.country.ctrc,
        cmob: wholeNumber(contact.num, contact.country),
      };

export const textOf = (contact: Contact): string => {
  const record = recordOf(contact);
  return 'eml' in record ? record.eml : record.cmob;
};

/** Why this can't take the place of what is stored. */
export function findMistake(contact: Contact, stored: string): LabelKey | undefined {
  if ('eml' in contact && !EmailVal(contact.eml)) return 'INVALID_EML_MSG';
  if ('num' in contact && !contact.num.trim()) return 'EMPTY_MOB_MSG';
  const text = textOf(contact);
  if ('num' in contact && !isNumber(text, contact.country)) return 'MOBILE_ERROR';
  return text === stored ? 'PLEASE_CHANGE_VALUE_TO_EDIT' : undefined;
}
