import { AppState, type AppStateStatus } from 'react-native';
import {
  type ComputedRealtimeData,
  EVENT_TYPES,
  type EventTable,
  listen,
  type VehiclePing,
} from '../../base/bus';
import { EE, type RealTimeData, WS, WS_ONLINE } from '../../base/services';
import { NativeBL, platform } from '../../host';
import { fillsOf, mileageOf } from '../../stats';
import { Realm, type Row, syncRows, type Values } from '../../store';
import * as dateTime from '../../texts/dateTime';
import { addStretch, limit, metresBetween, newRecord, setHistory, startDay } from './day';
import { Gauges } from './Gauges';
import { isUnderWay, SILENCE } from './underWay';

const context = 'live data';
const SILENCE_MS = SILENCE * 1000;

type ByVehicle<T> = Record<number, T>;

const hasPosition = ({ lat, lng }: VehiclePing) => lat != null && lng != null;

const trackedVehicles = () =>
  Realm.objects('Bikes')
    .filtered('did != null')
    .map(({ idx }) => idx);

/** Somebody else shares this vehicle with the user at the moment. */
const isShared = (vid: number) =>
  Realm.objects('TlLocationShare').filtered('vid == $0 AND live == true AND status == 1', vid)
    .length > 0;

/** Turns the messages of the user's vehicles into one record for each, and tells of every change. */
export class RealTimeDataHandler implements RealTimeData {
  readonly computedDataMap: ByVehicle<ComputedRealtimeData> = {};
  readonly isRideOngoingMap: ByVehicle<boolean> = {};
  readonly isHistoryFetchedMap: ByVehicle<boolean> = {};
  readonly lastSeenMap: ByVehicle<VehiclePing> = {};
  userInRealm?: Row<'User'>;
  selVeh?: Values<'Bikes'>;
  latestFL?: Row<'FuelLogs'>;
  latestFuelVolume = 0;
  latestMlg = 0;

  private readonly lastPingMap: ByVehicle<VehiclePing> = {};
  /** When each vehicle was last heard, in ms, and the timers that wait for it to fall silent. */
  private readonly heard: ByVehicle<number> = {};
  private readonly silences: ByVehicle<ReturnType<typeof setTimeout> | undefined> = {};
  private readonly gauges = new Gauges();
  /** The day of the figures, in ms. */
  private day = { start: 0, end: 0 };
  private subscribed = '';
  private ends: (() => void)[] = [];

  private readonly fuelEvents: EventTable = {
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
    REFRESH_BIKES: this.onVehicles,
  };

  init(): void {
    this.deinit();
    this.userInRealm = Realm.objects('User').at(0);
    this.readVehicles();
    this.ends = [listen(this.fuelEvents, this)];
    if (!this.selVeh) return;
    this.measure(this.selVeh.idx);
    if (!this.selVeh.did) return;
    const appState = AppState.addEventListener('change', this.handleAppStateChange);
    this.ends.push(listen(this.liveEvents, this), () => appState.remove(), this.followDays());
    if (WS_ONLINE) this.subscribeToRTData();
    // The phone may have caught up before anybody has chosen a vehicle, or knows the day from before.
    this.fetchHistory();
    EE.emitEvent(EVENT_TYPES.RDH_INIT_FINISH);
  }

  deinit(): void {
    for (const end of this.ends.splice(0)) end();
    this.userInRealm = undefined;
    this.selVeh = undefined;
    this.latestFL = undefined;
  }

  subscribeToRTData(): void {
    const veh = trackedVehicles();
    WS.sendJson('subVeh', { veh });
    this.subscribed = veh.join();
  }

  /** Takes what the phone has missed, and keeps it. */
  onLastSeenWS(lastSeen: readonly VehiclePing[], lastPing: readonly VehiclePing[] = []): void {
    // After a sign-in they come before the vehicles do, and are found in the store later.
    const isNews = ({ vid, ts }: VehiclePing) => ts >= (this.lastSeenMap[vid]?.ts ?? 0);
    const seen = lastSeen.filter(isNews);
    this.keep(seen);
    syncRows('LastPing', lastPing.filter(isNews), { context });
    for (const ping of seen) this.onRealTimeData(ping);
    for (const ping of lastPing) {
      if (ping.ts > (this.lastSeenMap[ping.vid]?.ts ?? 0)) this.onRealTimeData(ping);
    }
    EE.emitEvent(EVENT_TYPES.LAST_SEEN);
  }

  /** One message of a vehicle. This runs many times a second: nothing here asks the store. */
  onRealTimeData(ping: VehiclePing): void {
    if (!this.isFollowed(ping.vid)) return;
    this.accept(ping);
    this.emit(ping.vid);
  }

  private isFollowed(vid: number): boolean {
    return this.computedDataMap[vid] !== undefined || isShared(vid);
  }

  private emit(vid: number, isReload?: boolean): void {
    const record = this.computedDataMap[vid];
    if (record) EE.emitEvent(EVENT_TYPES.COMPUTED_REALTIME_DATA, record, isReload);
  }

  /** Takes a message into the vehicle's figures, unless a later one is known. */
  private accept(ping: VehiclePing): void {
    const { vid, ts } = ping;
    const before = this.lastSeenMap[vid];
    if (before && before.ts > ts) return;
    const now = Date.now();
    this.keepDay();
    limit(ping);
    this.computedDataMap[vid] ??= newRecord(vid);
    const record = this.computedDataMap[vid];
    if (ts * 1000 >= this.day.start) {
      record.ride.sdt ||= ts;
      // A phone that sleeps hears of no silence; only the history knows what happened during one.
      const isStretch = ts - (record.ride.latestEvt?.ts ?? ts) <= SILENCE;
      if (this.isRideOngoingMap[vid] && isStretch) {
        const metres = metresBetween(before, ping);
        addStretch(record, ping, metres);
        this.gauges.advance(record, vid, metres);
      }
    }
    // A late position shows the way, but is not the last that was heard.
    if (ts >= (record.ride.latestEvt?.ts ?? 0)) {
      record.ride.latestEvt = ping;
      this.lastPingMap[vid] = ping;
    }
    if (hasPosition(ping)) this.lastSeenMap[vid] = ping;
    this.heard[vid] = now;
    this.silences[vid] ??= this.awaitSilence(vid, SILENCE_MS);
    this.judge(vid, now);
  }

  /** Decides whether the vehicle is under way. */
  private judge(vid: number, now: number): void {
    const ping = this.lastPingMap[vid];
    const isOngoing = isUnderWay(this.lastSeenMap[vid], ping, now / 1000);
    const ride = this.computedDataMap[vid]?.ride;
    if (isOngoing && ride && !ride.rideStartTs) ride.rideStartTs = ride.latestEvt?.ts;
    this.isRideOngoingMap[vid] = isOngoing;
  }

  /** A vehicle that falls silent is no longer under way. */
  private awaitSilence(vid: number, wait: number): ReturnType<typeof setTimeout> {
    return setTimeout(() => {
      const rest = (this.heard[vid] ?? 0) + SILENCE_MS - Date.now();
      if (rest > 0) {
        this.silences[vid] = this.awaitSilence(vid, rest);
        return;
      }
      this.silences[vid] = undefined;
      this.isRideOngoingMap[vid] = false;
      this.emit(vid);
    }, wait);
  }

  /** The user's vehicles, and the selected one among them, as they are stored now. */
  private readVehicles(): void {
    const vehicles = Realm.objects('Bikes').toJSON();
    this.selVeh = vehicles.find(({ idx }) => idx === this.userInRealm?.selVeh);
    for (const vid of Object.keys(this.computedDataMap).map(Number)) {
      if (!vehicles.some(({ idx }) => idx === vid) && !isShared(vid)) this.forget(vid);
    }
    for (const { idx } of vehicles) this.computedDataMap[idx] ??= newRecord(idx);
    this.recall(Realm.objects('LastSeen').toJSON(), this.lastSeenMap);
    this.recall(Realm.objects('LastPing').toJSON(), this.lastPingMap);
    for (const vid of vehicles.map(({ idx }) => idx)) {
      const { ride } = this.computedDataMap[vid]!;
      ride.latestEvt ??= this.lastSeenMap[vid];
      this.judge(vid, Date.now());
    }
    this.readSelection();
  }

  /** Takes from the store what is newer than what is known. */
  private recall(stored: readonly VehiclePing[], known: ByVehicle<VehiclePing>): void {
    for (const ping of stored) {
      const isOwn = this.computedDataMap[ping.vid] !== undefined;
      if (isOwn && ping.ts > (known[ping.vid]?.ts ?? 0)) known[ping.vid] = ping;
    }
  }

  private forget(vid: number): void {
    delete this.computedDataMap[vid];
    delete this.isRideOngoingMap[vid];
    delete this.isHistoryFetchedMap[vid];
    delete this.lastSeenMap[vid];
    delete this.lastPingMap[vid];
  }

  private onVehicles(isReload?: boolean): void {
    this.readVehicles();
    const ids = trackedVehicles().join();
    if (WS_ONLINE && ids !== this.subscribed) this.subscribeToRTData();
    if (this.selVeh) this.emit(this.selVeh.idx, isReload);
  }

  private readSelection(): void {
    const vid = this.selVeh?.idx ?? 0;
    this.latestFL = fillsOf(vid).at(0);
    this.latestFuelVolume = this.latestFL?.fvol ?? 0;
    this.latestMlg = mileageOf(vid);
  }

  private readFuel(): void {
    this.readSelection();
    for (const vid of Object.keys(this.computedDataMap)) this.measure(Number(vid));
  }

  /** Works out the vehicle's fuel and odometer from the history, and tells when it is done. */
  private async measure(vid: number): Promise<void> {
    const record = this.computedDataMap[vid];
    if (!record) return;
    await this.gauges.read(record, vid);
    this.emit(vid);
    if (vid === this.selVeh?.idx) EE.emitEvent(EVENT_TYPES.CALCULATE_FUEL_STATS, true);
  }

  /** Asks the phone for the day until now, which holds what no message has brought. */
  private fetchHistory(): void {
    const vehicles = Realm.objects('Bikes')
      .filtered('did != null')
      .map(({ idx, remFuelTs }) => ({ vid: idx, remFuelTs: remFuelTs ?? 0 }));
    this.keepDay();
    const { start } = this.day;
    NativeBL.fetchRideHistory(vehicles, start / 1000, (days) => {
      if (start !== this.day.start) return;
      for (const { vid } of vehicles) {
        const record = this.computedDataMap[vid];
        const day = days[vid];
        // An old history may say less than what has been counted since.
        if (record && day && !(day.isBehind && day.dst < record.ride.dst)) setHistory(record, day);
        if (day !== undefined) this.isHistoryFetchedMap[vid] = true;
        this.measure(vid);
      }
    });
  }

  /** Begins the figures anew at each midnight, also of vehicles that say nothing. */
  private followDays(): () => void {
    let timer: ReturnType<typeof setTimeout>;
    const follow = () => {
      this.keepDay();
      timer = setTimeout(follow, this.day.end + 1 - Date.now());
    };
    follow();
    return () => clearTimeout(timer);
  }

  private keepDay(): void {
    if (Date.now() <= this.day.end) return;
    this.day = { start: dateTime.getDayStartTS(), end: dateTime.getDayEndTS() };
    for (const record of Object.values(this.computedDataMap)) {
      startDay(record);
      // Without a connection nobody knows whether the vehicle has moved since midnight.
      if (!WS_ONLINE && record.vid) delete this.isHistoryFetchedMap[record.vid];
      EE.emitEvent(EVENT_TYPES.COMPUTED_REALTIME_DATA, record);
    }
  }

  private keep(pings: readonly VehiclePing[]): void {
    syncRows('LastSeen', pings, {
      context,
      map: (ping) => ({ ...ping, spd: ping.spd ?? 0, hepe: ping.hepe ?? 0 }),
    });
  }

  /** The last positions are there when the application starts again. */
  private readonly handleAppStateChange = (state: AppStateStatus): void => {
    const isLeft = state === 'background' || (state === 'inactive' && !platform.isAndroid);
    if (!isLeft) return;
    // A tracker that has been taken off leaves no position behind.
    const tracked = trackedVehicles();
    const seen = Object.values(this.lastSeenMap);
    this.keep(seen.filter(({ vid }) => tracked.includes(vid) || isShared(vid)));
  };
}
