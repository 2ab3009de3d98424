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

/** A hundred kilometres at each of the hours. */
const estimate = (...hours: number[]) => {
  const ways = hours.map((hour) => ({ time: at(hour), dst: 100_000 }));
  const { fuelConsumptionInLts, fuelConsumptionInRs } = estimateFuel(VID, at(0), at(24), ways);
  return [fuelConsumptionInLts, fuelConsumptionInRs];
};

beforeEach(() => startWithVehicle({ mlg: 50 }));

it('costs what the fuel cost that was in the tank', () => {
  fill(1, at(-30), 90);
  fill(2, at(10), 100);
  fill(3, at(48), 500);
  expect(estimate(11, 0, 9)).toEqual([6, 4 * 90 + 2 * 100]);
  // A ride that begins in the second of a fill-up has its price already.
  fill(4, at(12) + 400, 200);
  expect(estimate(12)).toEqual([2, 400]);
});

it('takes the mileage that each stretch had', () => {
  fill(1, at(-1), 100);
  fill(2, at(10), 100);
  Realm.write(() => Realm.create('Mileages', { ts: at(5) / 1000, vid: VID, mlg: 25 }));
  expect(estimate(1, 11)).toEqual([6, 600]);
});

it('has city prices for want of a fill-up, and of its price', () => {
  expect(estimate(1)).toEqual([0, 0]);
  cityPrice(at(-24), 80);
  cityPrice(at(5), 90);
  expect(estimate(1, 6)).toEqual([4, 160 + 180]);
  fill(1, at(-1), 0);
  expect(estimate(1, 6)).toEqual([4, 360]);
});

it('says nothing of what came before the first fill-up, nor without a mileage', () => {
  fill(1, at(5), 100);
  expect(estimate(1, 6)).toEqual([2, 200]);
  Realm.write(() => Realm.create('Bikes', { idx: VID, mlg: 0 }, true));
  expect(estimate(6)).toEqual([0, 0]);
});
