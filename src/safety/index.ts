/** The front door of what guards vehicles and calls for help. */
import './connect';
import './routes';

export { Emergency } from './emergency';
