import { driveFault } from '../backup/drive.web';
import { sendHostEvent } from '../events';
import { preferences } from '../ownModules/preferences';
import { pressBack } from '../phone/backPress.web';
import { type Journey, travel } from './journey';
import { changeSurroundings, surroundings } from './surroundings';

/** What the panel can do, for tests that drive the application in a browser. */
export const tarvoHost = {
  /** Lets a message of the phone arrive, under the value that its event has on the bus. */
  send: sendHostEvent,
  surroundings: surroundings.get,
  change: changeSurroundings,
  /** Moves the phone along a route at some km/h. */
  travel: (route: Journey['route'], speed: number) =>
    changeSurroundings({
      journey: travel(route, speed, Date.now(), surroundings.get().journey),
    }),
  pressBack,
  /** Gives the account that keeps backups a fault, or takes it away. */
  setDriveFault: driveFault.set,
  /** What the application has handed over for work in the background. */
  preferences,
};

declare global {
  interface Window {
    /** Only in debug builds. */
    tarvoHost?: typeof tarvoHost;
  }
}
