import { AppState, type AppStateStatus } from 'react-native';
import {
  type ComputedRealtimeData,
  EVENT_TYPES,
  type EventTable,
  listen,
  type VehiclePing,
} from '../../base/bus';
import { hasPosition } from '../../base/geo';
import { SILENCE } from '../../base/motion';
import { EE, type RealTimeData, WS, WS_ONLINE } from '../../base/services';
import { NativeBL, platform, type RideHistory, today } from '../../host';
import { sharedWithUser, TimelineHelper } from '../../rides';
import { Fuel, fillsOf, mileageOf } from '../../stats';
import { Realm, type Row, syncRows, type Values } from '../../store';
import { currentUser, selectedVehicle } from '../../store/selected';
import { startDay } from './day';
import { type Sighting, TrackedVehicle } from './TrackedVehicle';

const context = 'live data';

type ByVehicle<T> = Record<number, T>;

const withTracker = () => Realm.objects('Bikes').filtered('did != null');

/** Turns the messages of all vehicles into one record for each, and tells of every change. */
export class RealTimeDataHandler implements RealTimeData {
  private readonly vehicles = new Map<number, TrackedVehicle>();
  readonly computedDataMap: ByVehicle<ComputedRealtimeData> = {};
  readonly isRideOngoingMap: ByVehicle<boolean> = {};
  readonly isHistoryFetchedMap: ByVehicle<boolean> = {};
  readonly lastSeenMap: ByVehicle<Sighting | undefined> = {};
  selVeh?: Values<'Bikes'>;
  latestFL?: Row<'FuelLogs'>;
  latestFuelVolume = 0;
  latestMlg = 0;

  get userInRealm() {
    return currentUser();
  }

  /** The day of the figures. */
  private day = today.get();
  private subscribed = '';
  private missing?: ReturnType<typeof setTimeout>;
  private stopListening?: () => void;
  /** How many pages show vehicles, whichever is selected. */
  private watchers = 0;
  /** What runs while there is a tracker to follow, and which one that is. */
  private live?: { did: number; ends: (() => void)[] };

  private readonly events: EventTable = {
    REFRESH_BIKES: this.onVehicles,
    UN_MAP_FROM_APP: () => this.onVehicles(),
    CHANGE_FETCHED_ONCE_STATE: () => this.onVehicles(),
    SHARING_STATUS_CHANGED: () => this.readVehicles(),
    LIVE_SHARE_DETAILS: this.onShared,
    LAST_SEEN_SHARED: this.onShared,
    MILEAGE_EDITED: this.readFuel,
    FUEL_LOGS_EDITED: this.readFuel,
    ODO_CHANGED: this.readFuel,
    STATIC_DATA_FETCHED: this.readFuel,
  };
  private readonly liveEvents: EventTable = {
    RT_RIDE_DETAILS: this.onRealTimeData,
    // The points of recorded rides are in the history.
    HISTORY: (point) => point.rideid || this.onRealTimeData(point),
    LAST_SEEN_WS: this.onLastSeenWS,
    WS_ONLINE_STATE: (isOnline) => isOnline && this.subscribeToRTData(),
    DAILY_RIDE_DONE: this.fetchHistory,
    FUEL_LOGS_EDITED: this.fetchHistory,
  };

  init(): void {
    // Whoever hears the same events later finds the vehicles settled, however often this starts anew.
    this.stopListening ??= listen(this.events, this);
    this.readVehicles();
    if (this.selVeh) this.measure(this.selVeh.idx);
    this.endLive();
    this.followSelected();
  }

  deinit(): void {
    this.stopListening?.();
    this.stopListening = undefined;
    this.endLive();
    // The next user may see the same vehicles on another day.
    for (const vid of this.vehicles.keys()) this.forget(vid);
    this.selVeh = undefined;
    this.latestFL = undefined;
  }

  watch(): () => void {
    this.watchers += 1;
    this.followSelected();
    return () => {
      this.watchers -= 1;
      this.followSelected();
    };
  }

  /** Follows the messages of all vehicles while the selected one has a tracker, or one is watched. */
  private followSelected(): void {
    const did = this.selVeh?.did ?? (this.watchers ? withTracker().at(0)?.did : undefined);
    if (did === this.live?.did) return;
    this.endLive();
    if (!did) return;
    const appState = AppState.addEventListener('change', this.handleAppStateChange);
    const stopDays = today.subscribe(() => this.onClock());
    this.live = { did, ends: [listen(this.liveEvents, this), () => appState.remove(), stopDays] };
    if (WS_ONLINE) this.subscribeToRTData();
    // The phone may have caught up before anybody has chosen a vehicle, or knows the day from before.
    this.onClock();
    EE.emitEvent(EVENT_TYPES.RDH_INIT_FINISH);
  }

  private endLive(): void {
    for (const end of this.live?.ends ?? []) end();
    this.live = undefined;
    clearTimeout(this.missing);
    this.missing = undefined;
  }

  subscribeToRTData(): void {
    const veh = withTracker().map(({ idx }) => idx);
    WS.sendJson('subVeh', { veh });
    this.subscribed = veh.join();
  }

  /** Takes what the phone has missed, and keeps it. */
  onLastSeenWS(lastSeen: readonly VehiclePing[], lastPing: readonly VehiclePing[] = []): void {
    // After a sign-in they come before the vehicles do, and are found in the store later.
    this.keep(lastSeen);
    syncRows('LastPing', lastPing, { context });
    for (const ping of [...lastSeen, ...lastPing]) this.take(ping);
    const heard = new Set([...lastSeen, ...lastPing].map(({ vid }) => vid));
    for (const vid of heard) this.emit(vid);
    EE.emitEvent(EVENT_TYPES.LAST_SEEN);
  }

  /** One message of a vehicle. This runs many times a second: nothing here asks the store. */
  onRealTimeData(ping: VehiclePing): void {
    const vehicle = this.take(ping);
    if (vehicle) EE.emitEvent(EVENT_TYPES.COMPUTED_REALTIME_DATA, vehicle.record);
  }

  /** The same of a vehicle that somebody shares, which the phone keeps at once. */
  private onShared(ping: VehiclePing): void {
    const vehicle = this.take(ping);
    if (vehicle?.seen === ping) this.keep([ping]);
    this.emit(ping.vid);
  }

  /** Answers with the vehicle, unless the user has nothing to do with it. */
  private take(ping: VehiclePing): TrackedVehicle | undefined {
    const vehicle = this.vehicles.get(ping.vid);
    if (!vehicle?.isFollowed) return undefined;
    const isWhole = vehicle.take(ping, this.day, Date.now());
    if (!isWhole) this.fetchMissing();
    return vehicle;
  }

  private emit(vid: number, isReload?: boolean): void {
    const record = this.vehicles.get(vid)?.record;
    if (record) EE.emitEvent(EVENT_TYPES.COMPUTED_REALTIME_DATA, record, isReload);
  }

  /** Has the phone ask for a part of the way, which the tracker may just be about to report. */
  private fetchMissing(): void {
    this.missing ??= setTimeout(() => {
      this.missing = undefined;
      TimelineHelper.instance?.startTimelineJob();
    }, SILENCE * 1000);
  }

  private onVehicles(isReload?: boolean): void {
    this.readVehicles();
    this.followSelected();
    const ids = withTracker().map(({ idx }) => idx);
    if (this.live && WS_ONLINE && ids.join() !== this.subscribed) this.subscribeToRTData();
    if (this.selVeh) this.emit(this.selVeh.idx, isReload);
  }

  /** Takes up the vehicles that there are now, and forgets those that are gone or lost their tracker. */
  private readVehicles(): void {
    this.selVeh = selectedVehicle()?.toJSON();
    // The messages of the user's vehicles count while they have a tracker, others' while they are shared.
    const all = new Map(Realm.objects('Bikes').map(({ idx, did }) => [idx, !!did]));
    for (const { vid } of sharedWithUser()) all.set(vid, true);
    for (const [vid, { isFollowed }] of this.vehicles) {
      if (all.get(vid) !== isFollowed) this.forget(vid);
    }
    for (const [vid, isFollowed] of all) if (!this.vehicles.has(vid)) this.add(vid, isFollowed);
    this.readSelection();
  }

  private add(vid: number, isFollowed: boolean): void {
    const vehicle = new TrackedVehicle(vid, isFollowed, () => this.emit(vid));
    this.vehicles.set(vid, vehicle);
    if (isFollowed) {
      const [seen, ping] = (['LastSeen', 'LastPing'] as const).map((table) =>
        Realm.objectForPrimaryKey(table, vid)?.toJSON(),
      );
      vehicle.recall(seen, ping);
    }
    const show = <T>(map: ByVehicle<T>, get: () => T) =>
      Object.defineProperty(map, vid, { get, enumerable: true, configurable: true });
    show(this.computedDataMap, () => vehicle.record);
    show(this.isRideOngoingMap, () => vehicle.isUnderWay);
    show(this.isHistoryFetchedMap, () => vehicle.hasHistory);
    show(this.lastSeenMap, () => vehicle.seen);
  }

  private forget(vid: number): void {
    this.vehicles.get(vid)?.end();
    this.vehicles.delete(vid);
    delete this.computedDataMap[vid];
    delete this.isRideOngoingMap[vid];
    delete this.isHistoryFetchedMap[vid];
    delete this.lastSeenMap[vid];
  }

  private readSelection(): void {
    const vid = this.selVeh?.idx ?? 0;
    this.latestFL = fillsOf(vid).at(0);
    this.latestFuelVolume = this.latestFL?.fvol ?? 0;
    this.latestMlg = mileageOf(vid);
  }

  private readFuel(): void {
    this.readSelection();
    for (const vid of this.vehicles.keys()) this.measure(vid);
  }

  /** Works out the vehicle's fuel and odometer from the history, and tells when it is done. */
  private async measure(vid: number): Promise<void> {
    if (await this.vehicles.get(vid)?.measure()) Fuel.instance.calcRemFuel({ vid });
    this.emit(vid);
    if (vid === this.selVeh?.idx) EE.emitEvent(EVENT_TYPES.CALCULATE_FUEL_STATS, true);
  }

  /** Asks the phone for the day until now, which holds what no message has brought. */
  private fetchHistory(): void {
    const vehicles = withTracker().map(({ idx, remFuelTs }) => {
      return { vid: idx, remFuelTs: remFuelTs ?? 0 };
    });
    const { day } = this;
    const days = new Promise<Record<string, RideHistory | null>>((resolve) =>
      NativeBL.fetchRideHistory(vehicles, day, resolve),
    );
    for (const { vid } of vehicles) {
      // After midnight it tells of another day.
      const history = days.then((known) => (day === this.day ? known[vid] : undefined));
      const catchUp = this.vehicles.get(vid)?.catchUp(history);
      catchUp?.then(() => {
        // The figures of the day need no fuel, which may take the days since the last fill-up.
        this.emit(vid);
        this.measure(vid);
      });
    }
  }

  /**
   * Begins the figures of another day, also of vehicles that say nothing. It may have begun while the
   * phone slept, and of a clock that was wrong some minutes may be missing: the history has them.
   */
  private onClock(): void {
    const day = today.get();
    if (day !== this.day) {
      this.day = day;
      for (const vehicle of this.vehicles.values()) {
        startDay(vehicle.record.ride);
        vehicle.hasHistory = false;
        this.emit(vehicle.vid);
      }
      // Nobody knows whether the vehicles have moved since midnight.
      if (!WS_ONLINE) return;
    }
    this.fetchHistory();
  }

  private keep(pings: readonly VehiclePing[]): void {
    syncRows('LastSeen', pings.filter(hasPosition), {
      context,
      map: (ping) => ({ ...ping, spd: ping.spd ?? 0, hepe: ping.hepe ?? 0 }),
    });
  }

  /** The last positions are there when the application starts again. */
  private readonly handleAppStateChange = (state: AppStateStatus): void => {
    const isLeft = state === 'background' || (state === 'inactive' && !platform.isAndroid);
    if (isLeft) this.keep(Object.values(this.lastSeenMap).filter((seen) => seen !== undefined));
  };
}
