/*
 * Checks which periods `priceRides` passes to the phone as fill-ups, mileages and vehicles change
 * in the store. A mock of the native call keeps the latest list in `told`; `prices` returns it and
 * clears it, so undefined means that no call came since the last look.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { type FuelPrice, NativeBL } from '../../host';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { priceRides } from './ridePrices';

const VID = 7;
const NOW = Number.MAX_SAFE_INTEGER;
const fill = (idx: number, time: number, frate: number) =>
  Realm.write(() =>
    Realm.create('FuelLogs', {
      ...{ idx, vid: VID, uid: 1, created: 1, fcost: 1 },
      ...{ fdt: time * 1000, frate },
    }),
  );

let told: FuelPrice[] | undefined;
const prices = () => {
  const latest = told?.map(({ fromDate, toDate, fuelData: { mlg, frate } }) => [
    fromDate,
    toDate,
    mlg,
    frate,
  ]);
  told = undefined;
  return latest;
};

beforeEach(() => {
  startWithVehicle({ mlg: 30 });
  vi.spyOn(NativeBL, 'editFuelDataInRides').mockImplementation((_vid, prices) => {
    told = prices;
  });
});

it('tells the phone of each change to what the days of a vehicle have cost', () => {
  const stop = priceRides();
  expect(prices()).toEqual([[0, NOW, 30, undefined]]);

  fill(1, 1000, 90);
  fill(2, 5000, 100);
  expect(prices()).toEqual([
    [0, 1000, 30, 90],
    [1000, 5000, 30, 90],
    [5000, NOW, 30, 100],
  ]);
  // Without the first fill-up the price of 100 reaches back to 0, and the new mileage of 45 counts
  // from 6000 on.
  Realm.write(() => {
    Realm.create('Mileages', { ts: 6000, vid: VID, mlg: 45 });
    Realm.delete(Realm.objectForPrimaryKey('FuelLogs', 1)!);
  });
  expect(prices()).toEqual([
    [0, 5000, 30, 100],
    [5000, 6000, 30, 100],
    [6000, NOW, 45, 100],
  ]);

  // A commit to 'Bikes' makes the periods be worked out again, but they come out equal, so nothing
  // is sent.
  Realm.write(() => Realm.create('Bikes', { idx: VID, reg: 'MH12' }, true));
  expect(prices()).toBeUndefined();
  stop();
  fill(3, 7000, 110);
  expect(prices()).toBeUndefined();
});
