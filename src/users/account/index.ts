import './connect';

export { type Answer, answerOf, ask, didWork, failureText } from './answers';
export { Common } from './Common';
export { type ReachUsDetails, reachUsDetails } from './help/contacts';
export { leavingChores, Sessions } from './logout/Sessions';
export {
  type IncompleteField,
  type ProfileActions,
  ProfileHelper,
  type ProfileRow,
} from './ProfileHelper';
export {
  needsEmergencyContacts,
  needsMobileVerification,
  SETUP_STAGE,
  type SetupStage,
  setupStage,
} from './rules';
export { Users } from './Users';
export { saveUser } from './user/api';
export type { EmailReminder, EmailStep } from './user/emailReminder';
