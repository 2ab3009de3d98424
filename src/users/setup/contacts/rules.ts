import { Realm } from '../../../store';
import { EMG_CNT_ERR_TYPE } from '../../../store/constants';
import { INDIA } from '../../../store/constants/callingCodes';
import type { LabelKey } from '../../../store/labels';
import { EmContactVal, MobVal } from '../../../texts/validation';

export interface Entry {
  nm: string;
  /** Without the calling code. */
  num: string;
}

const isLocalNumber = (num: string) => MobVal(num, true, true);

export const isComplete = ({ nm, num }: Entry): boolean => nm !== '' && isLocalNumber(num);

/** The mobile numbers of a phone-book entry, as they are typed here. */
export const localNumbers = (numbers: readonly string[]): string[] => {
  const typed = numbers.map((number) => number.replace(/[\s()-]/g, '').replace(/^(\+91|0)/, ''));
  return [...new Set(typed.filter(isLocalNumber))];
};

const ERRORS: Readonly<Record<number, LabelKey>> = {
  [EMG_CNT_ERR_TYPE.NUMBER]: 'INCORRECT_NUMBER_MSG',
  [EMG_CNT_ERR_TYPE.OWN_CONTACT]: 'OWN_CONTACT_ERROR',
  [EMG_CNT_ERR_TYPE.NAME]: 'EMPTY_NAME_MSG',
};

/** What is wrong with each of the new contacts of a vehicle, if anything. */
export function errorsOf(entries: readonly Entry[], vid: number): (LabelKey | undefined)[] {
  const known = new Set(
    Realm.objects('EmergencyContact')
      .filtered('vid == $0', vid)
      .map(({ cmob }) => cmob),
  );
  return entries.map(({ nm, num }) => {
    const { err } = EmContactVal(INDIA.isd, num, nm, true);
    if (err) return ERRORS[err];
    if (known.has(INDIA.isd + num)) return 'EMERGENCY_CONTACT_ALREADY_EXISTS';
    known.add(INDIA.isd + num);
    return undefined;
  });
}
