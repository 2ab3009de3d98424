import type { LabelKey, Values } from '../../store';
import { INDIA } from '../../store/constants/callingCodes';
import { type Entry, errorsOf } from '../../users';

export type Contact = Values<'EmergencyContact'>;

/** So many people are called for a vehicle at most. */
export const MOST = 3;

/** A contact as a form holds it. A number from abroad keeps its code, and so is seen to be one. */
export const entryOf = ({ nm, cmob }: Contact): Entry => ({
  nm,
  num: cmob.startsWith(INDIA.isd) ? cmob.slice(INDIA.isd.length) : cmob,
});

/** Why an entry can't be one of a vehicle's contacts, in the place of another if one is given. */
export function mistakeIn(entry: Entry, vid: number, changed?: Contact): LabelKey | undefined {
  const [mistake] = errorsOf([entry], vid, changed?.idx);
  if (mistake || !changed) return mistake;
  const before = entryOf(changed);
  const isSame = before.nm === entry.nm && before.num === entry.num;
  return isSame ? 'EMERGENCY_CONTACT_ALREADY_EXISTS' : undefined;
}
