import './connect';
import './routes';

export { EmailVerifReminder } from './email/EmailVerifReminder';
export { INTERMEDIATE, Intermediate } from './Intermediate';
export { setupNeeds } from './needs';
export { needsEmergencyContacts, SETUP_STAGE, setupStage } from './routing/rules';
