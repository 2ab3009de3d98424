import './connect';

export { Common } from './Common';
export type { UserIssue } from './help/api';
export { reachUsDetails } from './help/contacts';
export type { PendingIssue } from './help/SupportIssues';
export { leavingMatters } from './logout/leavingMatters';
export { leavingChores, Sessions, stayingChores } from './logout/Sessions';
export { getOfferPopupRemainingDays } from './offers/remainingDays';
export type { DeliveryAddress } from './orders/api';
export { ProfileHelper, type ProfileRow } from './ProfileHelper';
export { Users } from './Users';
export { saveUser } from './user/api';
export type { EmailReminder, EmailStep } from './user/emailReminder';
export { tellLanguage } from './user/language';
