import { phoneVehicle } from '../../rides';
import { useTables } from '../../ui/hooks';
import type { Vehicle } from '../figures/sources';

/** The vehicle that the statistics are about, drawn again whenever it changes or another is chosen. */
export function useStatsVehicle(isAO = false): Vehicle | undefined {
  useTables('User', 'Bikes');
  return phoneVehicle(isAO);
}
