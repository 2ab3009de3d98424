import type { StatType } from '../../store/constants';
import { countEvents, type EventCounts, fetchDrivingEvents } from '../days/events';
import { type RecentDays, recentFrom } from '../days/RecentDays';
import { ridesOfDays } from '../days/rows';
import { barsOf, type Flavour } from '../range/flavours';
import type { Span } from '../range/ranges';
import { FIGURES, isFigure, Riding } from './figures';
import { scoreOf } from './scores';
import { isOfPhone, pastOf, phoneRides, toldBy, type Vehicle } from './sources';

/** A bar of a graph: its place, its value, and the span that it stands for, in ms. */
export interface GraphPoint<Value = number> {
  x: number;
  y: Value;
  fromTs: number;
  toTs: number;
}

interface Ride {
  fromTs: number;
  toTs: number;
  dst: number;
  dur: number;
  tps: number;
  avs: number;
  rideScore?: number | null;
}

/** Rides with a shorter pause between them are one, and without the ignition shorter ones are none. */
const PAUSE = 120_000;
const SHORTEST = 20;

function joined(rides: Iterable<Ride & { ignOff?: boolean | null }>): Ride[] {
  const whole: Ride[] = [];
  for (const { fromTs, toTs, dst, dur, tps, avs, rideScore, ignOff } of rides) {
    if (ignOff && dur < SHORTEST) continue;
    const last = whole.at(-1);
    if (!last || fromTs - last.toTs >= PAUSE) {
      whole.push({ fromTs, toTs, dst, dur, tps, avs, rideScore });
      continue;
    }
    last.toTs = toTs;
    last.dst += dst;
    last.dur += dur;
    last.tps = Math.max(last.tps, tps);
    last.avs = last.dur > 0 ? (last.dst * 3.6) / last.dur : 0;
    last.rideScore ||= rideScore;
  }
  return whole;
}

function ridesOfPhone(vid: number, span: Span): Ride[] {
  const { all, local } = phoneRides(vid, span);
  const rides = [...all, ...local].map(
    ({ sdt, edt, dst, dur, tps, avs }): Ride => ({
      fromTs: (sdt ?? 0) * 1000,
      toTs: (edt ?? 0) * 1000,
      dst: dst ?? 0,
      dur: dur ?? 0,
      tps: tps ?? 0,
      avs: avs ?? 0,
    }),
  );
  return rides.sort((a, b) => a.fromTs - b.fromTs);
}

/** The single rides between two times. */
function ridesOf(vehicle: Vehicle, span: Span, latest: RecentDays): Ride[] {
  const vid = vehicle.idx;
  if (isOfPhone(vehicle)) return ridesOfPhone(vid, span);
  const { frTs, toTs } = span;
  const settled = Math.max(frTs, Math.min(toTs, recentFrom()));
  return [
    ...joined(ridesOfDays(vid, frTs, settled).sorted('fromTs')),
    ...latest.ridesOf(vid, settled, toTs),
  ];
}

/** The values of a statistic between two times, one for each bar of a graph. */
export function seriesOf(
  vehicle: Vehicle,
  span: Span,
  flavour: Flavour,
  stat: StatType,
  latest: RecentDays,
): GraphPoint[] {
  if (flavour !== 'ride') {
    return barsOf(span, flavour).map((bar, x): GraphPoint => {
      const past = pastOf(vehicle, bar, latest);
      const y = isFigure(stat)
        ? FIGURES[stat](new Riding(vehicle, past.sources))
        : scoreOf(vehicle.idx, past).rideScore;
      return { x, y, fromTs: bar.frTs, toTs: bar.toTs };
    });
  }
  // The latest rides have no score of their own yet.
  const isTooEarly = stat === 'rideScore' && !isOfPhone(vehicle) && span.toTs > recentFrom();
  if (isTooEarly) return [];
  return ridesOf(vehicle, span, latest).map((ride, x) => {
    const { fromTs, toTs } = ride;
    const riding = new Riding(vehicle, [toldBy([ride])]);
    const y = isFigure(stat) ? FIGURES[stat](riding) : (ride.rideScore ?? 0);
    return { x, y, fromTs, toTs };
  });
}

/** How often each kind of driving event has happened, for each bar of a graph. */
export async function eventSeries(
  vehicle: Vehicle,
  span: Span,
  flavour: Flavour,
  latest: RecentDays,
  isWanted: () => boolean,
): Promise<GraphPoint<EventCounts>[]> {
  const bars =
    flavour === 'ride'
      ? ridesOf(vehicle, span, latest)
      : barsOf(span, flavour).map(({ frTs, toTs }) => ({ fromTs: frTs, toTs: toTs - 1 }));
  // One request brings all that is missing.
  const events = await fetchDrivingEvents(vehicle, span, isWanted);
  return bars.map(({ fromTs, toTs }, x) => ({
    x,
    y: countEvents(events.filter(({ ts }) => ts >= fromTs && ts < toTs)),
    fromTs,
    toTs,
  }));
}
