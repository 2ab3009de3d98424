import { EVENT_TYPES, type EventPayloads, type EventTable, type ServerRecord } from '../base/bus';
import { Manager } from '../base/Manager';
import { EE, WS, WS_S } from '../base/services';
import { isRecord } from '../base/shapes';
import { NativeBL, numberOf } from '../host';
import { failureText, request } from '../net';
import { Realm, type Values } from '../store';
import { PRODUCTS } from '../store/constants';
import { currentUser } from '../store/selected';
import { Common } from '../users';
import { DailyRide } from './DailyRide';
import { ridePictures } from './days/ridePictures';
import { rideNeeds } from './needs';
import { onShareStopped } from './sharing/ended';
import { storeShares } from './sharing/lists';
import { lookUpShare } from './sharing/lookUp';
import { getSharingDbObj, removeShare, storeShare } from './sharing/rows';
import { tellServer } from './sharing/tell';
import { Migrations } from './sync/Migrations';
import { progressAfter, type TimelineProgress } from './sync/progress';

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

/** A wish to share where a vehicle was between two times in epoch seconds. */
interface SpanRequest {
  vid: number;
  uh: string;
  title: string;
  tsFr: number;
  tsTo: number;
}

/** What somebody shares of a vehicle's past; of single rides the token alone tells when they were. */
interface SharedSpan {
  vid: number;
  tkn: string;
  tsFr?: number | null;
  tsTo?: number | null;
}

type Share = ServerRecord & { tkn: string; vid: number };
type Ending = { vid: number; tkn: string };

/** How the job is known to the renderer of pictures. */
const JOB = 'timeline job';

/** The vehicles whose trackers tell of them, the selected one first. */
function trackedVehicles(): number[] {
  const selected = currentUser()?.selVeh;
  const all = Realm.objects('Bikes')
    .filtered('prod == $0 AND did != null', PRODUCTS.TarvoHW)
    .map(({ idx }) => idx);
  return [...all.filter((vid) => vid === selected), ...all.filter((vid) => vid !== selected)];
}

/** Has the phone work on the vehicles' past, one thing at a time, and shares where they are and were. */
export class TimelineHelper extends Manager<TimelineHelper>() {
  protected override readonly events: EventTable = {
    WS_ONLINE_STATE: this.onWSReady,
    REFRESH_BIKES: this.onVehicles,
    FETCH_TIMELINE_SERVER: this.onServerWish,
    // A tracker has reported late what it saw without a network.
    UPDATE_DAILY_RIDE_SERVER: () => this.startTimelineJob(),
    TIMELINE_JOB_COMPLETED: this.onJobDone,
    DAILY_RIDE_DONE: this.startRequested,
    VEH_TL_STATUS: this.updateTimelineStatus,
    TL_SHARING_LOC_PROCESSED: this.onSharingDone,
    TL_MIGRATION_PROGRESS_DATA: (progress) => this.migrations.timeline.tell(progress),
    REALM_MIGRATION_PROGRESS: (progress) => this.migrations.rides.tell(progress),
    TIMELINE_SHARING_STARTED_WS: this.onStarted,
    TIMELINE_SHARING_STOPPED_WS: this.onStopped,
    SHARE_STOPPED: onShareStopped,
  };

  /** By vehicle, while the phone brings its past. */
  readonly timelineStatus: Record<number, TimelineProgress | undefined> = {};

  private isWsReady = false;
  /** The vehicles whose past the phone has been asked to fetch. */
  private covered?: string;
  private timelineJobRequested = false;
  private readonly migrations = new Migrations(() => this.startTimelineJob());
  private sharingJobInProgress = false;
  /** Shared days that are wanted as soon as the phone is free, by token. */
  private readonly wantedShares = new Map<string, SharedSpan>();

  getTimelineJobStatus = (): boolean => Common.instance.timelineHelper.getJobState();

  /** Has the phone fetch what it lacks of the past of one vehicle, or of all. */
  startTimelineJob({ vid }: { vid?: number } = {}): void {
    if (!this.isWsReady || this.getTimelineJobStatus()) return;
    if (this.sharingJobInProgress || DailyRide.instance?.generatingDailyRides()) {
      this.timelineJobRequested = true;
      return;
    }
    // They come with the first data of the account.
    if (!Realm.objects('Bikes').length) return;
    const tracked = trackedVehicles();
    if (!vid) this.covered = [...tracked].sort().join();
    const vehicles = vid ? [vid] : tracked;
    if (!vehicles.length) {
      EE.emitEvent(EVENT_TYPES.FETCH_NEW_RIDES);
      return;
    }
    const connection = numberOf(WS.ws);
    if (connection === undefined) {
      console.warn('global socket ID not present');
      return;
    }
    this.setJobState(true);
    ridePictures.hold(JOB);
    NativeBL.startTimelineJob(connection, vehicles);
    EE.emitEvent(EVENT_TYPES.TIMELINE_JOB_STATUS_CHANGED, true);
    EE.emitEvent(EVENT_TYPES.SET_RIDE_NOTIF_LOADER_STATE, true);
  }

  updateTimelineStatus(status: EventPayloads['VEH_TL_STATUS'][0]): void {
    const { vid, denominator } = status;
    const progress = progressAfter(this.timelineStatus[vid], status);
    if (!progress) return;
    this.timelineStatus[vid] = progress;
    if (!denominator) EE.emitEvent(EVENT_TYPES.UPDATED_TL_STATUS);
  }

  /**
   * Has the phone fetch what somebody shares. The answer is true when it is there; after any other one
   * `TL_SHARING_LOC_PROCESSED` follows.
   */
  fetchSharingLocationData(share: SharedSpan, callback?: (isReady: boolean) => void): void {
    // What the user shares is here anyway, also without a network.
    if (callback && Realm.objectForPrimaryKey('Bikes', share.vid)) {
      callback(true);
      return;
    }
    if (this.sharingJobInProgress || this.getTimelineJobStatus()) {
      this.wantedShares.set(share.tkn, share);
      callback?.(false);
      return;
    }
    const tellEnd = () => setTimeout(() => EE.emitEvent(EVENT_TYPES.TL_SHARING_LOC_PROCESSED), 0);
    if (!WS_S?.ws) {
      callback?.(false);
      tellEnd();
      return;
    }
    const { vid, tsFr, tsTo, tkn } = share;
    this.sharingJobInProgress = true;
    NativeBL.getSharingLocationData(numberOf(WS_S.ws), vid, tsFr, tsTo, tkn, (isReady) => {
      if (isReady) this.sharingJobInProgress = false;
      if (callback) callback(isReady);
      // Whoever has waited for the phone to be free waits for the event.
      else if (isReady) tellEnd();
      if (isReady) this.fetchNextShare();
    });
  }

  /** Takes back the call that a safe-parking alert has announced. */
  async cancelCall(
    body: { vid: number; ts: number; t: number },
    callback: (error: unknown, data?: unknown) => void,
  ): Promise<void> {
    const outcome = await request({
      method: 'POST',
      path: '/gl/users/timeline/cancelnotif',
      body,
      context: 'cancel call',
    });
    if (outcome.ok) callback(null, outcome.data);
    else callback(outcome.data || failureText(outcome));
  }

  startLiveLocationSharing(share: ShareRequest, isSilent?: boolean): void {
    tellServer('tlStartSharing', share, isSilent);
  }

  startTimeToTimeShare(share: SpanRequest, isSilent?: boolean): void {
    tellServer('tlStartSharing', share, isSilent);
  }

  stopLiveLocationSharing({ vid, tkn }: Ending, isSilent?: boolean): void {
    tellServer('tlStopSharing', { vid, tkn }, isSilent);
  }

  stopsTimeToTimeShare({ vid, tkn }: Ending, isSilent?: boolean): void {
    tellServer('tlStopSharing', { vid, tkn }, isSilent);
  }

  readonly getSharingDbObj = getSharingDbObj;
  readonly onSharingData = storeShares('TlLocationShare');

  /** Looks up a live share that somebody has sent as a link, and keeps it. */
  async addSharing(
    tkn: string,
    onStored: (share: Values<'TlLocationShare'>) => void,
  ): Promise<void> {
    const opened = await lookUpShare(tkn);
    if (opened?.kind === 'live') onStored(opened.share);
  }

  private setJobState(isRunning: boolean): void {
    Common.instance.timelineHelper.setJobState(isRunning);
  }

  private onWSReady(isOnline: boolean): void {
    this.isWsReady = isOnline;
    if (!isOnline) return;
    // A job that a lost connection has cut off may never report its end.
    this.setJobState(false);
    this.migrations.checkMigration();
  }

  private onServerWish(wish: unknown): void {
    if (this.migrations.timeline.isRunning) return;
    const vid = isRecord(wish) && typeof wish.vid === 'number' ? wish.vid : undefined;
    this.startTimelineJob({ vid });
  }

  private onVehicles(): void {
    if (trackedVehicles().sort().join() !== this.covered) this.startTimelineJob();
  }

  private onJobDone(): void {
    this.setJobState(false);
    ridePictures.release(JOB);
    EE.emitEvent(EVENT_TYPES.TIMELINE_JOB_STATUS_CHANGED, false);
    EE.emitEvent(EVENT_TYPES.GET_RECENT_RIDE_DATA);
    EE.emitEvent(EVENT_TYPES.SET_RIDE_NOTIF_LOADER_STATE, false);
    const vid = currentUser()?.selVeh;
    if (vid) rideNeeds.get('calcRemFuel')?.({ vid });
    this.fetchNextShare();
    // There may be more vehicles than when the job began.
    this.onVehicles();
  }

  private onSharingDone(): void {
    this.sharingJobInProgress = false;
    if (this.wantedShares.size) this.fetchNextShare();
    else if (this.timelineJobRequested) this.startRequested();
    else EE.emitEvent(EVENT_TYPES.FETCH_NEW_RIDES);
  }

  private fetchNextShare(): void {
    const [next] = this.wantedShares.values();
    if (next) {
      this.wantedShares.delete(next.tkn);
      this.fetchSharingLocationData(next);
    } else this.startRequested();
  }

  /** Starts the job that had to wait. */
  private startRequested(): void {
    if (!this.timelineJobRequested) return;
    this.timelineJobRequested = false;
    this.startTimelineJob();
  }

  private onStarted(share: Share): void {
    const { vid, tkn } = share;
    storeShare(getSharingDbObj(share));
    EE.emitEvent(EVENT_TYPES.TIMELINE_SHARING_START, { vid, share: true, tkn });
  }

  private onStopped({ vid, tkn }: Ending): void {
    removeShare(tkn);
    EE.emitEvent(EVENT_TYPES.TIMELINE_SHARING_STOP, { vid, share: false, tkn });
  }
}
