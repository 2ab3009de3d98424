import './labels';
import './account/labels';
import './backup/labels';
import './home/labels';
import './settings/labels';
import './routes';

export { AppStack } from './AppStack';
export { Backup } from './backup/Backup';
export { navigators } from './navigators';
export { helpShell, type ShellNeeds } from './needs';
