import { EVENT_TYPES, type EventPayloads, type EventTable } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { type AlertRecord, alertDialog, EE } from '../../base/services';
import { keepsBackups, NativeBL, platform } from '../../host';
import { contactsPermissionAndroid } from '../../platform';
import { getLabel, type LabelKey, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { showRadioDialog } from '../../ui/dialogs';
import { Users } from '../../users';
import { type BackupDetails, saveBackupDetails } from './api';
import { askToRestore } from './askToRestore';
import { closeLoader, showLoader } from './loader';
import './connect';

type Progress = EventPayloads['RESTORE_PROGRESS'][0];
type Buttons = NonNullable<AlertRecord['butConfig']>['buttons'];

/** Whoever has answered the question is left alone for so long, in ms. */
const SEVEN_DAYS = 604_800_000;

/** The full percentage stays for a moment. */
const LAST_LOOK = 1000;
/** A phone that has reported nothing for so long, in ms, has given up. */
const SILENCE = 120_000;

/** What is going on, in words. Above 100 percent a backup is made ready for its way. */
function stepOf({ backupProgress, uploadingOnDrive, percent = 0 }: Progress): [LabelKey, number] {
  if (!backupProgress) return [uploadingOnDrive ? 'PREP_GD_BKP' : 'RESTORE_WAIT_MSG', percent];
  return percent > 100 ? ['PREP_GD_BKP', 0] : ['BACKUP_LOADER_TEXT', percent];
}

/** Keeps the rides of the user's vehicles in an account of the phone, and brings them back. */
export class Backup extends Manager<Backup>() {
  protected override readonly events: EventTable = {
    RESTORE_PROGRESS: this.onProgress,
    BACKUP_RESTORE_DONE: this.onRestored,
  };

  /** Empty until one is chosen. */
  selectedAccount = '';
  /** The account's backup has been brought back: there is nothing more to it. */
  stopRestore = false;
  restoreRunning = false;
  lastRestorePromptTs = Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.RESTORE_PROMPT_TS);
  private silence?: ReturnType<typeof setTimeout>;

  override deinit(): void {
    super.deinit();
    clearTimeout(this.silence);
  }

  // The account

  /** Nothing when the user does not let us see them. */
  async getAccounts(): Promise<string[] | undefined> {
    if (!(await contactsPermissionAndroid())) return undefined;
    return new Promise((resolve) => NativeBL.getGoogleAccounts(resolve));
  }

  /** Resolves with whether the account lets us in. */
  loginAndAuthorise(account: string): Promise<boolean> {
    return new Promise((resolve) =>
      NativeBL.loginAndAuthorise(account, (error) => {
        const chosen = error ? '' : account;
        // Another account may have more to bring back.
        if (chosen !== this.selectedAccount) this.stopRestore = false;
        this.selectedAccount = chosen;
        resolve(!error);
      }),
    );
  }

  /** Lets the user choose an account; `onChosen` hears whether a new one lets us in. */
  async showAccountSelection(onChosen: (isIn: boolean) => void): Promise<void> {
    this.showBackupLoader(getLabel('PLEASE_WAIT_MSG'));
    const accounts = await this.getAccounts();
    this.closeBackupLoader();
    if (!accounts) return;
    if (!accounts.length) {
      this.showErrorAlert(getLabel('NO_G_ACCOUNT'));
      return;
    }
    showRadioDialog({
      title: getLabel('SELECT_ACC'),
      options: accounts.map((title, value) => ({ title, value })),
      selectedValue: accounts.indexOf(this.selectedAccount),
      dismissOnSelect: true,
      onSelect: (place) => {
        const account = accounts[place]!;
        if (account !== this.selectedAccount) this.loginAndAuthorise(account).then(onChosen);
      },
    });
  }

  // The backup

  startBackup(): void {
    // Also those whose rides were deleted here: they go from the account, too.
    const recorded = new Set(Realm.objects('LocalRides').map(({ vid }) => vid));
    const vehicles = [...Realm.objects('Bikes')]
      .filter(({ idx, did }) => did !== null || recorded.has(idx))
      .map(({ idx }) => idx);
    if (!vehicles.length) {
      this.onNothingKept();
      return;
    }
    this.showBackupLoader(getLabel('BACKUP_LOADER_TEXT'));
    this.awaitReport();
    NativeBL.startBackup(vehicles);
  }

  /** The phone had nothing to keep. */
  onNothingKept(): void {
    this.closeBackupLoader();
    this.showErrorAlert(getLabel('NOTHING_TO_BACK_UP'));
  }

  async sendBackUpDetails(details: BackupDetails): Promise<void> {
    const user = Users.instance.userInRealm;
    if (user) await saveBackupDetails(user.idx, details);
    this.closeBackupLoader();
  }

  // The restore

  /**
   * Offers to bring the rides back. Where nothing is asked, the user goes on; `onComplete` hears
   * that there is nothing to bring back.
   */
  showRestoreDialog(onGoOn?: () => void, onComplete?: () => void): void {
    const isAnswered = Date.now() - (this.lastRestorePromptTs ?? 0) < SEVEN_DAYS;
    if (!platform.isAndroid || !keepsBackups || (isAnswered && onGoOn)) {
      onGoOn?.();
      return;
    }
    if (!isAnswered && this.stopRestore) {
      onComplete?.();
      onGoOn?.();
      return;
    }
    askToRestore({
      onLater: () => this.onRestoreLater(onGoOn),
      onNow: () => this.onRestorePress(),
    });
  }

  onRestoreLater(onGoOn?: () => void): void {
    this.rememberAnswer();
    onGoOn?.();
  }

  onRestorePress(): void {
    const start = () => {
      this.restoreRunning = true;
      this.rememberAnswer();
      this.showBackupLoader(getLabel('RESTORE_WAIT_MSG'));
      this.awaitReport();
      NativeBL.startRestore();
    };
    if (this.selectedAccount) start();
    else {
      this.showAccountSelection((isIn) => {
        if (isIn) start();
        else this.showErrorAlert(getLabel('G_SIGN_IN_ERR'));
      });
    }
  }

  private rememberAnswer(): void {
    this.lastRestorePromptTs = Date.now();
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.RESTORE_PROMPT_TS, this.lastRestorePromptTs);
  }

  private onRestored(): void {
    this.stopRestore = true;
    this.restoreRunning = false;
    this.closeBackupLoader();
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.RESTORE_DONE_KEY, true);
  }

  // While it runs

  showBackupLoader(text: string, percent = 0, isUpdate = false): void {
    showLoader(text, percent, isUpdate);
  }

  private awaitReport(): void {
    clearTimeout(this.silence);
    this.silence = setTimeout(() => this.onFailure(), SILENCE);
  }

  closeBackupLoader(): void {
    clearTimeout(this.silence);
    closeLoader();
  }

  private onProgress(progress: Progress): void {
    if (progress.hasFailed) {
      this.onFailure(progress.hasNone);
      return;
    }
    const [text, shown] = stepOf(progress);
    this.showBackupLoader(getLabel(text), shown, true);
    this.awaitReport();
    if (progress.backupProgress || progress.percent !== 100) return;
    setTimeout(() => {
      if (progress.uploadingOnDrive) this.closeBackupLoader();
      else EE.emitEvent(EVENT_TYPES.BACKUP_RESTORE_DONE);
    }, LAST_LOOK);
  }

  /** The phone has given up what it was doing. */
  onFailure(hadNothing = false): void {
    const restoreText = hadNothing ? 'NO_BACKUP_THERE' : 'RESTORE_FAILED';
    const text = getLabel(this.restoreRunning ? restoreText : 'BACKUP_FAILED');
    this.restoreRunning = false;
    this.closeBackupLoader();
    this.showErrorAlert(text);
  }

  showErrorAlert(text: string, buttons?: Buttons): void {
    alertDialog({
      title: getLabel('NOTE_LABEL'),
      body: { text },
      dismissable: false,
      canWait: true,
      butConfig: { buttons },
    });
  }
}
