import { energyOf } from './vehicleTypes';

const STATISTICS = [
  'distance',
  'duration',
  'fuelSpending',
  'fuelConsumption',
  'fuelConsumptionInLts',
  'fuelConsumptionInRs',
  'topSpeed',
  'avgSpeed',
  'mLeanAngle',
  'maxLeanAngle',
  'fCostPerKM',
  'emissionSaved',
  'fcSaving',
  'upgradeTarvo',
  'batteryStatus',
  'rideScore',
  'rideScoreCounts',
] as const;
export type StatType = (typeof STATISTICS)[number];

/** The statistics; each value equals its name. */
export const STAT_TYPE = Object.fromEntries(STATISTICS.map((stat) => [stat, stat])) as {
  readonly [Stat in StatType]: Stat;
};

/** The ranges of the graphs, in their order. */
export const GRAPH_FLAVOURS = {
  RIDE: 'ride',
  DAY: 'day',
  WEEK: 'week',
  MONTH: 'month',
  YEAR: 'year',
} as const;

export const detailedStatsNavTowards = { forward: 'forward', backward: 'backward' } as const;

/** Shown until there are real figures. */
export const DUMMY_STATS = {
  topSpeed: 0,
  avgSpeed: 0,
  distance: 0,
  duration: 0,
  fuelSpending: 0,
  maxLeanAngle: 0,
  mLeanAngle: 0,
  fuelConsumption: 0,
  fuelConsumptionInLts: 0,
  fuelConsumptionInRs: 0,
  emissionSaved: 0,
  fcSaving: 0,
  rideScore: 100,
} as const;
export const DUMMY_X_VALUES = [100, 300, 500] as const;
export const DUMMY_Y_VALUES = [100, 200, 300, 400, 500] as const;

/** In metres; less than that earns no riding score. */
export const MINIMUM_RIDING_SCORE_DISTANCE = 1500;

/** Riding scores exist since the first of March 2024 in India. */
export const RIDE_SCORE_START_TS = Date.UTC(2024, 1, 29, 18, 30);

/** What belongs to distance and duration, depending on what the vehicle runs on. */
const ENERGY_STATISTICS = {
  fuel: ['fuelConsumptionInLts', 'fuelConsumptionInRs'],
  savings: ['emissionSaved', 'fcSaving'],
} as const;

/** The statistics that are shown together with a statistic. */
export function getStatsListByType(
  fuel?: number | null,
  vehicle?: number | null,
): Partial<Record<StatType, StatType[]>> {
  const energy = energyOf({ typ: vehicle, ftyp: fuel });
  const ofFuel = energy ? ENERGY_STATISTICS[energy] : [];
  return {
    distance: ['distance', 'duration', ...ofFuel],
    duration: ['duration', 'distance', ...ofFuel],
    topSpeed: ['topSpeed', 'avgSpeed', 'duration', 'distance'],
    avgSpeed: ['topSpeed', 'avgSpeed', 'duration', 'distance'],
    fuelConsumption: ['fuelConsumptionInLts', 'fuelConsumptionInRs', 'distance', 'duration'],
    fuelSpending: [
      'fuelConsumptionInRs',
      'fCostPerKM',
      'fuelConsumptionInLts',
      'duration',
      'distance',
    ],
    fCostPerKM: [
      'fCostPerKM',
      'fuelConsumptionInRs',
      'distance',
      'duration',
      'fuelConsumptionInLts',
    ],
    emissionSaved: ['emissionSaved', 'fcSaving', 'distance', 'duration'],
    fcSaving: ['emissionSaved', 'fcSaving', 'distance', 'duration'],
  };
}
