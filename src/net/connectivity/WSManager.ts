import type { AppVersionNotice, EventTable } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { Outlet } from '../../base/Outlet';
import { alertDialog, CL, newLogin } from '../../base/services';
import { NativeBL, updatesItself } from '../../host';
import { openAddress } from '../../platform';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { getLabel } from '../../store/labels';
import { NetInfo } from './NetInfo';

/** After so many reports in a row that the connection is down the user hears of it. */
const REPORTS_TO_WARN = 4;

/** What features do for the main connection: `connectionChores.plug({ upgradeRide: ... })`. */
export const connectionChores = new Outlet<{
  /** Sends the rides that this phone has recorded; on each new connection. */
  upgradeRide(): void;
  /** Gives the host the user's record. */
  sendUserOnEB(): void;
  /** The phone has no session any more, and cannot connect before its user logs in again. */
  askToLogIn(): void;
}>();

/** Follows the main connection: does what each new one asks for, and tells when it stays away. */
export class WSManager extends Manager<WSManager>() {
  protected override readonly events: EventTable = {
    APP_VERSION: this.appVersion,
    WS_ONLINE_STATE: this.onWSReady,
  };
  private offlineReports = 0;

  private onWSReady(isOnline: boolean): void {
    if (isOnline) this.greet();
    else this.countOffline();
  }

  private greet(): void {
    connectionChores.get('upgradeRide')?.();
    this.offlineReports = 0;
    const user = CL.userInRealm;
    if (user) CL.init(user.fn, String(user.idx));
    const isKnown = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.BG_OPTS) !== null;
    if (newLogin || (user && !isKnown)) connectionChores.get('sendUserOnEB')?.();
  }

  private countOffline(): void {
    this.offlineReports += 1;
    if (this.offlineReports === REPORTS_TO_WARN) NetInfo.instance.reportTrouble('ws');
  }

  private appVersion(notice: AppVersionNotice): void {
    const { version, stat_code, status, url, message = '' } = notice;
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.LATEST_APP_VER, version);
    if (stat_code !== 1 || !url) return;
    const isUrgent = status === 'high';
    if (updatesItself()) {
      NativeBL.checkForAppUpdate(isUrgent);
      return;
    }
    const later = { title: getLabel('ASK_ME_LATER') };
    const update = {
      title: getLabel('UPDATE_BTN'),
      positive: true,
      onPress: () => openAddress(url),
    };
    alertDialog({
      title: getLabel('UPDATE_AVAILABLE'),
      body: { text: message },
      dismissable: false,
      canWait: true,
      backPressNoDismiss: isUrgent,
      butConfig: { mkey: 'appVersion', buttons: isUrgent ? [update] : [later, update] },
    });
  }
}
