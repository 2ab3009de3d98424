import { expect, test } from 'vitest';
import { getProdTypeString } from '../store/trackers';
import { getBikeNameObj, getVehicleName } from './vehicleNames';

const car = { typ: 2, vmk: 'Maruti', mo: 'Swift', reg: 'RJ14' };

test.each([
  [car, {}, 'Maruti Swift - RJ14'],
  [car, { vmk: false, reg: false }, 'Swift - '],
  [{ typ: 2 }, {}, 'Vehicle'],
])('one line for %o', (vehicle, options, name) => {
  expect(getVehicleName(vehicle, options)).toBe(name);
});

test.each([
  [car, 'RJ14', 'Maruti Swift'],
  [{ typ: 1, mo: 'Star' }, 'Star', ' Star'],
  [{ ...car, typ: 5 }, 'RJ14', 'Wisp'],
  [{ ...car, typ: 6 }, 'Public transport', ''],
  [{ ...car, typ: 7 }, 'Swift', ''],
  [{ ...car, typ: 8 }, 'No vehicle', ''],
])('two lines for %o', (vehicle, primary, secondary) => {
  expect(getBikeNameObj(vehicle, true)).toEqual({ primary, secondary });
});

test('product types are named after their constants', () => {
  expect([1, 4, 5, 6].map(getProdTypeString)).toEqual([
    'ZELMOR',
    'BRINDOR VELMAR',
    'WISP NIMBO',
    undefined,
  ]);
});
