import { EVENT_TYPES, type EventTable, type VehicleSpan } from '../base/bus';
import { burnt } from '../base/fuel';
import { Manager } from '../base/Manager';
import { EE } from '../base/services';
import { type DayStart, dayKeptAs, getSDTfromTS } from '../base/time/dates';
import { NativeBL, today } from '../host';
import { Realm, RealmWrapper } from '../store';
import { PRODUCTS, SECTION_DIFF_MINS } from '../store/constants';
import { currentUser } from '../store/selected';
import { trackLook } from './days/look';
import { compactPools, daysFrom, daysOfPool } from './days/pools';
import { ridePictures } from './days/ridePictures';
import { fuelAt } from './needs';

/** How this manager is known to the renderer of pictures. */
const NEW_DAYS = 'new days';
const OLD_DAYS = 'old days';
const TODAY = 'today';
const THEME = 'theme';

const latestDay = (vid: number) =>
  new Promise<number | null>((resolve) => NativeBL.getSdtOfLatestRide(vid, resolve));

/** Vehicles without a tracker: their days consist of the rides that phones have recorded. */
const phoneVehicles = () => Realm.objects('Bikes').filtered('did == null');

/** Some days of a vehicle, any of which may be left open. */
interface DayFilter {
  vid?: number;
  from?: number;
  to?: number;
}

/** Has the phone work out the days of vehicles with a tracker, one at a time. */
export class DailyRide extends Manager<DailyRide>() {
  protected override readonly events: EventTable = {
    EVENT_POOL_DONE: this.onEventPoolDone,
    TIMELINE_JOB_COMPLETED: this._onTimelineJobDone,
    WS_ONLINE_STATE: this.isWSOnline,
    UPDATE_DAILY_RIDE_SERVER: this.updateDailyRides,
    SWITCHED_THEME: this.handleThemeUpdate,
  };
  private poolsToBeProcessed: VehicleSpan[] = [];
  private generatingRides = false;
  /** From the end of the first job on others take over when the days are done. */
  private timelineJobCompleted = false;
  private isStopped = false;
  /** A later walk through the marked days ends an earlier one. */
  private walk?: object;

  override init(): void {
    super.init();
    this.isStopped = false;
    this.refreshDailyRides();
  }

  override deinit(): void {
    super.deinit();
    this.isStopped = true;
    this.poolsToBeProcessed = [];
    this.walk = undefined;
  }

  /** Whether days are being worked out, or wait for it. */
  generatingDailyRides = (): boolean => this.generatingRides || this.poolsToBeProcessed.length > 0;

  /** Marks days to be worked out again: at the next start, or when the theme changes. */
  async updateDailyRides({ vid, from, to }: DayFilter = {}): Promise<void> {
    const { file } = RealmWrapper;
    let days = file.objects('ServerDailyRide');
    if (vid) days = days.filtered('vid == $0', vid);
    if (from) days = days.filtered('sdt >= $0', from);
    if (to) days = days.filtered('sdt < $0', to);
    for (const { idx } of phoneVehicles()) days = days.filtered('vid != $0', idx);
    file.write(() => days.update('refresh', true));
  }

  /** Works out the marked days, the latest first. */
  async refreshDailyRides(): Promise<void> {
    const days = RealmWrapper.file.objects('ServerDailyRide').filtered('refresh == true');
    if (!days.length) return;
    const walk = {};
    this.walk = walk;
    ridePictures.hold(OLD_DAYS);
    for (const { vid, sdt } of days.sorted('sdt', true).toJSON()) {
      await this.generateDay(vid, dayKeptAs(sdt));
      if (this.walk !== walk) return;
    }
    this.walk = undefined;
    ridePictures.release(OLD_DAYS);
  }

  /**
   * Works out the present day as far as it has come, for whoever looks at the list of days now. The one
   * before may have gone on after the last look at it.
   */
  async updateToday(vid: number): Promise<void> {
    if (this.generatingRides) return;
    ridePictures.hold(TODAY);
    const last = today.get();
    for (const day of daysFrom(getSDTfromTS(last - 1), last)) await this.generateDay(vid, day);
    ridePictures.release(TODAY);
  }

  /** What the fuel for some metres has cost on a day, in rupees; 0 when nobody knows. */
  getFuelCost(distance: number, day: number, vid = currentUser()?.selVeh ?? 0): number {
    if (!day || !vid) return 0;
    return Math.round(burnt(distance, fuelAt(vid, day)).rupees);
  }

  private onEventPoolDone(pool: VehicleSpan): void {
    // Without a tracker the rides by phone make up a day. Others may belong to a user who has left.
    if (!Realm.objectForPrimaryKey('Bikes', pool.vid)?.did) return;
    this.poolsToBeProcessed.push(pool);
    this.tellLoader(true);
    this.work();
  }

  private _onTimelineJobDone(): void {
    this.timelineJobCompleted = true;
    if (this.generatingDailyRides()) return;
    const tracked = Realm.objects('Bikes').filtered('prod == $0 AND did != null', PRODUCTS.TarvoHW);
    const selected = tracked.filtered('idx == $0', currentUser()?.selVeh ?? 0).at(0);
    const vid = (selected ?? tracked.at(0))?.idx;
    // What has come since the latest day that is there.
    if (vid) this.work({ vid, fromTs: Number.POSITIVE_INFINITY, toTs: -1 });
  }

  /** Works out the days of all that has come, and then lets others go on. */
  private async work(first?: VehicleSpan): Promise<void> {
    if (this.generatingRides) return;
    this.generatingRides = true;
    ridePictures.hold(NEW_DAYS);
    if (first) await this.generateDailyRide(first);
    while (this.poolsToBeProcessed.length && !this.isStopped) {
      const [next, ...others] = compactPools(this.poolsToBeProcessed);
      this.poolsToBeProcessed = others;
      await this.generateDailyRide(next!);
    }
    this.generatingRides = false;
    // The next user's days have the renderer under the same name.
    if (this.isStopped) return;
    ridePictures.release(NEW_DAYS);
    if (this.timelineJobCompleted) this.dailyRidesGenerated();
    // The first job may wait for this.
    else EE.emitEvent(EVENT_TYPES.DAILY_RIDE_DONE);
  }

  /** Works out the days of a span, and those since the latest one that is there. */
  private async generateDailyRide(pool: VehicleSpan): Promise<void> {
    const { vid, fromTs } = pool;
    const latest = await latestDay(vid);
    const isOld = latest !== null && fromTs < latest;
    const { from, to } = daysOfPool(pool);
    const first = isOld || latest === null ? from : getSDTfromTS(latest);
    for (const day of daysFrom(first, Math.max(to, isOld ? from : 0))) {
      if (this.isStopped) return;
      await this.generateDay(vid, day);
    }
  }

  private generateDay(vid: number, day: DayStart): Promise<void> {
    const { windows, isHeatMap, color } = trackLook(vid);
    return new Promise((resolve) => {
      const done = (error?: unknown) => {
        if (error) console.warn('A day could not be worked out', error);
        resolve();
      };
      NativeBL.generateDeviceDailyRide(
        vid,
        windows,
        isHeatMap,
        day,
        fuelAt(vid, day),
        SECTION_DIFF_MINS,
        color,
        done,
      );
    });
  }

  /** Live figures need not wait for the rides by phone, which come next where there can be any. */
  private dailyRidesGenerated(): void {
    EE.emitEvent(EVENT_TYPES.DAILY_RIDE_DONE);
    if (phoneVehicles().length) {
      EE.emitEvent(EVENT_TYPES.FETCH_NEW_RIDES);
    } else this.tellLoader(false);
  }

  private isWSOnline(isOnline: boolean): void {
    this.tellLoader(isOnline && this.generatingDailyRides());
  }

  private tellLoader(isLoading: boolean): void {
    EE.emitEvent(EVENT_TYPES.SET_RIDE_NOTIF_LOADER_STATE, isLoading);
  }

  private async handleThemeUpdate(): Promise<void> {
    // Rides by phone are drawn anew, too, and no day of theirs is ever marked.
    ridePictures.hold(THEME);
    await this.updateDailyRides();
    await this.refreshDailyRides();
    ridePictures.release(THEME);
  }
}
