import { EVENT_TYPES, type EventPayloads, type EventTable, type VehicleSpan } from '../base/bus';
import { Manager } from '../base/Manager';
import { CL, EE } from '../base/services';
import { getFirstTsOfYear } from '../base/time/boundaries';
import { today } from '../host';
import { phoneVehicle } from '../rides';
import { Realm } from '../store';
import type { StatType } from '../store/constants';
import { DaySync } from './days/DaySync';
import type { EventCounts } from './days/events';
import { RecentDays, recentFrom, timelineOf } from './days/RecentDays';
import { daysOf, daysWithin } from './days/rows';
import { eventSeries, type GraphPoint, seriesOf } from './figures/series';
import {
  isOfPhone,
  pastOf,
  phoneRides,
  type Source,
  toldBy,
  type Vehicle,
} from './figures/sources';
import { NOTHING, type StatTotals, totalsOf } from './figures/totals';
import { defaultFlavour, type Flavour, getFlavourOptions } from './range/flavours';
import {
  type Chosen,
  dayAfter,
  getRangeOptions,
  type RangeSelection,
  type Span,
} from './range/ranges';

type Way = { distance: number; duration: number };
type Answer = EventPayloads['FETCH_IGN_ON_DST'][2];

/** From one time to another, in ms; until now when there is no end. */
interface Window {
  fromTs?: number;
  toTs?: number;
}

/** Figures about the past of the user's vehicles, and the range of time that is looked at. */
export class Stats extends Manager<Stats>() {
  static readonly getRangeOptions = getRangeOptions;
  static readonly getFlavourOptions = getFlavourOptions;

  protected override readonly events: EventTable = {
    FETCH_IGN_ON_DST: this.fetchIgnOnDst,
    RE_FETCH_STATS_SERVER: this.removeStatsInRange,
    DELETE_DUMMY_SERVER: this.removeDummyStats,
    RDH_INIT_FINISH: this.onLiveData,
  };
  /** The vehicle that the figures are about, as it was when it was chosen. */
  selVeh?: Vehicle;
  /** What the user has chosen on the way down to ever shorter ranges; the last one counts. */
  selectedRanges: readonly RangeSelection[] = [];
  customRange: Span = { frTs: 0, toTs: 0 };
  private days = new DaySync();
  private latest = new RecentDays(this.days.isWanted);
  private search?: object;
  private stopDays = () => {};

  override init(): void {
    super.init();
    this.days = new DaySync();
    this.latest = new RecentDays(this.days.isWanted);
    this.initRangeSelection();
    // After midnight, today is another day.
    this.stopDays = today.subscribe(() => this.announceRange());
  }

  override deinit(): void {
    super.deinit();
    this.stopDays();
    this.days.end();
    this.search = undefined;
  }

  // The range

  initRangeSelection(): void {
    this.selectedRanges = [{ group: 'day', range: 'TODAY' }];
    this.customRange = { frTs: dayAfter(Date.now(), 0), toTs: dayAfter(Date.now()) };
  }

  /** Chooses a range, on top of the ones before it or in their place. */
  updateSelectedRange(group: string, range: string, push = false): void {
    const isCustom = getRangeOptions()[group]!.options[range]!.custom;
    const selection = { group, range, ...(isCustom && { custom: { ...this.customRange } }) };
    this.selectedRanges = push ? [...this.selectedRanges, selection] : [selection];
    this.announceRange();
  }

  private announceRange(): void {
    const { curr, selection } = this.getSelectedRange();
    EE.emitEvent(EVENT_TYPES.UPDATED_STATS_RANGE, curr, selection);
  }

  /**
   * The chosen range, and the time as long before it. A page below others asks for the range at its own
   * depth, from which the user went on.
   */
  getSelectedRange(depth = Infinity): { curr: Chosen; prev: Span; selection: RangeSelection } {
    const { length } = this.selectedRanges;
    const selection = this.selectedRanges[Math.min(depth, length) - 1]!;
    const option = getRangeOptions()[selection.group]!.options[selection.range]!;
    const custom = depth < length ? selection.custom : this.customRange;
    const curr = { ...option, ...(option.custom && custom) } as Chosen;
    const duration = curr.toTs - curr.frTs;
    return {
      curr,
      prev: { frTs: curr.frTs - duration, toTs: curr.toTs - duration },
      selection,
    };
  }

  /** Goes back to the range before. */
  popSelectedRange(): void {
    const before = this.selectedRanges.at(-2);
    if (!before) return;
    this.selectedRanges = this.selectedRanges.slice(0, -2);
    if (before.custom) this.customRange = { ...before.custom };
    this.updateSelectedRange(before.group, before.range, true);
  }

  getDefaultFlavour({ frTs, toTs }: Span = this.getSelectedRange().curr): Flavour {
    return defaultFlavour(frTs, toTs);
  }

  /** Rides by public transport have an entry of their own among the vehicles. */
  setSelVeh(usePublicTransport = false): void {
    this.selVeh = phoneVehicle(usePublicTransport);
  }

  private onLiveData(): void {
    this.setSelVeh();
    this.setDefaultStatsRange().catch((error) => CL.logException('default range', error));
  }

  /** Chooses the first range in which the vehicle has moved, unless the user is faster. */
  async setDefaultStatsRange(): Promise<void> {
    const { vehicle } = this;
    if (!vehicle) return;
    const search = {};
    this.search = search;
    const before = this.selectedRanges;
    const isOver = () =>
      this.search !== search || this.selectedRanges !== before || this.selVeh?.idx !== vehicle.idx;

    await this.bringRecent(vehicle);
    for (const [group, { options }] of Object.entries(getRangeOptions())) {
      for (const [range, { frTs = 0, toTs = 0 }] of Object.entries(options)) {
        const isLast = range === 'LIFETIME';
        if (!isLast) await this.bringSettled(vehicle, frTs);
        if (isOver()) return;
        if (!isLast && !this.totals(vehicle, { frTs, toTs }).distance) continue;
        this.selectedRanges = [{ group, range }];
        EE.emitEvent(EVENT_TYPES.UPDATED_DEFAULT_STATS_RANGE, { group, range });
        return;
      }
    }
  }

  /** Since when there are figures, for a range without a beginning; any other time stays. */
  getCorrectFromTS(time: number, vehicle = this.vehicle): number {
    return time || (vehicle && firstDayOf(vehicle)) || getFirstTsOfYear();
  }

  // Figures

  /** The chosen vehicle as it is stored now. */
  get vehicle(): Vehicle | undefined {
    return Realm.objectForPrimaryKey('Bikes', this.selVeh?.idx)?.toJSON() ?? this.selVeh;
  }

  /** Brings all that can be known of a vehicle in a span; tells whether nothing is missing. */
  async bring(vehicle: Vehicle, { frTs, toTs }: Span): Promise<boolean> {
    const answers = await Promise.all([
      this.bringSettled(vehicle, frTs),
      toTs > recentFrom() ? this.bringRecent(vehicle) : true,
    ]);
    return !answers.includes(false);
  }

  /** The servers tell of settled days, the phone of those after them, and of all its own rides. */
  private async bringSettled(vehicle: Vehicle, from: number): Promise<boolean> {
    return isOfPhone(vehicle) || this.days.bring(vehicle.idx, from);
  }
  private async bringRecent(vehicle: Vehicle): Promise<boolean> {
    return isOfPhone(vehicle) || this.latest.bring(vehicle);
  }

  /** The figures of a span, as far as they have been brought. */
  totals(vehicle: Vehicle, span: Span, tags?: readonly string[]): StatTotals {
    return totalsOf(vehicle, span, this.latest, tags);
  }

  /** The values of a statistic for each bar of a graph, as far as they have been brought. */
  series(vehicle: Vehicle, span: Span, flavour: Flavour, stat: StatType): GraphPoint[] {
    return seriesOf(vehicle, this.begun(vehicle, span), flavour, stat, this.latest);
  }

  /** How often something has happened on the road, for each bar of a graph. */
  async eventCounts(
    vehicle: Vehicle,
    span: Span,
    flavour: Flavour,
  ): Promise<GraphPoint<EventCounts>[]> {
    await this.bring(vehicle, span);
    return eventSeries(
      vehicle,
      this.begun(vehicle, span),
      flavour,
      this.latest,
      this.days.isWanted,
    );
  }

  /** Graphs begin with the first figures. */
  private begun(vehicle: Vehicle, { frTs, toTs }: Span): Span {
    return { frTs: this.getCorrectFromTS(frTs, vehicle), toTs };
  }

  /** The figures of the chosen vehicle, once the servers have told what is new. */
  getStats(
    fromTs: number,
    toTs: number | undefined,
    callback: (error: unknown, totals?: StatTotals) => void,
    tags?: readonly string[],
  ): void {
    if (fromTs === undefined) throw new Error('getStats: fromTs is missing');
    const { vehicle } = this;
    if (!vehicle) {
      callback(null, NOTHING);
      return;
    }
    const span = { frTs: fromTs, toTs: toTs ?? Date.now() };
    this.bring(vehicle, span)
      .then(() => this.totals(vehicle, span, tags))
      .then(
        (totals) => callback(null, totals),
        (error) => callback(error),
      );
  }

  /** The figures of two ranges; without an earlier one only those of the later. */
  getComparableStats(
    prev: Window | null | undefined,
    curr: Window,
    callback: (error: unknown, curr?: StatTotals, prev?: StatTotals) => void,
    tags?: readonly string[],
  ): void {
    const { fromTs, toTs } = curr;
    if (fromTs === undefined) throw new Error('getComparableStats: incorrect arguments');
    const getCurrent = (before?: StatTotals) =>
      this.getStats(fromTs, toTs, (error, now) => callback(error, now, before), tags);
    if (!prev?.fromTs || !prev.toTs) {
      getCurrent();
      return;
    }
    this.getStats(
      prev.fromTs,
      prev.toTs,
      (error, before) => (error ? callback(error) : getCurrent(before)),
      tags,
    );
  }

  /** The metres and seconds that a vehicle has run since a time in epoch seconds. */
  fetchIgnOnDst(vid: number, from: number, callback: Answer): void {
    this.wayOf(vid, from * 1000).then(
      (way) => callback(null, way),
      (error) => callback(error),
    );
  }

  /** Settled days are known from the servers; all others the phone has to remember. */
  private async wayOf(vid: number, from: number): Promise<Way> {
    const vehicle = Realm.objectForPrimaryKey('Bikes', vid)?.toJSON();
    const now = Date.now();
    if (vehicle && isOfPhone(vehicle)) {
      return wayOn(pastOf(vehicle, { frTs: from, toTs: now }, this.latest).sources);
    }
    const nextDay = dayAfter(from);
    const recent = recentFrom();
    const isSettled = nextDay < recent && (await this.days.bring(vid, nextDay));
    const told = isSettled
      ? await Promise.all([timelineOf(vid, from, nextDay), timelineOf(vid, recent, now)])
      : [await timelineOf(vid, from, now)];
    // To take an unknown way for none would promise fuel that has been burnt.
    if (told.includes(null)) throw new Error('Nobody knows how far the vehicle has gone.');
    const settled = isSettled ? [daysWithin(vid, nextDay, recent)] : [];
    return wayOn([toldBy(told.flatMap((entries) => entries ?? [])), ...settled]);
  }

  // What the servers tell by themselves

  saveSyncData(changes: Readonly<Record<string, number>>): void {
    this.days.saveSyncData(changes);
  }

  removeStatsInRange(spans: readonly VehicleSpan[]): void {
    this.days.renew(spans).catch((error) => CL.logException('days worked out anew', error));
  }

  removeDummyStats(vehicles?: { vids: readonly number[] }): void {
    const places = Realm.objects('DailyRides').filtered('dummy == true');
    const wanted = vehicles?.vids ?? [];
    Realm.write(() => {
      if (!wanted.length) Realm.delete(places);
      for (const vid of wanted) Realm.delete(places.filtered('vid == $0', vid));
    });
  }
}

function wayOn(sources: readonly Pick<Source, 'sum'>[]): Way {
  const sum = (field: 'dst' | 'dur') =>
    sources.reduce((total, source) => total + source.sum(field), 0);
  return { distance: sum('dst'), duration: sum('dur') };
}

function firstDayOf(vehicle: Vehicle): number | undefined {
  if (!isOfPhone(vehicle)) {
    return daysOf(vehicle.idx).filtered('ts > 0 AND dummy != true').min('ts');
  }
  const { all, local } = phoneRides(vehicle.idx, { frTs: 1000, toTs: Date.now() });
  const first = Math.min(all.min('sdt') ?? Infinity, local.min('sdt') ?? Infinity);
  return Number.isFinite(first) ? first * 1000 : undefined;
}
