import { EVENT_TYPES, type EventTable, type RideReference } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { EE } from '../../base/services';
import { EB, showToast } from '../../host';
import { askForFiles, overlayPermission } from '../../platform';
import { getLabel } from '../../store';
import { ERROR_CODES } from '../../store/constants';
import { ExportProgress } from './ExportProgress';
import { type CaptureRequest, startMessage } from './startMessage';

/** Has the phone make a video of a ride, and follows how far that is. One video is made at a time. */
export class Capture extends Manager<Capture>() {
  protected override readonly events: EventTable = {
    MC_STATE: this.onState,
    MC_DATA: this.onData,
    MC_PROGRESS: this.onProgress,
    MC_PERMISSIONS_STATUS: this.onPermissions,
  };

  /** The phone has said that it makes a video. */
  capturing = false;
  captureData?: RideReference;
  progress?: ExportProgress;

  override init(): void {
    super.init();
    EB.sendMessageToMC({ action: 'getstate' });
  }

  override deinit(): void {
    super.deinit();
    this.progress?.hide();
    this.progress = undefined;
    this.capturing = false;
    this.captureData = undefined;
  }

  /** Rejects with `CAPTURE_RUNNING`, or with the refusal of a permission. */
  async startCapture(request: CaptureRequest): Promise<void> {
    if (this.capturing) throw ERROR_CODES.CAPTURE_RUNNING;
    await this.checkAndRequestMCPermissions();
    this.captureData = request;
    EB.sendMessageToMC({ action: 'start', data: startMessage(request) });
  }

  stopCapture(): void {
    EB.sendMessageToMC({ action: 'stop' });
  }

  /** The phone draws the video over other applications, and keeps it where they find it. */
  async checkAndRequestMCPermissions(): Promise<void> {
    await overlayPermission();
    await askForFiles();
  }

  private onState(state: string): void {
    if (state === 'CAPTURING' && !this.capturing) EB.sendMessageToMC({ action: 'getCaptureData' });
    else if (state === 'CAPTURE_DONE' && this.capturing) this.finish();
  }

  private onData(data: RideReference | undefined): void {
    this.captureData = data;
    if (this.progress || this.capturing || !data) return;
    const { rid, sdt, vid } = data;
    this.progress = new ExportProgress({ rid, sdt, vid });
    this.progress.show(0);
    this.capturing = true;
    EE.emitEvent(EVENT_TYPES.MC_TOGGLED, true, { sdt, vid });
  }

  private onProgress(percent: number): void {
    if (!this.progress) return;
    const hasFailed = percent < 0;
    if (hasFailed) showToast(getLabel('VIDEO_NOT_MADE'), true);
    else this.progress.show(percent);
    if (hasFailed || percent >= 100) this.finish();
  }

  private onPermissions(areGranted: boolean): void {
    // The user has been told what a refusal means.
    if (!areGranted) this.checkAndRequestMCPermissions().catch(() => {});
  }

  private finish(): void {
    this.progress?.hide();
    this.progress = undefined;
    this.capturing = false;
    if (!this.captureData) return;
    const { sdt, vid } = this.captureData;
    EE.emitEvent(EVENT_TYPES.MC_TOGGLED, false, { sdt, vid });
  }
}

/** The one that makes the videos; with `renew` a new one takes its place. */
export const getCaptureInstance = (renew = false): Capture =>
  renew || !Capture.instance ? Capture.startInstance() : Capture.instance;
