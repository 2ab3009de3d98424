import './connect';

export { Common } from './Common';
export { type ReachUsDetails, reachUsDetails } from './help/contacts';
export { leavingMatters } from './logout/leavingMatters';
export { leavingChores, Sessions, stayingChores } from './logout/Sessions';
export {
  type IncompleteField,
  type ProfileActions,
  ProfileHelper,
  type ProfileRow,
} from './ProfileHelper';
export { Users } from './Users';
export { saveUser } from './user/api';
export type { EmailReminder, EmailStep } from './user/emailReminder';
export { tellLanguage } from './user/language';
