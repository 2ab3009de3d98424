import './connect';
import './fuel/connect';
import './fuel/routes';

export { Fuel } from './fuel/Fuel';
export { fillsOf, mileageOf } from './fuel/figures';
export { burn, fuelLeft, readGauges, refuel } from './fuel/gauges';
export { MissingDays } from './MissingDays';
export { statsNeeds } from './needs';
export { Stats } from './Stats';
