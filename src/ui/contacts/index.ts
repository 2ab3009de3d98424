export { hasPhoneBook } from '../../host/contacts/phoneBook';
export { ContactPicker } from './ContactPicker';
export { pickContacts } from './pickContacts';
export type { ContactRow } from './rules';
export { formatNumber } from './rules';
