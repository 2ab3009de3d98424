/*
 * Acts on server events about trackers, data plans and warranties, and offers the screens one
 * object for installation, calibration, pairing and remote help. Incoming records go to the store
 * first; then the notices that depend on them are judged again, and only then are listeners or
 * dialogs called. A single `Resources` object serves the installation methods, so what one call
 * loads is what the manual, video, audio and picture getters read afterwards. Many members are
 * imported functions put on the class as they are, so their work is done in those modules.
 */
import { EVENT_TYPES, type EventTable, type ServerRecord } from '../base/bus';
import { Manager } from '../base/Manager';
import { EE } from '../base/services';
import { settings } from '../base/settings';
import { initiateSubscriptionPayment } from '../payments';
import { getLabel, Realm, type Row, type Rows, type Values } from '../store';
import { selectedVehicle } from '../store/selected';
import { fetchProduct, fetchTutorials, uploadPicture } from './installation/api';
import { mapDevice } from './installation/mapDevice';
import { type GuidedVehicle, Resources } from './installation/Resources';
import { tellBeginning, updateInstallationStage, updateInstStage } from './installation/stages';
import { continueInstallation, startInstallation, type Way } from './installation/start';
import {
  checkNotice,
  checkSubscription,
  openSubscriptionModal,
  PlanNotices,
} from './plans/PlanNotices';
import { duePlans, planStatus, plansOfDevices, storePlans, storeWarranties } from './plans/plans';
import { dueValue } from './plans/rules';
import * as api from './tracker/api';
import { openCalibrationDialog } from './tracker/CalibrationDialog';
import { showDeviceNotice } from './tracker/notice';
import { markPairing, markUnpairing } from './tracker/pairing';
import { RemoteHelp } from './tracker/RemoteHelp';
import { storeDevices } from './tracker/received';
import { getNimboWhatsappSupportMessage, nimboRecharge } from './tracker/simSupport';
import { forgetDevice } from './tracker/unmapping';

/** The trackers in the user's vehicles, with their data plans and warranties. */
export class Devices extends Manager<Devices>() {
  protected override readonly events: EventTable = {
    UN_MAP: this.onUnmap,
    SAVE_DEV_IN_REALM: this.saveDevices,
    SAVE_SUBS_IN_REALM: this.saveSubscriptionData,
    SAVE_WARRANTY_IN_REALM: storeWarranties,
    // Arrow functions put off reading `resources` and `remoteHelp` until an event comes. Class
    // fields are set from top to bottom and those two stand further down, so reading them directly
    // here would give undefined. The methods named above have no such limit, as they are on the
    // prototype already.
    REFRESH_BIKES: () => this.resources.renew(),
    REQUEST_RS: (device) => this.remoteHelp.request(device),
    DENY_RS: () => this.remoteHelp.deny(),
    // Only the change to online counts; a payload of false does nothing.
    WS_ONLINE_STATE: (isOnline) => isOnline && this.tellOfInstallations(),
  };

  /** Live rows. */
  readonly devsInRealm: Rows<'Device'> = Realm.objects('Device');

  /**
   * The DEVICES event goes out last, after storing and after the notice check, and carries the
   * server's records as they came, not the stored rows.
   */
  saveDevices(records: ServerRecord[]): void {
    storeDevices(records);
    checkNotice();
    EE.emitEvent(EVENT_TYPES.DEVICES, records);
  }

  /** Forgets a tracker that the server has taken off its vehicle. */
  unMapChores(device: Row<'Device'>, keepsSelection = false): void {
    // The tracker is forgotten before the two checks, so that they judge by what the store holds
    // afterwards.
    forgetDevice(device, keepsSelection);
    this.checkDevsToSetInfoBar();
    checkNotice();
  }

  /**
   * An unknown `devId` is passed over without an error, so the same message may come twice. The
   * true asks `forgetDevice` to keep the selection, which the default of `unMapChores` does not.
   */
  private onUnmap({ devId }: { devId: number }): void {
    const device = Realm.objectForPrimaryKey('Device', devId);
    if (device) this.unMapChores(device, true);
  }

  readonly saveAdcValue = api.saveAdcValue;
  readonly updateBatteryMode = api.saveBatteryMode;

  // Calibration
  setClbdInRealm(did: number, clbd: boolean, refreshesBar = false): void {
    const device = Realm.objectForPrimaryKey('Device', did);
    if (!device) return;
    Realm.write(() => {
      device.clbd = clbd;
    });
    // This comes after the write because the bar is decided from the live rows. By default the bar
    // stays as it is, and a caller that changes `clbd` without the flag has to refresh it
    // separately.
    if (refreshesBar) this.checkDevsToSetInfoBar();
  }

  /** Keeps a notice on every screen while a tracker still has to learn about its vehicle. */
  checkDevsToSetInfoBar(hides = false): void {
    // One tracker with `clbd` false is enough: with three rows of which one is false, the length
    // is 1 and the notice is due. `hides` overrules the rows for this call alone; the next call
    // without it counts them again.
    const isDue = !hides && this.devsInRealm.filtered('clbd == false').length > 0;
    const notice = {
      text: getLabel('NOT_CALIBRATED'),
      button: { text: getLabel('CALIBRATE_BUTTON'), onPress: this.onClbInfoBarPress },
    };
    // Passing undefined under the same key stands for having no calibration notice, so each call
    // settles the state in full, whichever way it turns out.
    showDeviceNotice('CALIBRATION', isDue ? notice : undefined);
  }

  onClbInfoBarPress = (): void =>
    // A page that is in view already is not opened a second time.
    openCalibrationDialog(() => EE.emitEvent(EVENT_TYPES.NAV_GOTO, 'VehSettings'));

  // Installation
  private readonly resources = new Resources();

  /** Ends also when nothing came; then the installation goes on without. */
  getInstallationResources(vehicle?: GuidedVehicle): Promise<boolean> {
    return this.resources.load(vehicle);
  }
  getUserManualLink(): string | undefined {
    return this.resources.manual;
  }
  getInstallationVideoLink(): string | undefined {
    return this.resources.video;
  }
  getCurrAudio(key: string, language?: string): string | undefined {
    return this.resources.audio(key, language);
  }
  getDeviceImages(vehicle: GuidedVehicle) {
    return this.resources.pictures(vehicle);
  }
  startInstallation(vehicle: Values<'Bikes'>, way: Way): Promise<void> {
    return startInstallation(vehicle, way, this.resources);
  }
  continueInstallation(vehicle: Values<'Bikes'>, way: Way): Promise<void> {
    return continueInstallation(vehicle, way, this.resources);
  }
  /**
   * Runs on each connection, not just the first, and goes through the stored vehicles that have a
   * tracker, that is, whose `did` is not null.
   */
  private tellOfInstallations(): void {
    for (const { idx } of Realm.objects('Bikes').filtered('did != null')) tellBeginning(idx);
  }
  readonly uploadImage = uploadPicture;
  readonly getProductDets = fetchProduct;
  readonly mapDevice = mapDevice;
  readonly updateInstStage = updateInstStage;
  readonly updateInstallationStage = updateInstallationStage;
  getVideoTutorial() {
    // With no vehicle selected, `hwtyp` is undefined and the tutorials are still asked for.
    return fetchTutorials(selectedVehicle()?.hwtyp);
  }

  // Trackers with a SIM card of their own
  readonly nimboSupport = settings.nimboSupport;
  readonly nimboRecharge = nimboRecharge;
  readonly getNimboWhatsappSupportMessage = getNimboWhatsappSupportMessage;

  // Internet for the tracker, and help from afar
  readonly markPairing = markPairing;
  readonly markUnpairing = markUnpairing;
  private readonly remoteHelp = new RemoteHelp();

  override deinit(): void {
    super.deinit();
    this.remoteHelp.end();
  }

  // Data plans and warranties
  readonly initiateSubscriptionPayment = initiateSubscriptionPayment;
  private readonly planNotices = new PlanNotices();

  /**
   * The dialog needs both: `storePlans` must report a change and the caller must have set
   * `showsExpiry`. The notice is judged again even when nothing changed.
   */
  saveSubscriptionData(records: readonly ServerRecord[], showsExpiry = false): void {
    const isChanged = storePlans(records);
    checkNotice();
    if (isChanged && showsExpiry) this.showDevSubscription(true);
  }

  readonly saveWarrantyData = storeWarranties;
  readonly getAllDevSubscriptions = plansOfDevices;
  readonly getSubscriptionStatus = planStatus;
  readonly getSubExpiredDetails = duePlans;
  readonly checksToShowSubs = dueValue;
  /**
   * `planNotices` has to stay declared above this line and the next, since both read it while the
   * object is being built.
   */
  readonly showDevSubscription = this.planNotices.show;
  readonly showDevSubAlert = this.planNotices.tell;
  readonly checkSubscription = checkSubscription;
  readonly openSubscriptionModal = openSubscriptionModal;
}
