import './connect';
import './routes';

export { insertContacts } from './contacts/api';
export { type Entry, errorsOf } from './contacts/rules';
export { EmailVerifReminder } from './email/EmailVerifReminder';
export { INSTALLATION, INTERMEDIATE, Intermediate } from './Intermediate';
export { LogOutButton } from './LogOutButton';
export { setupNeeds } from './needs';
export {
  installationRoute,
  needsEmergencyContacts,
  SETUP_STAGE,
  setupStage,
} from './routing/rules';
export { useStep } from './routing/useStep';
