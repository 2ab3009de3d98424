import { EVENT_TYPES, type EventTable, type ServerRecord } from '../base/bus';
import { Manager } from '../base/Manager';
import { alertDialog, EE, WS } from '../base/services';
import { NativeBL, showToast } from '../host';
import { answerOf, getLoaderInstance } from '../net';
import { getLabel, Realm, type Row } from '../store';
import { PRODUCTS } from '../store/constants';
import { Common } from '../users';
import { prepareRidePictures } from './ridePictures';
import { fetchShare } from './sharing/api';
import { getSharingDbObj, removeShare, storeShare } from './sharing/rows';
import { tellServer } from './sharing/tell';

/** A wish to share a vehicle's live location, for some hours or until it is stopped. */
export interface ShareRequest {
  vid: number;
  liveSharing: true;
  uh: string;
  fn?: string;
  ln?: string | null;
  vtyp?: number;
  duration?: number;
}

type Share = ServerRecord & { tkn: string; vid: number };

const trackedVehicles = () =>
  Realm.objects('Bikes')
    .filtered('prod == $0 AND did != null', PRODUCTS.TarvoHW)
    .map(({ idx }) => idx);

const tellUser = (text: string) =>
  alertDialog({ title: getLabel('NOTE_LABEL'), body: { text }, dismissable: false });

/** Keeps the phone's history of the vehicles up to date, and shares their live location. */
export class TimelineHelper extends Manager<TimelineHelper>() {
  protected override readonly events: EventTable = {
    WS_ONLINE_STATE: this.onWSReady,
    REFRESH_BIKES: this.onVehicles,
    FETCH_TIMELINE_SERVER: this.startTimelineJob,
    // A tracker has reported late what it saw without a network.
    UPDATE_DAILY_RIDE_SERVER: this.startTimelineJob,
    TIMELINE_JOB_COMPLETED: this.onJobDone,
    TIMELINE_SHARING_STARTED_WS: this.onStarted,
    TIMELINE_SHARING_STOPPED_WS: this.onStopped,
  };
  private isOnline = false;
  /** The vehicles whose past the phone has been asked to fetch. */
  private covered = '';

  getTimelineJobStatus = (): boolean => Common.instance.timelineHelper.getJobState();

  /** Has the phone fetch what it lacks of the vehicles' past. */
  startTimelineJob(): void {
    const vehicles = trackedVehicles();
    if (!this.isOnline || this.getTimelineJobStatus() || !vehicles.length) return;
    this.covered = vehicles.join();
    this.setJobState(true);
    // Only a connection of the phone's own toolkit has such a number.
    const connection = (WS.ws as { _socketId?: number } | undefined)?._socketId;
    prepareRidePictures();
    NativeBL.startTimelineJob(connection, vehicles);
  }

  startLiveLocationSharing(request: ShareRequest, isSilent?: boolean): void {
    tellServer('tlStartSharing', request, isSilent);
  }

  stopLiveLocationSharing({ vid, tkn }: { vid: number; tkn: string }, isSilent?: boolean): void {
    tellServer('tlStopSharing', { vid, tkn }, isSilent);
  }

  /** Looks up a share that somebody has sent as a link, and keeps it. */
  async addSharing(tkn: string, onStored: (share: Row<'TlLocationShare'>) => void): Promise<void> {
    const answer = await answerOf(fetchShare(tkn));
    if (!answer.ok) return showToast(answer.text, true);
    const { data } = answer;
    if (!data) return;
    if (typeof data === 'string' || data.code) {
      tellUser(typeof data === 'string' ? data : getLabel('SHARE_LINK_DISABLED'));
      return;
    }
    const { reg, treg, mo } = data;
    const share = storeShare({ ...getSharingDbObj(data), sBikeReg: reg ?? treg, sBikeMo: mo });
    if (!share) return;
    EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED);
    onStored(share);
  }

  private setJobState(isRunning: boolean): void {
    Common.instance.timelineHelper.setJobState(isRunning);
    EE.emitEvent(EVENT_TYPES.TIMELINE_JOB_STATUS_CHANGED, isRunning);
  }

  private onWSReady(isOnline: boolean): void {
    this.isOnline = isOnline;
    if (!isOnline) return;
    // A job that a lost connection has cut off may never report its end.
    this.setJobState(false);
    this.startTimelineJob();
  }

  private onVehicles(): void {
    if (trackedVehicles().join() !== this.covered) this.startTimelineJob();
  }

  private onJobDone(): void {
    this.setJobState(false);
    EE.emitEvent(EVENT_TYPES.GET_RECENT_RIDE_DATA);
    // There may be more vehicles than when the job began.
    this.onVehicles();
  }

  private onStarted(share: Share): void {
    getLoaderInstance().closeLoader();
    const { vid, tkn } = share;
    storeShare(getSharingDbObj(share));
    EE.emitEvent(EVENT_TYPES.TIMELINE_SHARING_START, { vid, share: true, tkn });
  }

  private onStopped({ vid, tkn }: { vid: number; tkn: string }): void {
    getLoaderInstance().closeLoader();
    removeShare(tkn);
    EE.emitEvent(EVENT_TYPES.TIMELINE_SHARING_STOP, { vid, share: false, tkn });
  }
}
