/*
 * Checks how type and fuel decide the wheels, energy and tank of a vehicle, then which types a
 * harness allows and which placeholder photos exist.
 */
import { expect, it } from 'vitest';
import { FUEL_TYPES } from './fuel';
import { HARNESS_TYPE } from './trackers';
import {
  energyOf,
  featuresMap,
  hasFuelTank,
  isTwoWheeler,
  PLACEHOLDER_VEH,
  vehConventions,
} from './vehicleTypes';

const { bike, car, truck, other, publicTransport, cycle } = vehConventions;
const { ELECTRIC, CNG } = FUEL_TYPES;

// The type `other` yields 'fuel' but no tank, because hasFuelTank also asks for a list of fuels in
// its row; 99 has no row and falls back to `no_veh`.
it.each([
  ['a motorcycle', { typ: bike }, true, 'fuel', true],
  ['an electric one', { typ: bike, ftyp: ELECTRIC }, true, 'savings', false],
  ['a car on gas', { typ: car, ftyp: CNG }, false, undefined, false],
  ['a cycle', { typ: cycle }, true, undefined, false],
  ['any object, perhaps in a car', { typ: other }, false, 'fuel', false],
  ['a bus', { typ: publicTransport }, false, undefined, false],
  ['what a later version knows', { typ: 99 }, false, undefined, false],
])('knows the wheels and the fuel of %s', (_, vehicle, hasTwoWheels, energy, hasTank) => {
  expect(isTwoWheeler(vehicle.typ)).toBe(hasTwoWheels);
  expect([energyOf(vehicle), hasFuelTank(vehicle)]).toEqual([energy, hasTank]);
});

it('offers what fits a harness, and a picture for want of a photo', () => {
  expect(featuresMap.addVehicle(HARNESS_TYPE.OBD)).toEqual([car, truck]);
  expect(featuresMap.addVehicle()).toEqual([1, 2, 3, 4, 5]);
  // Both rows name photoCar, so the addresses are equal; a cycle's row has no photo.
  expect(PLACEHOLDER_VEH[other]).toBe(PLACEHOLDER_VEH[car]);
  expect(PLACEHOLDER_VEH[cycle]).toBeUndefined();
});
