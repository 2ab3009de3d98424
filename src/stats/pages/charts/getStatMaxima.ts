import type { StatType } from '../../../store/constants';

/** The top of an axis is a multiple of this, and at least this. */
const STEPS: Partial<Record<StatType, number>> = {
  distance: 5000,
  duration: 1800,
  topSpeed: 5,
  avgSpeed: 5,
  fuelConsumptionInLts: 5,
  fuelConsumption: 5,
  fuelConsumptionInRs: 10,
  fuelSpending: 10,
  emissionSaved: 10,
  fcSaving: 10,
  rideScore: 100,
};

/** The value at the top of an axis on which bars go up to `value`. */
export function getStatMaxima(value: number, stat: StatType): number {
  const step = STEPS[stat] ?? 1;
  return Math.max(step, Math.ceil(value / step) * step);
}
