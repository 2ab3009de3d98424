/** The front door of the installation: from the box to a tracker that works. */
import './connect';
import './routes';

export { NimboRecharge } from './sim/NimboRecharge';
