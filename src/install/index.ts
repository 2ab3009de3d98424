/** The front door of the installation: from the box to a tracker that works. */
import './routes';

export { AudioPlayer, PlayerStates, type Speaker } from './AudioPlayer';
