import { MC, WS } from '../../base/services';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { closeDialog, showQuestion } from '../../ui/dialogs';
import { vehicleNeeds } from '../needs';

const SCREEN = 'RSscreen';
const QUESTION = 'remoteSupport';

/** Lets our staff work on a tracker through this phone, if the user allows it. */
export class RemoteHelp {
  /** Somebody is being asked, or the staff is at work. */
  isRunning = false;
  /** The tracker for which the user has allowed it. */
  private allowed?: number;

  request = ({ did }: { did: number }): void => {
    if (!did || this.isRunning) return;
    if (!vehicleNeeds.get('RemoteSupport')) {
      this.answer(did, false);
      return;
    }
    this.isRunning = true;
    if (this.allowed === did) this.answer(did, true);
    else this.ask(did);
  };

  /** The user has ended it: the next time we ask again. */
  deny = (): void => {
    this.allowed = undefined;
  };

  end(): void {
    this.deny();
    if (!this.isRunning) return;
    this.isRunning = false;
    closeDialog(QUESTION);
    MC.close(SCREEN);
  }

  private ask(did: number): void {
    const refuse = () => {
      this.isRunning = false;
      this.answer(did, false);
    };
    const allow = () => {
      this.allowed = did;
      this.answer(did, true);
    };
    showQuestion({
      mkey: QUESTION,
      title: getLabel('REMOTE_SUPPORT'),
      text: getLabel('ALLOW_TEXT'),
      dismissable: false,
      canWait: true,
      onBackPress: refuse,
      no: getLabel('NO_THANKS'),
      onNo: refuse,
      yes: getLabel('ALLOW_BTN'),
      onYes: allow,
    });
  }

  private answer(did: number, state: boolean): void {
    const isSent = WS.sendJson('reqRSAck', { state, did });
    const Screen = state && vehicleNeeds.get('RemoteSupport');
    if (!Screen) return;
    // The staff doesn't know that it may begin; it will ask again.
    if (!isSent) {
      this.isRunning = false;
      showToast(getLabel('UNABLE_TO_CONNECT'));
      return;
    }
    MC.open({
      key: SCREEN,
      style: { padding: 0 },
      content: <Screen did={did} modalKey={SCREEN} />,
      canWait: true,
      cleanup: () => {
        this.isRunning = false;
      },
    });
  }
}
