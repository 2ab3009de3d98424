import { EVENT_TYPES, type EventPayloads, type EventTable } from '../../../base/bus';
import { Manager } from '../../../base/Manager';
import { Outlet } from '../../../base/Outlet';
import { alertDialog, CL, EE, MC, provide, WS, WS_S } from '../../../base/services';
import { EB, EventBus, NativeBL, showToast } from '../../../host';
import { AppConfig } from '../../../host/config';
import { request } from '../../../net';
import { getLabel, Realm } from '../../../store';
import { RIDE_STATE } from '../../../store/constants';
import { Users } from '../Users';
import { removeTraces } from './traces';
import { vehiclesOfHost } from './vehiclesOfHost';

/** The server knows no session of this phone any more. */
const NO_SESSION = 401;

/**
 * What a feature does when its user leaves: it stops its work and forgets the user, in memory and in
 * files. The rows of the store go right after.
 */
export const leavingChores = new Outlet<Record<string, () => void>>();

/** A chore that fails must not keep the user's data on the phone. */
function attempt(chore: () => void): void {
  try {
    chore();
  } catch (error) {
    CL.logException('A chore of signing out has failed', error);
  }
}

/** What still runs on the server for this phone; signing out does not wait for the answers. */
function stopSharedWork(): void {
  const ride = Realm.objects('Rides').filtered('state != $0', RIDE_STATE.SERVER).at(0);
  if (ride) {
    request({
      method: 'POST',
      path: '/gl/users/rides/stopride',
      body: { vid: ride.vid },
      context: 'stop ride at sign-out',
    });
  }
  const share = Realm.objects('RideShare').filtered('live == true').at(0);
  if (share) WS.sendJson('rideShareOFF', { rid: share.rid[0], vid: share.vid });
}

/** Ends the user's session on this phone. */
export class Sessions extends Manager<Sessions>() {
  protected override readonly events: EventTable = {
    KICK: this.onKick,
    LOGOUT: this.doLogOut,
  };

  doLogOut(): void {
    const leave = () => {
      stopSharedWork();
      this.logoutFromServer();
    };
    alertDialog({
      title: getLabel('LOGOUT_BUTTON'),
      body: { text: getLabel('LOGOUT_CONFIRM_TEXT') },
      butConfig: {
        mkey: 'doLogOut',
        buttons: [
          { title: getLabel('STAY_OPTION') },
          { title: getLabel('LOGOUT_BUTTON'), positive: true, onPress: leave },
        ],
      },
    });
  }

  async logoutFromServer(): Promise<void> {
    const { ok, status } = await request({
      role: 'qemHost',
      method: 'POST',
      path: '/crm/users/logout',
      road: 'plain',
      body: { uuid: AppConfig.uuid },
      loader: true,
      context: 'sign out',
    });
    if (ok || status === NO_SESSION) this.onKick();
    else showToast(getLabel('ERROR_IN_LOGOUT_TOAST'), true);
  }

  /** The session is over, unless the server names this phone as the one that stays signed in. */
  onKick(...[staying]: EventPayloads['KICK'] | []): void {
    EB.sendMessage({ action: 'stopFd' });
    EB.sendMessage({ action: 'stopLocShare' });
    if (staying?.uuid === AppConfig.uuid) return;
    EventBus.cleanAppData(vehiclesOfHost(), () => this.clearData());
  }

  /** Forgets the user. The order counts: nothing may still write when the rows go. */
  clearData(): void {
    // A host that answers once more must not take the next user's data.
    if (Sessions.instance !== this) return;
    leavingChores.all().forEach(attempt);
    Users.instance.deinit();
    EE.emitEvent(EVENT_TYPES.CLEAR_INFOBAR);
    CL.setUserId(null);
    EB.sendMessage({ action: 'logoutCleanData' });
    EB.sendMessageToNative({ action: 'STOP_RECORDING_RIDE' });
    WS.dispose();
    WS_S.dispose();
    NativeBL.clearAllCookies();
    provide({ COOKIE: '' });
    removeTraces();

    EE.emitEvent(EVENT_TYPES.CHANGE_FETCHED_ONCE_STATE);
    EE.emitEvent(EVENT_TYPES.EVALUATE_NAVIGATORS, 'logout');
    NativeBL.deinitRideSnap();
    MC.closeAll();
    EE.emitEvent(EVENT_TYPES.LOGOUT_DONE);
    CL.setDefaultEventParameters();
    CL.clearDefaultUserProperties();
  }
}
