import { settings } from '../../../base/settings';
import { list, record, text } from '../../../base/shapes';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { fetchContacts } from './api';

const { REACH_US_CONTACTS } = REALM_KEY_VALUE_KEYS;

type ReachUsDetails = typeof settings.support;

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
  return { ...settings.support, ...Object.fromEntries(named) };
}
