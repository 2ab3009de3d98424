export { Fuel, type RemainingFuel } from './Fuel';
export { fillsOf, fuelAfter, fuelAfterFill, mileageOf } from './remainingFuel';
export { Stats } from './Stats';
