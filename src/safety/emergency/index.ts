/** Help in an emergency: calling for it, and coming to those who do. */
import './connect';
import './routes';

export { Emergency } from './Emergency';
