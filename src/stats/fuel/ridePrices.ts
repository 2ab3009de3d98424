import { type FuelPrice, NativeBL } from '../../host';
import { Realm, type TableName } from '../../store';
import { cityPrices, fillsOf, fuelAt, mileagesOf } from './figures';

const seconds = (ms: number) => Math.floor(ms / 1000);

/** What fuel took and cost from when to when, for all time. */
function pricesOf(vid: number): FuelPrice[] {
  const fuel = fuelAt(vid);
  const changes = new Set([
    0,
    ...fillsOf(vid).map(({ fdt }) => seconds(fdt)),
    ...mileagesOf(vid).map(({ ts }) => ts),
    ...cityPrices().map(({ fdt }) => seconds(fdt)),
  ]);
  return [...changes]
    .sort((one, other) => one - other)
    .map((fromDate, i, all) => {
      const toDate = all[i + 1] ?? Number.MAX_SAFE_INTEGER;
      return { fromDate, toDate, fuelData: fuel(fromDate) };
    });
}

const TOLD_BY: readonly TableName[] = ['FuelLogs', 'Mileages', 'CityFuelPrices', 'Bikes'];

/**
 * Has the phone price the days that it lists anew whenever that has changed, as everybody else reckons
 * when asked. The answer ends it.
 */
export function priceRides(): () => void {
  const told = new Map<number, string>();
  const tell = () => {
    for (const { idx } of Realm.objects('Bikes')) {
      const prices = pricesOf(idx);
      const text = JSON.stringify(prices);
      if (told.get(idx) !== text) NativeBL.editFuelDataInRides(idx, prices);
      told.set(idx, text);
    }
  };
  tell();
  return Realm.onCommit((tables) => {
    if (TOLD_BY.some((table) => tables.has(table))) tell();
  });
}
