import { EVENT_TYPES, type EventPayloads, type EventTable } from '../../../base/bus';
import { Manager } from '../../../base/Manager';
import { Outlet } from '../../../base/Outlet';
import { alertDialog, CL, EE, MC, provide, WS, WS_S } from '../../../base/services';
import { EB, EventBus, NativeBL, showToast } from '../../../host';
import { AppConfig } from '../../../host/config';
import { isDecided, request } from '../../../net';
import { getLabel, type LabelKey } from '../../../store';
import { currentUser } from '../../../store/selected';
import { Users } from '../Users';
import { areServersThere } from './areServersThere';
import { isMore, losses, settleMatters } from './leavingMatters';
import { removeTraces } from './traces';
import { vehiclesOfHost } from './vehiclesOfHost';

/** The server knows no session of this phone any more. */
const NO_SESSION = 401;

/**
 * What a feature does when its user leaves: it stops its work and forgets the user, in memory and in
 * files. The rows of the store go right after.
 */
export const leavingChores = new Outlet<Record<string, () => void>>();

/** What a feature starts again when everything was stopped, but the user of this phone stays. */
export const stayingChores = new Outlet<Record<string, () => void>>();

/** A chore that fails must not keep the user's data on the phone. */
function attempt(chore: () => void): void {
  try {
    chore();
  } catch (error) {
    CL.logException('A chore of signing out has failed', error);
  }
}

interface Question {
  title: LabelKey;
  texts: readonly LabelKey[];
  yes: LabelKey;
}

const LOG_OUT: Question = {
  title: 'LOGOUT_BUTTON',
  texts: ['LOGOUT_CONFIRM_TEXT'],
  yes: 'LOGOUT_BUTTON',
};
const LOG_IN_AGAIN: Question = {
  title: 'LOG_IN_AGAIN',
  texts: ['SESSION_LOST_TEXT', 'LOGOUT_CONFIRM_TEXT'],
  yes: 'LOG_IN',
};

const BAR = 'session';

const hideEnd = () => EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, { show: false, key: BAR });

/** Below the screens, where it covers nothing that an emergency has to say at the same moment. */
const tellEnd = () =>
  EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, {
    show: true,
    key: BAR,
    title: { text: getLabel('LOGGED_OUT_ELSEWHERE') },
    button: { text: getLabel('OK_BUTTON'), titleColorKey: 'Primary', onPress: hideEnd },
  });

/** Ends the user's session on this phone. */
export class Sessions extends Manager<Sessions>() {
  protected override readonly events: EventTable = {
    KICK: this.onKick,
    LOGOUT: this.doLogOut,
  };
  /** The user has asked for the end; the servers may tell of it before they answer, or without an answer. */
  isLeaving = false;

  override init(): void {
    super.init();
    hideEnd();
  }

  doLogOut(): void {
    this.askToLeave(LOG_OUT);
  }

  /** The phone has no session any more, although nobody has ended it. */
  askToLogIn(): void {
    this.askToLeave(LOG_IN_AGAIN);
  }

  private askToLeave(question: Question): void {
    const told = losses();
    const warnings = [...told.values()].map(({ text }) => text);
    alertDialog({
      canWait: question === LOG_IN_AGAIN,
      title: getLabel(question.title),
      body: { text: [...question.texts.map((text) => getLabel(text)), ...warnings].join('\n\n') },
      butConfig: {
        mkey: 'doLogOut',
        buttons: [
          { title: getLabel('STAY_OPTION') },
          {
            title: getLabel(question.yes),
            positive: true,
            onPress: () => this.leave(question, told),
          },
        ],
      },
    });
  }

  /**
   * Ends nothing unless the servers answer: whoever can't leave goes on as before. Asks once more when
   * more is at stake in the end than the user has been told.
   */
  private async leave(question: Question, told: ReturnType<typeof losses>): Promise<void> {
    if (!(await areServersThere('plain'))) {
      showToast(getLabel('ERROR_IN_LOGOUT_TOAST'), true);
      return;
    }
    await settleMatters();
    // The session may have ended meanwhile.
    if (Sessions.instance !== this || !currentUser()) return;
    if (isMore(losses(), told)) this.askToLeave(question);
    else this.logoutFromServer();
  }

  async logoutFromServer(): Promise<void> {
    this.isLeaving = true;
    const outcome = await request({
      role: 'qemHost',
      method: 'POST',
      path: '/crm/users/logout',
      road: 'plain',
      body: { uuid: AppConfig.uuid },
      loader: true,
      context: 'sign out',
    });
    if (outcome.ok || outcome.status === NO_SESSION) {
      this.onKick();
      return;
    }
    this.isLeaving = !isDecided(outcome);
    showToast(getLabel('ERROR_IN_LOGOUT_TOAST'), true);
  }

  /** The session is over, unless the server names this phone as the one that stays signed in. */
  onKick(...[staying]: EventPayloads['KICK'] | []): void {
    EB.sendMessage({ action: 'stopFd' });
    EB.sendMessage({ action: 'stopLocShare' });
    if (staying?.uuid === AppConfig.uuid) {
      stayingChores.all().forEach(attempt);
      return;
    }
    EventBus.cleanAppData(vehiclesOfHost(), () => this.clearData());
  }

  /** Forgets the user. The order counts: nothing may still write when the rows go. */
  clearData(): void {
    // A host that answers once more must not take the next user's data.
    if (Sessions.instance !== this) return;
    leavingChores.all().forEach(attempt);
    Users.instance.deinit();
    CL.setUserId(null);
    EB.sendMessage({ action: 'logoutCleanData' });
    EB.sendMessageToNative({ action: 'STOP_RECORDING_RIDE' });
    WS.dispose();
    WS_S.dispose();
    // What the lost connection has to say is no news any more.
    EE.emitEvent(EVENT_TYPES.CLEAR_INFOBAR);
    NativeBL.clearAllCookies();
    provide({ COOKIE: '' });
    removeTraces();

    EE.emitEvent(EVENT_TYPES.CHANGE_FETCHED_ONCE_STATE);
    EE.emitEvent(EVENT_TYPES.EVALUATE_NAVIGATORS, 'logout');
    NativeBL.deinitRideSnap();
    MC.closeAll();
    if (!this.isLeaving) tellEnd();
    EE.emitEvent(EVENT_TYPES.LOGOUT_DONE);
    CL.setDefaultEventParameters();
    CL.clearDefaultUserProperties();
  }
}
