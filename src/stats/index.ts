import './connect';
import './fuel/connect';
import './fuel/routes';

export { Fuel, type RemainingFuel } from './fuel/Fuel';
export { fillsOf, fuelAfterFill, mileageOf } from './fuel/figures';
export { burn, fuelLeft, readGauges, refuel } from './fuel/gauges';
export { statsNeeds } from './needs';
export { Stats } from './Stats';
