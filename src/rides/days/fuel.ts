import type { Values } from '../../store';
import { featuresMap, vehConventions } from '../../store/constants';
import { checkCNGVehicle, checkElectricVehicle } from '../../store/trackers';

/** Whether there is something to say of what the way of a vehicle has cost. */
export const burnsFuel = ({ idx, typ }: Pick<Values<'Bikes'>, 'idx' | 'typ'>): boolean =>
  featuresMap.fuelLogs.includes(typ) &&
  typ !== vehConventions.other &&
  !checkElectricVehicle(idx) &&
  !checkCNGVehicle(idx);
