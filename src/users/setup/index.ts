import './connect';
import './routes';

export { EmailVerifReminder } from './email/EmailVerifReminder';
export { INTERMEDIATE, Intermediate } from './Intermediate';
export { splitNumber } from './mobile/rules';
export { setupNeeds } from './needs';
