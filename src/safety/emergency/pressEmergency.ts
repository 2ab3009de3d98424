import { CL } from '../../base/services';
import { checkLocationServicePerm } from '../../platform';
import { currentUser } from '../../store/selected';
import { openPage } from '../../ui/navigation';
import { openCountDown } from './countDown/CountDown';
import { Emergency } from './Emergency';
import { tell } from './tell';

let isOpening = false;

/** What the emergency button does: it calls for help, or leads back to the emergency that is on. */
export async function pressEmergency(): Promise<void> {
  if (currentUser()?.isSosOff) {
    tell('EMER_FEAT_OFF');
    return;
  }
  if (isOpening) return;
  isOpening = true;
  const isUsable = await checkLocationServicePerm({ isPatient: true }).finally(() => {
    isOpening = false;
  });
  if (!isUsable) return;
  const events = CL.analyticsEvents.button_click;
  const { isInProgress, situation } = Emergency.instance;
  if (!isInProgress) {
    CL.logCustom(events.start_emergency_dashboard);
    openCountDown(Emergency.instance.onCancelled);
    return;
  }
  CL.logCustom(events.inprogress_emergency_dashboard);
  const going = situation.get();
  if (going?.kind === 'request') {
    const { victim, isExpected } = going;
    openPage('EmergencyAlertResponder', {
      skipInit: true,
      victim,
      isRequestAccepted: isExpected === 'yes',
    });
  } else openPage('EmergencyAlertOrigin', { skipInit: true });
}
