import { EVENT_TYPES, type EventTable, type InfoBar } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { EE } from '../../base/services';
import { EB } from '../../host';
import { AppConfig } from '../../host/config';
import { getLabel } from '../../store/labels';

const BAR = 'server';
const LOOK: Partial<InfoBar> = {
  style: { backgroundColor: '#FF7434', paddingVertical: 5 },
  icon: { name: 'alert', size: 20, style: { color: '#FFA379', marginRight: 10 } },
};

/** Watches whether the servers can be reached, and tells the user when they can't. */
export class NetInfo extends Manager<NetInfo>() {
  protected override readonly events: EventTable = {
    NETWORK_STATE: this.onNetworkStateChange,
    CHECK_INTERNET: this.onIPResolve,
  };
  private wasReachable = true;
  private onAnswer?: (hasInternet: boolean) => void;

  /** Has the host look for the internet; only the latest asker hears the answer. */
  checkConnectivity(onAnswer: (hasInternet: boolean) => void): void {
    this.onAnswer = onAnswer;
    EB.sendMessageToNative({ action: 'chkNet', data: AppConfig.glHost });
  }

  private onIPResolve(hasInternet: boolean): void {
    const { onAnswer } = this;
    this.onAnswer = undefined;
    onAnswer?.(hasInternet);
  }

  onNetworkStateChange(isReachable: boolean, _origin?: string, hasInternet?: boolean | null): void {
    const wasReachable = this.wasReachable;
    this.wasReachable = isReachable;
    if (wasReachable && !isReachable) this.showCnctvtyInfo(!hasInternet);
    if (!wasReachable && isReachable) this.hideIssue();
  }

  /** Blames the internet when it is slow, else the servers. */
  showCnctvtyInfo(isSlow = false): void {
    const text = getLabel(isSlow ? 'SLOW_INTERNET' : 'UNABLE_TO_CONNECT');
    EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, {
      ...LOOK,
      show: true,
      key: BAR,
      title: { text, style: { color: '#fff', textAlign: 'left' } },
    });
  }

  hideIssue(): void {
    EE.emitEvent(EVENT_TYPES.TOGGLE_INFOBAR, { show: false, key: BAR });
  }
}
