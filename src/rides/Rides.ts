import { EVENT_TYPES, type EventPayloads, type EventTable, type PhoneRide } from '../base/bus';
import { Manager } from '../base/Manager';
import { alertDialog, EE, WS_ONLINE } from '../base/services';
import { NativeBL } from '../host';
import { getLabel, Realm, syncRows } from '../store';
import { Common } from '../users';
import { askToDelete, type RideSet } from './own/deleting';
import { type FinishedRide, onStart, onStartTime, onStop } from './own/lifecycle';
import { ownShare } from './own/list';
import { RidePass } from './own/RidePass';
import { DAY } from './own/rows';
import { upload } from './own/upload';
import { isStillShared } from './sharing/ended';
import { followShareLink } from './sharing/links';
import { storeShares } from './sharing/lists';
import * as phoneShare from './sharing/phoneShare';
import { phoneShares } from './sharing/running';
import { tellServer } from './sharing/tell';

type Snapshot = EventPayloads['SECTION_SNAPSHOT'][0];

/** The phone's position (0) or some rides, to be shared by link. */
interface RideShareRequest {
  vid: number;
  uh: string;
  rid: 0 | readonly number[];
  rTitle?: string;
}

/** The rides that phones record: recording, upload, the list, sharing and deleting. */
export class Rides extends Manager<Rides>() {
  protected override readonly events: EventTable = {
    FETCH_NEW_RIDES: this.fetchNewRides,
    // It is stored by the time that its rides are asked for.
    PUBLIC_VEH_INSERT_RES: () => setTimeout(() => !this.isStopped && this.fetchNewRides(), 0),
    STAT_DONE: (ride) => this.pass.onFigures(ride),
    RIDE_NOT_FOUND: () => this.pass.onNotFound(),
    RIDE_PROCESSED: this.onRideProcessed,
    WS_ONLINE_STATE: () => {
      this.pass.onConnection();
      phoneShare.onConnection();
    },
    SECTION_SNAPSHOT: this.onSnapshot,
    START_DONE: onStart,
    STOP_DONE: this.onNativeRideStop,
    RIDE_SDT: this.onNativeRideSDT,
    RIDE_SHARE_ON: this.onRideShareRes,
    RIDE_SHARE_OFF: this.onRideStopShareRes,
    RIDE_SHARE_ERROR: this.onRideShareError,
    UPDATE_LIVE_SHARES: phoneShare.onList,
    CHANGE_FETCHED_ONCE_STATE: phoneShare.onVehicles,
    REFRESH_BIKES: phoneShare.onVehicles,
    SHARED_URL: this.navigateToRideShare,
  };

  /** What the phone has drawn of the sections of a day, by their starts. */
  payloadMap: Record<number, Snapshot | undefined> = {};

  private readonly pass = new RidePass();
  private isStopped = false;

  override deinit(): void {
    super.deinit();
    this.isStopped = true;
    this.pass.end();
  }

  override init(): void {
    super.init();
    this.isStopped = false;
    phoneShare.resume();
  }

  /** Brings the rides in step with the servers, unless the phone is busy with the trackers' days. */
  fetchNewRides(): void {
    if (!Common.instance.timelineHelper.getJobState()) this.pass.run();
  }

  /** Has the days put together anew that have other rides than before. */
  genThumbForNativeRide(): void {
    this.pass.owe();
    this.fetchNewRides();
  }

  /** Sends the rides that this phone has recorded. */
  async upgradeRide(): Promise<void> {
    const isReady = await upload();
    if (isReady && WS_ONLINE && !this.isStopped) this.genThumbForNativeRide();
  }

  /** Takes a ride that the phone has ended. */
  onNativeRideStop(ended: FinishedRide | PhoneRide): void {
    const ride = onStop(ended as FinishedRide);
    if (!ride || !WS_ONLINE) return;
    if (ride.idx > 0) this.genThumbForNativeRide();
    else this.upgradeRide();
  }

  /** Deletes rides once the user has said yes. */
  readonly alertDeleteRides = (
    set: RideSet,
    type: number,
    done?: (result?: boolean) => void,
  ): void => askToDelete(set, type, () => this.genThumbForNativeRide(), done);

  startRideShare(share: RideShareRequest, isSilent?: boolean): void {
    if (share.rid === 0) phoneShare.beforeWish(share.vid);
    const isSent = tellServer('rideShareON', share, isSilent);
    if (isSent && share.rid === 0) phoneShare.onWish(share.vid);
  }

  stopRideShare(
    share: { vid: number; rid: number | readonly number[]; did?: number | null },
    isSilent?: boolean,
  ): void {
    const isOver = share.rid === 0 && phoneShare.stop(share.vid);
    tellServer('rideShareOFF', share, isSilent, isOver ? 'SHARE_ENDS_LATER' : undefined);
  }

  readonly onSharedWithMeRides = storeShares('SharedWithMe');

  /** Opens what the link of a share leads to. */
  navigateToRideShare(url: string): void {
    followShareLink(url, () => !this.isStopped);
  }

  /** Tells the phone how many rides with a picture a vehicle had on a day; the phone asks on. */
  readonly setRideCountCB = (vid: number, dayStart: number): void => {
    if (!vid || !dayStart) return;
    const rides = Realm.objects('Rides').filtered(
      'vid == $0 AND sdt >= $1 AND sdt < $2 AND thumb == true',
      vid,
      dayStart,
      dayStart + DAY,
    );
    NativeBL.setRideCount(vid, dayStart, rides.length, this.setRideCountCB);
  };

  private onNativeRideSDT(ride: EventPayloads['RIDE_SDT'][0]): void {
    onStartTime(ride);
    this.upgradeRide();
  }

  /** The servers have worked a ride out anew. */
  private onRideProcessed({ stats }: EventPayloads['RIDE_PROCESSED'][0]): void {
    const { idx } = (stats ?? {}) as { idx?: number };
    const ride = Realm.objectForPrimaryKey('Rides', idx);
    if (!ride) return;
    syncRows('Rides', [stats as object], { context: 'processed ride' });
    if (ride.rdy) return;
    // It may have been asked for while another phone still recorded it, or had not sent its way.
    Realm.write(() => {
      ride.fetchCount = 0;
    });
    this.pass.renew(ride.idx);
    this.fetchNewRides();
  }

  private onSnapshot(snapshot: Snapshot): void {
    this.payloadMap = { [snapshot.sdt]: snapshot, ...this.payloadMap };
    EE.emitEvent(EVENT_TYPES.SECTION_SNAPSHOT_UPDATED);
  }

  private onRideShareRes(share: EventPayloads['RIDE_SHARE_ON'][0]): void {
    const { vid, tkn } = share;
    const row = ownShare(share);
    syncRows('RideShare', [row], { context: 'ride share' });
    if (row.live) phoneShare.onStart(share);
    EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED, { vid, rid: row.rid, share: true, tkn });
  }

  private onRideStopShareRes({ vid, tkns = [] }: EventPayloads['RIDE_SHARE_OFF'][0]): void {
    phoneShare.onEnd(vid, tkns);
    if (!tkns.length) {
      // What was to be ended has ended before, and this phone has not heard of it.
      for (const { tkn } of phoneShares(vid).toJSON()) isStillShared(tkn);
      return;
    }
    const rows = tkns.flatMap((tkn) => Realm.objectForPrimaryKey('RideShare', tkn) ?? []);
    const rid = rows.flatMap((row) => row.rid.filter((id): id is number => !!id));
    Realm.write(() => {
      Realm.delete(rows);
      for (const idx of rid) {
        if (Realm.objectForPrimaryKey('Rides', idx))
          Realm.create('Rides', { idx, share: false }, true);
      }
    });
    EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED, { vid, rid, share: false });
  }

  private onRideShareError({ err = '' }: EventPayloads['RIDE_SHARE_ERROR'][0]): void {
    phoneShare.onRefusal();
    alertDialog({
      title: getLabel('NOTE_LABEL'),
      body: { text: err },
      dismissable: false,
      canWait: true,
    });
  }
}
