import { EB } from '../../host';
import { Realm } from '../../store';
import { EVENT_TYPES } from '../bus';
import { EE, provide, WS } from '../services';
import { signedIn } from './loadSignedIn';

/** Which of the application's three stacks is shown. */
export type Root = 'auth' | 'intermediate' | 'app';

interface Outcomes {
  /** The user and the vehicle are ready for the main screens. */
  onApp?: () => void;
  /** The vehicle still needs a step of its set-up. */
  onIntermediate?: () => void;
}

/** The user on this phone, if somebody has signed in. */
export const isSignedIn = (): boolean => !!Realm.objects('User').at(0)?.isCurr;

/**
 * Follows how far the user has come, and starts what a signed-in user needs, once. That has to be
 * loaded before.
 */
export class RootStage {
  root: Root = 'auth';
  private areManagersStarted = false;
  private isLinkStarted = false;

  /** Looks at the stored user and vehicle anew and chooses the stack. */
  evaluate({ onApp, onIntermediate }: Outcomes = {}): void {
    if (!isSignedIn() || !signedIn) {
      this.root = 'auth';
      this.isLinkStarted = false;
      provide({ newLogin: true });
      WS.chkjsup();
      return;
    }
    const { handOverVehicle, SETUP_STAGE, setupStage, startManagers } = signedIn;
    if (!this.areManagersStarted) startManagers();
    this.areManagersStarted = true;
    if (!this.isLinkStarted) EE.emitEvent(EVENT_TYPES.WS_INIT);
    this.isLinkStarted = true;

    const stage = setupStage();
    this.root = stage === SETUP_STAGE.READY ? 'app' : 'intermediate';
    if (stage === SETUP_STAGE.VEHICLE_UNFINISHED) onIntermediate?.();
    if (this.root === 'app') (onApp ?? handOverVehicle)();
  }

  /** Shows the set-up steps, whoever asks for them. */
  showSetup(): void {
    this.root = 'intermediate';
  }

  /** After a sign-out the next user gets managers of their own. */
  onSignedOut(): void {
    signedIn?.stopManagers();
    this.areManagersStarted = false;
  }
}

const SPLASH = 3000;

/** Tells the host that the scripts run, and takes its splash screen away a little later. */
export function greetHost(): void {
  EB.sendMessageToNative({ action: 'ready' });
  setTimeout(() => EB.sendMessageToNative({ action: 'clearSplash' }), SPLASH);
}
