import type { EventPayloads } from '../../base/bus';
import type { EventTable } from '../../base/bus/listen';
import { Manager } from '../../base/Manager';
import { observable } from '../../base/observable';
import { alertDialog, CL } from '../../base/services';
import { showToast } from '../../host';
import { checkLocationServicePerm } from '../../platform';
import { getLabel } from '../../store';
import { NOTIF_TYPE } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { openPage } from '../../ui/navigation';
import { isEmergencyActive } from './api';
import { openCountDown } from './countDown/CountDown';
import { victimIn } from './people';
import {
  emergencyInProgress,
  forgetEmergency,
  hasOwnCall,
  isCalling,
  isFresh,
  keepOwnCall,
} from './progress';
import { tell } from './tell';

/** Time for the connection to come up, in ms. */
const SETTLING = 2000;

/** One that was on when the application last knew may last longer than one is kept over a restart. */
const isStillOn = (emergency: { ts: number }): boolean =>
  isFresh(emergency) || EmergencyButton.instance.isInProgress.get();

/**
 * Somebody near needs help: opens the notification's request. Two may need help at one place: whoever
 * calls for it is asked for none, and whoever is on the way to somebody goes on.
 */
export function answerCallForHelp(notification: EventPayloads['NEW_NOTIF_SHOW'][0]): void {
  const victim = victimIn(notification.victim);
  if (!notification.vid || notification.t !== NOTIF_TYPE.SOS_NOTIF || !victim) return;
  const emergency = emergencyInProgress();
  const isTaken =
    emergency &&
    isStillOn(emergency) &&
    ('isVictim' in emergency || emergency.data.isRequestAccepted);
  if (isCalling() || isTaken) return;
  openPage('EmergencyAlertResponder', { ...notification, victim });
}

/** What the emergency button does: it calls for help, or leads back to the emergency that is on. */
export class EmergencyButton extends Manager<EmergencyButton>() {
  protected override readonly events: EventTable = {
    SET_SOS_BTN_STATE: this.onState,
    WS_ONLINE_STATE: this.onOnline,
    TERMINATE_EMERGENCY: this.onTerminated,
    NEW_NOTIF_SHOW: answerCallForHelp,
  };
  readonly isInProgress = observable(false);
  private isOpening = false;
  /** The server has not yet said whether the kept emergency is still on. */
  private isUnsure = false;
  private settling?: ReturnType<typeof setTimeout>;

  override init(): void {
    super.init();
    this.settling = setTimeout(() => this.restore(), SETTLING);
  }

  override deinit(): void {
    super.deinit();
    clearTimeout(this.settling);
  }

  async press(): Promise<void> {
    if (currentUser()?.isSosOff) {
      tell('EMER_FEAT_OFF');
      return;
    }
    if (this.isOpening) return;
    this.isOpening = true;
    const isUsable = await checkLocationServicePerm().finally(() => {
      this.isOpening = false;
    });
    if (!isUsable) return;
    // Right after a restart the server has not confirmed the call yet; that is no reason for another one.
    if (hasOwnCall()) this.isInProgress.set(true);
    const events = CL.analyticsEvents.button_click;
    const isInProgress = this.isInProgress.get();
    CL.logCustom(
      isInProgress ? events.inprogress_emergency_dashboard : events.start_emergency_dashboard,
    );
    if (isInProgress) this.goBack();
    else openCountDown();
  }

  private goBack(): void {
    const emergency = emergencyInProgress();
    if (!emergency) {
      forgetEmergency();
      alertDialog({ title: getLabel('EMR_ALERT_CANCEL') });
    } else if ('isVictim' in emergency) openPage('EmergencyAlertOrigin', { skipInit: true });
    else openPage('EmergencyAlertResponder', { skipInit: true, ...emergency.data });
  }

  /** The application may have been closed, or not connected, in the middle of an emergency. */
  private async restore(): Promise<void> {
    const emergency = emergencyInProgress();
    if (!emergency || !isStillOn(emergency) || isCalling()) return;
    const isOwn = 'isVictim' in emergency;
    const wasUnsure = isOwn && emergency.isUnsure;
    const calling = isOwn ? (currentUser()?.idx ?? 0) : emergency.data.victim.uid;
    const outcome = await isEmergencyActive(calling);
    // The user has gone on meanwhile.
    if (isCalling() || emergencyInProgress()?.ts !== emergency.ts) return;
    this.isUnsure = !outcome.ok;
    // Whoever may have called for help finds back to that call without a connection, too.
    if (!outcome.ok) this.isInProgress.set(isOwn || this.isInProgress.get());
    else if (!outcome.data) {
      forgetEmergency();
      if (isOwn) tell(wasUnsure ? 'EMER_NOT_CALLED' : 'EMER_ALERT_CANCEL_REQ');
    } else if (wasUnsure) {
      keepOwnCall({ ts: emergency.ts });
      showToast(getLabel('EMER_GOES_ON'), true);
    } else this.isInProgress.set(true);
  }

  /** What happened without a connection may have been missed. */
  private onOnline(isOnline: boolean): void {
    if (isOnline && (this.isUnsure || this.isInProgress.get())) void this.restore();
  }

  /** The page of the own call says it itself. A request that is over must not keep others away. */
  private onTerminated(victimId?: number | null): void {
    const emergency = emergencyInProgress();
    if (!emergency) return;
    const isOwn = 'isVictim' in emergency;
    if (isOwn && isCalling()) return;
    const calling = isOwn ? currentUser()?.idx : emergency.data.victim.uid;
    if (victimId !== calling && !(isOwn && victimId == null)) return;
    forgetEmergency();
    if (isOwn) tell('EMER_ALERT_CANCEL_REQ');
  }

  private onState(state: 'emergencyOn' | 'emergencyOff'): void {
    this.isInProgress.set(state === 'emergencyOn');
  }
}
