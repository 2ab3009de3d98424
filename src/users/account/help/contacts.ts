import { list, record, text } from '../../../base/shapes';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { fetchContacts } from './api';

const { REACH_US_CONTACTS } = REALM_KEY_VALUE_KEYS;

/** Where users reach us unless the server names other numbers and addresses. */
const DEFAULTS = {
  helplineNumber: process.env.EXPO_PUBLIC_HELPLINE || '+915555500100',
  whatsappNumber: process.env.EXPO_PUBLIC_WHATSAPP || '+915555500101',
  dealerNumber: process.env.EXPO_PUBLIC_DEALER_HELPLINE || '+915555500102',
  emailId: process.env.EXPO_PUBLIC_SUPPORT_EMAIL || 'help@tarvo.example',
  salesEmail: process.env.EXPO_PUBLIC_SALES_EMAIL || 'sales@tarvo.example',
};
export type ReachUsDetails = typeof DEFAULTS;

/** Called by people who look at trackers before they have one. */
export const DEMO_CONTACT = process.env.EXPO_PUBLIC_DEMO_CONTACT || '+915555500103';

const isContactList = list(record({ typ: text, value: text }));

const KINDS: Readonly<Record<string, keyof ReachUsDetails>> = {
  call: 'helplineNumber',
  whatsapp: 'whatsappNumber',
  email: 'emailId',
  salesEmail: 'salesEmail',
};

export async function getReachUsContacts(): Promise<void> {
  const answer = await fetchContacts();
  if (answer.ok && isContactList(answer.data)) Realm.setKeyValue(REACH_US_CONTACTS, answer.data);
}

export function reachUsDetails(): ReachUsDetails {
  const contacts = Realm.getValueFromKeyValue(REACH_US_CONTACTS) ?? [];
  const named = contacts.flatMap(({ typ, value }) => {
    const kind = KINDS[typ];
    return kind && value ? [[kind, value] as const] : [];
  });
  return { ...DEFAULTS, ...Object.fromEntries(named) };
}
