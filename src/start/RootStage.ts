import { EVENT_TYPES } from '../base/bus';
import { CL, EE, provide, RDH, WS } from '../base/services';
import { EB, NativeBL, platform } from '../host';
import { Rides } from '../rides';
import { SETUP_STAGE, setupStage } from '../users';
import { Vehicles } from '../vehicles';
import { startManagers, stopManagers } from './managers';
import { isSignedIn } from './startStore';

/** Which of the application's three stacks is shown. */
export type Root = 'auth' | 'intermediate' | 'app';

interface Outcomes {
  /** The user and the vehicle are ready for the main screens. */
  onApp?: () => void;
  /** The vehicle still needs a step of its set-up. */
  onIntermediate?: () => void;
}

/** Follows how far the user has come, and starts what a signed-in user needs, once. */
export class RootStage {
  root: Root = 'auth';
  private areManagersStarted = false;
  private isLinkStarted = false;
  private isGreeted = false;

  /** Looks at the stored user and vehicle anew and chooses the stack. */
  evaluate({ onApp, onIntermediate }: Outcomes = {}): void {
    if (!isSignedIn()) {
      this.root = 'auth';
      this.isLinkStarted = false;
      provide({ newLogin: true });
      WS.chkjsup();
      return;
    }
    if (!this.areManagersStarted) startManagers();
    this.areManagersStarted = true;
    if (!this.isLinkStarted) EE.emitEvent(EVENT_TYPES.WS_INIT);
    this.isLinkStarted = true;
    CL.setDefaultUserProperties();

    const stage = setupStage();
    this.root = stage === SETUP_STAGE.READY ? 'app' : 'intermediate';
    if (stage === SETUP_STAGE.VEHICLE_UNFINISHED) onIntermediate?.();
    if (this.root === 'app') (onApp ?? this.greetUser)();
  }

  /** Shows the set-up steps, whoever asks for them. */
  showSetup(): void {
    this.root = 'intermediate';
  }

  /** After a sign-out the next user gets managers of their own. */
  onSignedOut(): void {
    stopManagers();
    this.areManagersStarted = false;
    this.isGreeted = false;
  }

  /** Lets the host know of the user, the vehicle and its rides. */
  greetUser = (): void => {
    this.isGreeted = true;
    WS.initBS('userAndBikeCheck');
    this.followVehicle();
    NativeBL.setRideCount(-1, -1, -1, Rides.instance.setRideCountCB);
    if (platform.isAndroid) NativeBL.ignoreBatteryOptimisation();
  };

  /** Goes on with another vehicle; the first one after a sign-in can come this way, too. */
  changeVehicle(): void {
    if (this.isGreeted) this.followVehicle();
    else this.greetUser();
  }

  /** Shows the live figures of the selected vehicle. */
  private followVehicle(): void {
    Vehicles.instance.fetchSelectedVehicle();
    RDH.init();
  }
}

const SPLASH = 3000;

/** Tells the host that the scripts run, and takes its splash screen away a little later. */
export function greetHost(): void {
  EB.sendMessageToNative({ action: 'ready' });
  setTimeout(() => EB.sendMessageToNative({ action: 'clearSplash' }), SPLASH);
}
