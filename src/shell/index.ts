import './routes';
import './settings/notifications/connect';

export { AppStack } from './AppStack';
export { Backup } from './backup/Backup';
export { navigators } from './navigators';
export { shellNeeds } from './needs';
