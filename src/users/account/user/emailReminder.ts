import { Realm, type Row } from '../../../store';
import { EML_VERIF_STEPS, REALM_KEY_VALUE_KEYS } from '../../../store/constants';

export type EmailStep = (typeof EML_VERIF_STEPS)[keyof typeof EML_VERIF_STEPS];

/** The dialog that asks for an e-mail address and its verification. */
export interface EmailReminder {
  showReminderModal(step: EmailStep): void;
  updateStats(): void;
}

const DAY = 86_400;
const WEEK = 7 * DAY;

/** What the user is to be reminded of now, if anything. */
export function dueEmailStep(
  { eml, emv }: Pick<Row<'User'>, 'eml' | 'emv'>,
  now = Math.floor(Date.now() / 1000),
): EmailStep | undefined {
  if (eml && emv) return undefined;
  const { ts = 0, checkLinkSent } =
    Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.EML_VERIF_REMINDER) ?? {};
  if (checkLinkSent && now < ts + DAY) return EML_VERIF_STEPS.EMAIL_SENT;
  if (now < ts + WEEK) return undefined;
  return eml ? EML_VERIF_STEPS.VERIFY_EMAIL : EML_VERIF_STEPS.ADD_EMAIL;
}
