import { beforeEach, expect, it } from 'vitest';
import { Realm } from '../../store';
import { startWithVehicle } from '../../store/testing';
import { estimateFuel } from './estimate';

const VID = 7;
const HOUR = 3_600_000;
/** Some hour of a day, in epoch ms. */
const at = (hour: number) => new Date(2026, 2, 10).getTime() + hour * HOUR;

const fill = (idx: number, fdt: number, frate: number) => {
  const log = { idx, vid: VID, uid: 1, created: 1, fcost: 1, frate, fdt };
  Realm.write(() => Realm.create('FuelLogs', log));
};
const cityPrice = (fdt: number, frate: number) =>
  Realm.write(() => Realm.create('CityFuelPrices', { fdt, frate, requestedTs: 1 }));

/** A hundred kilometres at each of the hours: litres and rupees. */
const estimate = (...hours: number[]) => {
  const ways = hours.map((hour) => ({ time: at(hour), dst: 100_000 }));
  return Object.values(estimateFuel(VID, ways));
};

beforeEach(() => startWithVehicle({ mlg: 50 }));

it('costs what the fuel cost that was in the tank', () => {
  fill(1, at(-30), 90);
  fill(2, at(10), 100);
  fill(3, at(48), 500);
  expect(estimate(11, 0, 9)).toEqual([6, 4 * 90 + 2 * 100]);
  // A ride that begins in the second of a fill-up has its price already.
  fill(4, at(12) + 900, 200);
  expect(estimate(12)).toEqual([2, 400]);
});

it('takes the mileage that each way had, and nothing without any', () => {
  fill(1, at(-1), 100);
  Realm.write(() => Realm.create('Mileages', { ts: at(5) / 1000, vid: VID, mlg: 25 }));
  expect(estimate(1, 11)).toEqual([6, 600]);
  startWithVehicle({ mlg: 0 });
  fill(1, at(-1), 100);
  expect(estimate(1)).toEqual([0, 0]);
});

it('knows litres without a price, and has that of the first fill-up before it', () => {
  expect(estimate(1)).toEqual([2, 0]);
  fill(1, at(5), 100);
  fill(2, at(9), 120);
  expect(estimate(1, 6)).toEqual([4, 400]);
});

it('has the price in the city before the first fill-up, and for one without a price', () => {
  cityPrice(at(2), 80);
  cityPrice(at(5), 90);
  expect(estimate(1, 3, 6)).toEqual([6, 2 * 80 + 2 * 80 + 2 * 90]);
  fill(1, at(7), 100);
  expect(estimate(1, 6, 8)).toEqual([6, 2 * 80 + 2 * 90 + 2 * 100]);
  fill(2, at(9), 0);
  expect(estimate(10)).toEqual([2, 180]);
});
