/*
 * Checks that changes to the noted days, started together, take effect one after the other in the
 * order of their calls.
 */
import { expect, it } from 'vitest';
import { getSDTfromTS } from '../../base/time/dates';
import { type NotedDay, notedDays } from './notedDays';

const [first, second, third] = [1, 2, 3].map((day) => getSDTfromTS(day * 86_400));

const day = (start = first!, dst: number, frate: number): NotedDay => {
  return { start, dst, dur: 1, rideCount: 1, fuel: { mlg: 40, frate }, color: '#000000' };
};

it('are priced anew without bringing back what has changed meanwhile', async () => {
  await notedDays.keep(7, day(first, 1000, 90), day(second, 1000, 90), day(third, 1000, 90));
  const fuelData = { mlg: 40, frate: 100 };
  // Pricing reads all three days before it writes; unless the others waited, it could bring back
  // the first day and the third one's old 1000 metres.
  await Promise.all([
    notedDays.price(7, [{ fromDate: 0, toDate: third! + 1, fuelData }]),
    notedDays.remove(7, first!),
    notedDays.keep(7, day(third, 2000, 90)),
  ]);
  expect(await notedDays.of(7)).toEqual([day(second, 1000, 100), day(third, 2000, 90)]);
});
