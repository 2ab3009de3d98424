import { beforeEach, expect, it, vi } from 'vitest';
import { type FuelPrice, NativeBL } from '../../host';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { priceRides } from './ridePrices';

const VID = 7;
const NOW = 100_000;
const fill = (idx: number, time: number, frate: number) =>
  Realm.create('FuelLogs', {
    ...{ idx, vid: VID, uid: 1, created: 1, fcost: 1 },
    ...{ fdt: time * 1000, frate },
  });

let told: FuelPrice[];
const pricedAround = (time: number) => {
  told = [];
  priceRides(VID, time * 1000);
  return told.map(({ fromDate, toDate, fuelData: { mlg, frate } }) => [
    fromDate,
    toDate,
    mlg,
    frate,
  ]);
};

beforeEach(() => {
  vi.useFakeTimers({ now: NOW * 1000 });
  startWithVehicle({ mlg: 30 });
  vi.spyOn(NativeBL, 'editFuelDataInRides').mockImplementation((_vid, prices) => {
    told = prices;
  });
  Realm.write(() => {
    fill(1, 1000, 90);
    fill(2, 5000, 100);
    Realm.create('Mileages', { ts: 500, vid: VID, mlg: 40 });
    Realm.create('Mileages', { ts: 6000, vid: VID, mlg: 45 });
  });
});

it('begins the prices of a fill-up with it, and changes them with the mileage', () => {
  expect(pricedAround(5000)).toEqual([
    [1000, 5000, 40, 90],
    [5000, 6000, 40, 100],
    [6000, NOW, 45, 100],
  ]);
});

it('gives the rides of a fill-up that is gone to the one before, or no price', () => {
  Realm.write(() => Realm.delete(Realm.objectForPrimaryKey('FuelLogs', 2)!));
  expect(pricedAround(5000)).toEqual([
    [1000, 6000, 40, 90],
    [6000, NOW, 45, 90],
  ]);
  Realm.write(() => {
    fill(2, 5000, 100);
    Realm.delete(Realm.objectForPrimaryKey('FuelLogs', 1)!);
  });
  expect(pricedAround(1000)).toEqual([[0, 5000, undefined, 0]]);
});
