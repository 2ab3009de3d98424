export { Fuel, type RemainingFuel } from './Fuel';
export { burn, fuelLeft, readGauges } from './gauges';
export { fillsOf, fuelAfterFill, mileageOf } from './remainingFuel';
export { Stats } from './Stats';
