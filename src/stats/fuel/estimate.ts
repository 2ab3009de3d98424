import { Realm, type Row } from '../../store';
import { cityPrices, fillsOf, mileageOver } from './figures';

export interface FuelEstimate {
  fuelConsumptionInLts: number;
  /** Whole rupees. */
  fuelConsumptionInRs: number;
}

/** Some way that began at a time in epoch ms, in metres. */
export interface Way {
  time: number;
  dst: number;
}

const byTime = <Timed extends { time: number }>(all: readonly Timed[]): Timed[] =>
  [...all].sort((a, b) => a.time - b.time);

/** From when on a litre cost how much, the earliest first: at fill-ups, else in the cities. */
function pricesFor(vid: number, first: number, from: number, to: number) {
  const fills = fillsOf(vid);
  const before = fills.filtered('fdt <= $0', first).at(0);
  const within = fills.filtered('fdt >= $0 AND fdt <= $1', from, to);
  const known = new Map<number, Row<'FuelLogs'>>();
  for (const fill of [...(before ? [before] : []), ...within]) known.set(fill.idx, fill);
  const prices = known.size ? [...known.values()] : [...Realm.objects('CityFuelPrices')];
  // What begins in the second of a fill-up has its price.
  return byTime(prices.map(({ fdt, frate }) => ({ time: Math.round(fdt / 1000) * 1000, frate })));
}

/**
 * What a vehicle has burnt on some ways between two times in epoch ms, and what that has cost. Each
 * stretch from one fill-up to the next has its own mileage and price.
 */
export function estimateFuel(
  vid: number,
  from: number,
  to: number,
  ways: readonly Way[],
): FuelEstimate {
  const estimate = { fuelConsumptionInLts: 0, fuelConsumptionInRs: 0 };
  const driven = byTime(ways);
  const [first] = driven;
  if (!first) return estimate;
  const prices = pricesFor(vid, first.time, from, to);
  const mileageAt = mileageOver(vid);
  let at = driven.findIndex(({ time }) => prices[0] && time >= prices[0].time);
  if (at < 0) return estimate;

  for (const [i, { frate }] of prices.entries()) {
    const end = prices[i + 1]?.time ?? Number.POSITIVE_INFINITY;
    const begin = driven[at];
    let metres = 0;
    for (; at < driven.length && driven[at]!.time < end; at++) metres += driven[at]!.dst;
    const mileage = metres && begin ? mileageAt(Math.round(begin.time / 1000)) : 0;
    if (!mileage) continue;
    const litres = metres / 1000 / mileage;
    const price = frate || cityPrices().at(0)?.frate || 0;
    estimate.fuelConsumptionInLts += litres;
    estimate.fuelConsumptionInRs += Math.round(litres * price);
  }
  return estimate;
}
