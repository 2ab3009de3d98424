import { openShelf } from '../storage/shelf';
import { inTurn, watchUser } from './fetchDays';
import type { FuelPrice } from './types';

const shelf = openShelf('fuelPrices');

async function pricesOf(vid: number): Promise<FuelPrice[]> {
  const [text] = await shelf.read(String(vid), 0, 1);
  return text === undefined ? [] : JSON.parse(text);
}

/** What is left of some prices before and after a span for which others hold now. */
const outside = (prices: readonly FuelPrice[], { fromDate, toDate }: FuelPrice): FuelPrice[] =>
  prices
    .flatMap((price) => [
      { ...price, toDate: Math.min(price.toDate, fromDate) },
      { ...price, fromDate: Math.max(price.fromDate, toDate) },
    ])
    .filter((price) => price.fromDate < price.toDate);

/** From now on the rides of these times have this mileage and price. */
export function keepPrices(vid: number, changes: readonly FuelPrice[]): Promise<void> {
  const isSameUser = watchUser();
  return inTurn(vid, async () => {
    const known = changes.reduce(outside, await pricesOf(vid));
    if (isSameUser()) await shelf.write([[String(vid), 0, JSON.stringify([...known, ...changes])]]);
  });
}

/** What holds for a ride that began at a time in epoch seconds. */
export const priceOfRide = async (vid: number, time: number) =>
  (await pricesOf(vid)).find(({ fromDate, toDate }) => fromDate <= time && time < toDate)?.fuelData;

export const forgetPrices = (): Promise<void> => shelf.clear();
