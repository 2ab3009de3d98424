/*
 * Subtracts the electric from the fuel cost of a vehicle's kind; without `costs` both are 0.
 */
import { kindOf } from './vehicleTypes';

/** What a kilometre on electricity saves. */
export function getEVStatMap(vehicle?: number | null) {
  const [fuelCostPerKm, evCostPerKm] = kindOf(vehicle).costs ?? [0, 0];
  return {
    carbonEmissionPerKm: 0.432,
    fuelSavedPerKm: fuelCostPerKm - evCostPerKm,
    fuelCostPerKm,
    evCostPerKm,
  };
}
