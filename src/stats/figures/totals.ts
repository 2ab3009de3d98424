import { Realm } from '../../store';
import { noEvents } from '../days/events';
import type { RecentDays } from '../days/RecentDays';
import type { Span } from '../range/ranges';
import { averageOfTracker, FIGURES, Riding } from './figures';
import { type Score, scoreOf } from './scores';
import { pastOf, type Vehicle } from './sources';

/** What a vehicle has done in a range of time: metres, seconds, km/h, degrees, litres, rupees, kg. */
export interface StatTotals extends Score {
  distance: number;
  duration: number;
  topSpeed: number;
  avgSpeed: number;
  maxLeanAngle: number;
  /** What the user has paid at fill-ups. */
  fuelSpending: number;
  /** What the way has taken. */
  fuelConsumptionInLts: number;
  fuelConsumptionInRs: number;
  emissionSaved: number;
  fcSaving: number;
  /** Some of the settled days may still be missing; absent when there are none in the range. */
  dummy?: boolean;
}

/** Of no vehicle at all. */
export const NOTHING: StatTotals = {
  distance: 0,
  duration: 0,
  topSpeed: 0,
  avgSpeed: 0,
  maxLeanAngle: 0,
  fuelSpending: 0,
  fuelConsumptionInLts: 0,
  fuelConsumptionInRs: 0,
  emissionSaved: 0,
  fcSaving: 0,
  rideScore: 0,
  rideScoreCounts: noEvents(),
};

export function totalsOf(
  vehicle: Vehicle,
  span: Span,
  latest: RecentDays,
  tags?: readonly string[],
): StatTotals {
  const past = pastOf(vehicle, span, latest, tags);
  const riding = new Riding(vehicle, past.sources);
  const fills = Realm.objects('FuelLogs').filtered(
    'vid == $0 AND fdt >= $1 AND fdt <= $2',
    vehicle.idx,
    span.frTs,
    span.toTs,
  );
  return {
    distance: FIGURES.distance(riding),
    duration: FIGURES.duration(riding),
    topSpeed: FIGURES.topSpeed(riding),
    avgSpeed: averageOfTracker(riding),
    maxLeanAngle: FIGURES.maxLeanAngle(riding),
    fuelSpending: fills.sum('fcost'),
    ...riding.fuel,
    emissionSaved: FIGURES.emissionSaved(riding),
    fcSaving: FIGURES.fcSaving(riding),
    ...scoreOf(vehicle.idx, past),
    ...(past.days && {
      dummy: !past.days.length || past.sources[0]!.length < past.days.length,
    }),
  };
}
