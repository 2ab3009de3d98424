import { EVENT_TYPES, type EventTable, type InfoBar } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { EE, WS_ONLINE } from '../../base/services';
import { EB } from '../../host';
import { AppConfig } from '../../host/config';
import { getLabel } from '../../store/labels';

type Asker = (hasInternet: boolean) => void;

const BAR = 'server';
const LOOK: Partial<InfoBar> = {
  style: { backgroundColor: '#FF7434', paddingVertical: 5 },
  icon: { name: 'alert', size: 20, style: { color: '#FFA379', marginRight: 10 } },
};

/** Tells the user when the servers can't be reached, and whether the internet is to blame. */
export class NetInfo extends Manager<NetInfo>() {
  protected override readonly events: EventTable = {
    NETWORK_STATE: this.onNetworkStateChange,
    CHECK_INTERNET: this.onIPResolve,
    CLEAR_INFOBAR: () => {
      this.isShown = false;
      this.onAnswer = undefined;
    },
  };
  /** When the host was last asked for the internet. */
  askedAt = Number.POSITIVE_INFINITY;
  private isShown = false;
  private onAnswer?: Asker;

  /** Has the host look for the internet; only the latest who waits for it hears the answer. */
  checkConnectivity(onAnswer: Asker | undefined = this.onAnswer): void {
    this.onAnswer = onAnswer;
    this.askedAt = Date.now();
    EB.sendMessageToNative({ action: 'chkNet', data: AppConfig.glHost });
  }

  /** The servers have not answered; the host knows whether the internet works. */
  reportTrouble(source: 'api' | 'ws'): void {
    this.checkConnectivity((hasInternet) =>
      EE.emitEvent(EVENT_TYPES.NETWORK_STATE, false, source, hasInternet),
    );
  }

  private onIPResolve(hasInternet: boolean): void {
    const { onAnswer } = this;
    this.onAnswer = undefined;
    onAnswer?.(hasInternet);
  }

  onNetworkStateChange(isReachable: boolean, _origin?: string, hasInternet?: boolean | null): void {
    if (isReachable && this.isShown) this.hideIssue();
    // One request may fail beside a connection that works; who has made it tells the user.
    if (!isReachable && !this.isShown && !WS_ONLINE) this.showCnctvtyInfo(!hasInternet);
  }

  /** Blames the internet when it is slow, else the servers. */
  showCnctvtyInfo(isSlow = false): void {
    this.isShown = true;
    const text = getLabel(isSlow ? 'SLOW_INTERNET' : 'UNABLE_TO_CONNECT');
    EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, {
      ...LOOK,
      show: true,
      key: BAR,
      title: { text, style: { color: '#fff', textAlign: 'left' } },
    });
  }

  hideIssue(): void {
    this.isShown = false;
    EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, { show: false, key: BAR });
  }
}
