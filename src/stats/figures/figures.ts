import {
  featuresMap,
  getEVStatMap,
  PRODUCTS,
  type StatType,
  vehConventions,
} from '../../store/constants';
import { trackerOf } from '../../store/trackers';
import { estimateFuel, type FuelEstimate } from '../fuel/estimate';
import type { Source, Vehicle } from './sources';

/** What a vehicle has done between two times, added up on demand from whatever tells of it. */
export class Riding {
  private estimate?: FuelEstimate;
  private readonly sums: Partial<Record<'dst' | 'dur', number>> = {};

  constructor(
    readonly vehicle: Vehicle,
    readonly sources: readonly Source[],
  ) {}

  private sum(field: 'dst' | 'dur'): number {
    this.sums[field] ??= this.sources.reduce((total, source) => total + source.sum(field), 0);
    return this.sums[field];
  }
  get metres(): number {
    return this.sum('dst');
  }
  get km(): number {
    return this.metres / 1000;
  }
  get seconds(): number {
    return this.sum('dur');
  }
  get topSpeed(): number {
    return Math.max(0, ...this.sources.map((source) => source.max('tps')));
  }

  /** Only a motorcycle with a tracker tells how far it leans. */
  get lean(): number {
    const { prod, typ, did } = this.vehicle;
    const leans = prod === PRODUCTS.TarvoHW && featuresMap.leanAngle.includes(typ) && !!did;
    return leans ? Math.max(0, ...this.sources.map((source) => source.max('mang'))) : 0;
  }

  get fuel(): FuelEstimate {
    this.estimate ??= estimateFuel(
      this.vehicle.idx,
      this.sources.flatMap((source) => source.ways()),
    );
    return this.estimate;
  }

  /** What a km without fuel is worth. A passenger saves none. */
  get savings() {
    const { typ } = this.vehicle;
    return typ === vehConventions.publicTransport
      ? { carbonEmissionPerKm: 0, fuelSavedPerKm: 0 }
      : getEVStatMap(typ);
  }
}

function averageSpeed({ metres, seconds }: Riding): number {
  return metres > 0 && seconds > 0 ? (metres * 3.6) / seconds : 0;
}

/** In km/h, as the tracker has told it, if it does. */
export function averageOfTracker(riding: Riding): number {
  const told =
    trackerOf(riding.vehicle).tellsAverage &&
    riding.sources.findLast((source) => source.length > 0 && source.sum('avs') > 0);
  return told ? told.sum('avs') / told.length : averageSpeed(riding);
}

const litres = ({ fuel }: Riding) => fuel.fuelConsumptionInLts;
const rupees = ({ fuel }: Riding) => fuel.fuelConsumptionInRs;

/** Every figure that can be worked out of rides, for a range, a bar of a graph or a single ride. */
export const FIGURES = {
  distance: ({ metres }) => metres,
  duration: ({ seconds }) => seconds,
  topSpeed: ({ topSpeed }) => topSpeed,
  avgSpeed: averageSpeed,
  maxLeanAngle: ({ lean }) => lean,
  fuelConsumptionInLts: litres,
  fuelConsumption: litres,
  fuelConsumptionInRs: rupees,
  fuelSpending: rupees,
  fCostPerKM: (riding) => (riding.km ? rupees(riding) / riding.km : 0),
  emissionSaved: ({ km, savings }) => km * savings.carbonEmissionPerKm,
  fcSaving: ({ km, savings }) => km * savings.fuelSavedPerKm,
} satisfies Partial<Record<StatType, (riding: Riding) => number>>;

type Figure = keyof typeof FIGURES;
export const isFigure = (stat: string): stat is Figure => Object.hasOwn(FIGURES, stat);
