import { vehConventions } from './vehicleTypes';

const { bike, car, rick, truck } = vehConventions;

/** Rupees a kilometre by vehicle type: on fuel, and on electricity. */
const RUNNING_COSTS: Readonly<Record<number, readonly [fuel: number, electric: number]>> = {
  [bike]: [2, 0.25],
  [car]: [5, 0.65],
  [rick]: [3, 0.4],
  [truck]: [15, 2],
};

/** What a kilometre on electricity saves. */
export function getEVStatMap(vehicle?: number | null) {
  const [fuelCostPerKm, evCostPerKm] = RUNNING_COSTS[vehicle ?? 0] ?? [0, 0];
  return {
    carbonEmissionPerKm: 0.432,
    fuelSavedPerKm: fuelCostPerKm - evCostPerKm,
    fuelCostPerKm,
    evCostPerKm,
  };
}
