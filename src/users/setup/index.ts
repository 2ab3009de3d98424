import './connect';
import './labels';
import './routes';

export { EmailVerifReminder } from './email/EmailVerifReminder';
export { INTERMEDIATE, Intermediate } from './Intermediate';
export { splitNumber } from './mobile/rules';
export { helpSetup, type SetupNeeds } from './needs';
