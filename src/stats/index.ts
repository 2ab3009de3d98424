import './connect';
import './fuel/connect';
import './fuel/routes';

export { keepEvents } from './days/events';
export { Fuel } from './fuel/Fuel';
export { fillsOf, mileageOf } from './fuel/figures';
export { burn, fuelLeft, readGauges, refuel } from './fuel/gauges';
export { statsNeeds } from './needs';
export { Stats } from './Stats';
export { useBrought } from './useBrought';
