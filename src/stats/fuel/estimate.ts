import { burnt } from '../../base/fuel';
import { sum } from '../../base/lists';
import { fuelAt } from './figures';

export interface FuelEstimate {
  fuelConsumptionInLts: number;
  /** Whole rupees. */
  fuelConsumptionInRs: number;
}

/** Some way that began at a time in epoch ms, in metres. */
export interface Way {
  time: number;
  dst: number;
}

/** What a vehicle has burnt on some ways, and what that has cost, each as things were at its time. */
export function estimateFuel(vid: number, ways: readonly Way[]): FuelEstimate {
  const fuel = fuelAt(vid);
  const all = ways.map(({ time, dst }) => burnt(dst, fuel(Math.floor(time / 1000))));
  return {
    fuelConsumptionInLts: sum(all, 'litres'),
    fuelConsumptionInRs: Math.round(sum(all, 'rupees')),
  };
}
