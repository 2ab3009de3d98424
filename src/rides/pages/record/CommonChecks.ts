import { listen } from '../../../base/bus';
import { EB } from '../../../host';
import { checkLocationServicePerm, checkLocationStatus } from '../../../platform';
import { getLabel, type LabelKey } from '../../../store';
import { closeDialog, showDialog } from '../../../ui/dialogs';

const actions = { senCheckRes: 'sensorCheckRes', loc: 'location' } as const;
type Check = (typeof actions)[keyof typeof actions];
type Listener = (isUsable: boolean) => void;

const KEY = 'checkSensorModal';

/**
 * Whether the phone can tell where it is also while the application is closed, after asking for what is
 * missing. Phones grant that only to an application that may know it while it is open.
 */
const mayLocateAlways = async (feature?: string): Promise<boolean> =>
  (await checkLocationServicePerm()) &&
  (await checkLocationServicePerm({ background: true, feature }));

/** Finds out whether the phone can tell where it is and whether it notices a fall. */
class CommonChecks {
  readonly actions = actions;
  readonly actionListners: Record<Check, Listener[]> = { sensorCheckRes: [], location: [] };
  /** The user does not want to wait for the check of the sensors that runs. */
  sensorCheckCancelled = false;

  private readonly stopListening = listen({
    CHECK_SENSOR_RES: (areUsable) => this.onSensors(areUsable),
  });

  addActionListner(check: Check, listener: Listener): void {
    const listeners = this.actionListners[check];
    if (!listeners.includes(listener)) listeners.push(listener);
  }

  removeActionListener(check: Check, listener: Listener): void {
    this.actionListners[check] = this.actionListners[check].filter((one) => one !== listener);
  }

  callActionListeners(check: Check, isUsable: boolean): void {
    for (const listener of this.actionListners[check]) listener(isUsable);
  }

  /** Asks the user for what is missing; `feature` names what needs it. */
  async enableLoc(callback?: Listener, feature?: string): Promise<void> {
    const isUsable = await mayLocateAlways(feature);
    callback?.(isUsable);
    this.callActionListeners(actions.loc, isUsable);
  }

  /** Asks nobody. */
  async checkLoc(callback?: Listener): Promise<void> {
    const isUsable = await checkLocationStatus();
    callback?.(isUsable);
    this.callActionListeners(actions.loc, isUsable);
  }

  checkSensors(): void {
    this.sensorCheckCancelled = false;
    this.show('SENSOR_CHECK_DESC');
    EB.sendMessage({ action: 'checkSensors' });
  }

  dispose(): void {
    this.stopListening();
    this.actionListners.sensorCheckRes = [];
    this.actionListners.location = [];
    if (instance === this) instance = undefined;
  }

  private onSensors(areUsable: boolean): void {
    const isPassed = areUsable && !this.sensorCheckCancelled;
    if (isPassed) closeDialog(KEY);
    else if (!this.sensorCheckCancelled) this.show('SENSOR_CHECK_ERR', true);
    this.callActionListeners(actions.senCheckRes, isPassed);
  }

  private show(text: LabelKey, isOpen = false): void {
    const cancel = () => {
      this.sensorCheckCancelled = true;
    };
    const dialog = {
      title: getLabel('CHK_SENSORS_HEADING'),
      body: { text: getLabel(text) },
      dismissable: false,
      onBackPress: cancel,
      butConfig: { mkey: KEY, buttons: [{ title: getLabel('CANCEL_BUTTON'), onPress: cancel }] },
    };
    showDialog(dialog, isOpen);
  }
}

let instance: CommonChecks | undefined;

/** The checks that all share; with `renew` new ones take their place. */
export function getCheckInstance(renew = false): CommonChecks {
  if (renew) instance?.dispose();
  instance ??= new CommonChecks();
  return instance;
}
