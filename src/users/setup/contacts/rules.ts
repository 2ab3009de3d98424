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

export const isComplete = ({ nm, num }: Entry): boolean => nm !== '' && MobVal(num, true, true);

const ERRORS: Readonly<Record<number, LabelKey>> = {
  [EMG_CNT_ERR_TYPE.NUMBER]: 'INCORRECT_NUMBER_MSG',
  [EMG_CNT_ERR_TYPE.OWN_CONTACT]: 'OWN_CONTACT_ERROR',
  [EMG_CNT_ERR_TYPE.NAME]: 'EMPTY_NAME_MSG',
};

/**
 * What is wrong with each of the new contacts of a vehicle, if anything; `changed` is the id of the one
 * in whose place an entry comes.
 */
export function errorsOf(
  entries: readonly Entry[],
  vid: number,
  changed?: number,
): (LabelKey | undefined)[] {
  const known = new Set(
    Realm.objects('EmergencyContact')
      .filtered('vid == $0 && idx != $1', vid, changed ?? null)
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
