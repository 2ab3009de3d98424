import { EVENT_TYPES, type ServerRecord } from '../../base/bus';
import { CL, EE, WS, WS_ONLINE } from '../../base/services';
import { getSDTfromTS } from '../../base/time/dates';
import { NativeBL } from '../../host';
import { Realm, type Row, syncRows } from '../../store';
import { RIDE_STATE, vehConventions } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { trackLook } from '../days/look';
import { ridePictures } from '../days/ridePictures';
import { fuelAt, rideNeeds } from '../needs';
import { fetchRides, fetchRidesById } from './api';
import { knownRides, knownShares, storeList, storeSharedRides } from './list';
import { LEAST_POINTS, ridesOfDay } from './rows';

/** How a pass is known to the renderer of pictures. */
const USER = 'rides by phone';
/** So often a ride is asked for that has no way; its day does not wait for it any longer. */
const MOST_TRIES = 5;
/** For one ride, in ms. */
const PATIENCE = 5_000;
/** The connection over which the figures come may open a little later than the one that asks for them. */
const MOST_SILENCES = 5;

type Ride = Row<'Rides'>;
/**
 * What the servers have told of a ride, which is unknown to them as long as another phone records it;
 * nothing when the connection was lost, or they are silent.
 */
type Answer = 'has a way' | 'has no way' | 'unknown' | undefined;

const dayOf = ({ vid, sdt }: Ride) => `${vid} ${getSDTfromTS(sdt ?? 0)}`;

/**
 * Brings the rides that phones have recorded in step with the servers: lists them, fetches the figures
 * of each one that is new, and has the phone put every day together whose rides are there. One pass runs
 * at a time, and it always ends.
 */
export class RidePass {
  private isRunning = false;
  private isOwed = false;
  private user?: number;
  /** The vehicles whose rides were asked for last. */
  private listed: readonly string[] = [];
  /** The ride whose figures are awaited, and who waits for them. */
  private asked?: number;
  private answer?: (answer: Answer) => void;
  /** Rides that the servers don't know yet: neither this pass nor their days wait for them. */
  private readonly unknown = new Set<number>();

  /** The servers know a ride now, or know it better. */
  renew(idx: number): void {
    this.unknown.delete(idx);
    this.owe();
  }

  /** The days are to be gone through once more before the pass ends. */
  owe(): void {
    this.isOwed = true;
  }

  async run(): Promise<void> {
    const user = currentUser()?.idx;
    if (this.isRunning || user === undefined) return;
    this.isRunning = true;
    this.user = user;
    this.unknown.clear();
    EE.emitEvent(EVENT_TYPES.START_RIDE_LOADER, true);
    ridePictures.hold(USER);
    try {
      while ((await this.list()) && (await this.complete()) && this.lacksVehicle());
    } catch (error) {
      CL.logException('Exception in fetchNewRides', error);
    }
    const { isCurrent } = this;
    this.isRunning = false;
    // The next user's pass has the renderer under the same name.
    if (!isCurrent) return;
    ridePictures.release(USER);
    rideNeeds.get('checkForAppReview')?.();
    EE.emitEvent(EVENT_TYPES.START_RIDE_LOADER, false);
    EE.emitEvent(EVENT_TYPES.DAILY_RIDE_DONE);
    EE.emitEvent(EVENT_TYPES.SET_RIDE_NOTIF_LOADER_STATE, false);
    EE.emitEvent(EVENT_TYPES.SHARING_STATUS_CHANGED, {});
  }

  /** The figures of a ride have come, whether they were asked for or not. */
  onFigures(ride: (ServerRecord & { ec?: number; shared?: boolean }) | null | undefined): void {
    if (!ride || !this.isCurrent) return;
    const isFound = (ride.ec ?? 0) >= LEAST_POINTS;
    const isNew = !Realm.objectForPrimaryKey('Rides', ride.idx as number);
    const row = ride.shared && isNew ? { ...ride, own: false } : ride;
    // Another phone of the user may have asked; a ride of one's own is listed before it has figures.
    if (isFound && (ride.shared || !isNew)) {
      syncRows('Rides', [row], { context: 'figures of a ride' });
    }
    // Whoever waits for all rides of a share counts also those without a way.
    if (ride.shared) EE.emitEvent(EVENT_TYPES.SHARED_RIDE_AVAILABLE);
    else if (ride.idx === this.asked) this.answer?.(isFound ? 'has a way' : 'has no way');
  }

  onNotFound = (): void => this.answer?.('unknown');

  /** An answer that was awaited over a lost connection never comes. */
  onConnection = (): void => this.answer?.(undefined);

  end(): void {
    this.user = undefined;
    this.answer?.(undefined);
  }

  /** Nothing is done for somebody who has signed out. */
  private get isCurrent(): boolean {
    const user = currentUser()?.idx;
    return user !== undefined && (!this.isRunning || user === this.user);
  }

  private async list(): Promise<boolean> {
    const known = knownRides();
    if (!known) return false;
    this.listed = Object.keys(known.vidMap);
    const shares = knownShares();
    const { ok, data } = await fetchRides(known);
    if (!ok || !this.isCurrent) return false;
    const missing = storeList(data, shares);
    EE.emitEvent(EVENT_TYPES.UPDATE_LIVE_SHARES, true);
    if (missing.length) {
      const shared = await fetchRidesById(missing);
      if (!this.isCurrent) return false;
      if (shared.ok) storeSharedRides(shared.data);
    }
    return true;
  }

  /** The entry for public transport may come while the rides of others are on their way. */
  private lacksVehicle(): boolean {
    const vehicles = Object.keys(knownRides()?.vidMap ?? {});
    return this.isCurrent && vehicles.some((vid) => !this.listed.includes(vid));
  }

  /** False when nobody answers. */
  private async complete(): Promise<boolean> {
    do {
      this.isOwed = false;
      await this.buildDays();
      if (!(await this.fetchFigures())) return false;
    } while (this.isOwed && this.isCurrent);
    return true;
  }

  /** Puts the days together that have a new ride, the latest first. */
  private async buildDays(): Promise<void> {
    const seen = new Set<string>();
    for (;;) {
      const ride = Realm.objects('Rides')
        .filtered(
          'idx > 0 AND isa == true AND own == true AND rdy == true AND thumb == false AND visible == true',
        )
        .sorted('sdt', true)
        .find((one) => !seen.has(dayOf(one)));
      if (!ride || !this.isCurrent) return;
      seen.add(dayOf(ride));
      if (await this.buildDay(ride)) EE.emitEvent(EVENT_TYPES.GET_RECENT_RIDE_DATA);
    }
  }

  /** Puts the day of a ride together, unless the figures of another one are about to come. */
  private async buildDay({ idx, vid, sdt }: Ride): Promise<boolean> {
    const day = getSDTfromTS(sdt ?? 0);
    const ofDay = ridesOfDay(vid, day).filtered('idx > 0');
    const isReady = [...ofDay].every(
      ({ idx, rdy, fetchCount }) => rdy || (fetchCount ?? 0) >= MOST_TRIES || this.unknown.has(idx),
    );
    const ready = [...ofDay.filtered('rdy == true')];
    if (!isReady || !ready.length) return false;

    const isSelected = vid === currentUser()?.selVeh;
    const ride = Realm.objectForPrimaryKey('Rides', idx)!;
    if (isSelected) EE.emitEvent(EVENT_TYPES.RIDE_STATS_COMPUTED, { idx, vid, typ: 0 });
    const rides = ready.map(({ idx, _src: src, dst, dur, tag, pubTransType }) => {
      return { idx, src, dst, dur, tag, pubTransType };
    });
    const typ = Realm.objectForPrimaryKey('Bikes', vid)?.typ ?? vehConventions.bike;
    const { windows, isHeatMap, color } = trackLook(vid);
    await new Promise<void>((resolve) =>
      NativeBL.generateDailyRide(
        { vid, typ },
        windows,
        isHeatMap,
        rides,
        day,
        fuelAt(vid, day),
        color,
        resolve,
      ),
    );
    if (!this.isCurrent) return false;
    Realm.write(() => {
      for (const one of ready) if (one.isValid()) one.thumb = true;
    });
    if (isSelected && ride.isValid()) EE.emitEvent(EVENT_TYPES.SHOW_RIDES, { vid });
    return true;
  }

  /** Asks for the figures of one ride after another; false when nobody answers. */
  private async fetchFigures(): Promise<boolean> {
    const queue = Realm.objects('Rides')
      .filtered(
        'idx > 0 AND isa == true AND fetchCount < $0 AND own == true AND rdy == false AND state == $1',
        MOST_TRIES,
        RIDE_STATE.SERVER,
      )
      .sorted('sdt', true)
      .map(({ idx }) => idx)
      .filter((idx) => !this.unknown.has(idx));
    let silences = 0;
    for (let idx = queue.shift(); idx !== undefined; idx = queue.shift()) {
      const answer = await this.ask(idx);
      if (!this.isCurrent) return false;
      if (!answer) {
        silences += 1;
        if (silences > MOST_SILENCES || !WS_ONLINE) return false;
        // Once more at first; then a ride of which nobody says a word does not hold up the others.
        if (silences > 1) queue.push(idx);
        else queue.unshift(idx);
        continue;
      }
      silences = 0;
      const ride = Realm.objectForPrimaryKey('Rides', idx);
      if (!ride) continue;
      if (answer === 'unknown') {
        this.unknown.add(idx);
        // The others of its day may have waited for this one alone.
        this.owe();
        continue;
      }
      if (answer === 'has a way' && ride.rdy) {
        if (await this.buildDay(ride)) EE.emitEvent(EVENT_TYPES.GET_RECENT_RIDE_DATA);
        continue;
      }
      const fetchCount = (ride.fetchCount ?? 0) + 1;
      Realm.write(() => {
        ride.fetchCount = fetchCount;
      });
      if (fetchCount < MOST_TRIES) queue.push(idx);
      else this.owe();
    }
    return true;
  }

  /** Resolves with what comes next about a ride: its figures, or word that there are none. */
  private ask(rideid: number): Promise<Answer> {
    return new Promise((resolve) => {
      const end = (answer: Answer) => {
        clearTimeout(patience);
        this.answer = undefined;
        resolve(answer);
      };
      const patience = setTimeout(end, PATIENCE, undefined);
      this.asked = rideid;
      this.answer = end;
      if (!WS.sendJson('getride', { rideid })) end(undefined);
    });
  }
}
