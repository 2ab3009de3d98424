import { expect, test } from 'vitest';
import { Realm } from '../store';
import { startWithVehicle } from '../store/testing';
import { getProdTypeString } from '../store/trackers';
import { getBikeNameObj, getVehicleName, trackerName } from './vehicleNames';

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

test.each([
  ['wired', {}, {}, 'Brask'],
  ['wired, the larger one', { hwtyp: 1, fs: 4 }, {}, 'Brask Max'],
  ['plugged in', { hwtyp: 1 }, { wiredConf: 1 }, 'OBD'],
  ['wireless', { hwtyp: 2, fs: 5 }, {}, 'Wisp'],
  ['with a SIM card', { hwtyp: 3, fs: 5 }, {}, 'Nimbo'],
  ['with a newer SIM card', { hwtyp: 3, fs: 5 }, { pid: -3 }, 'Nimbo 4G'],
  ['none', { did: null }, {}, ''],
])('a tracker has one name: %s', (_kind, vehicle, device, name) => {
  startWithVehicle(vehicle);
  Realm.write(() => Realm.create('Device', { idx: 70, vid: 7, imei: 1, ...device }));
  expect(trackerName(Realm.objectForPrimaryKey('Bikes', 7)!)).toBe(name);
});

test('product types are named after their constants', () => {
  expect([1, 4, 5, 6].map(getProdTypeString)).toEqual([
    'ZELMOR',
    'BRINDOR VELMAR',
    'WISP NIMBO',
    undefined,
  ]);
});
