import { expect, it } from 'vitest';
import { getSDTfromTS } from '../../base/time/dates';
import { type DayNote, phoneData } from '../phoneData';
import { notedDays } from '../rideStore/notedDays';
import { tellCounts } from './counts';

it('tells once more how many rides the days of the user’s vehicles had', async () => {
  const [monday, tuesday] = [getSDTfromTS(4 * 86_400), getSDTfromTS(5 * 86_400)];
  const day = { start: monday, dst: 1, dur: 1, rideCount: 2, fuel: {}, color: '' };
  await notedDays.keep(7, day, { ...day, start: tuesday, rideCount: 1 });
  await notedDays.keep(8, day);
  const told: DayNote[] = [];
  phoneData.plug({ owner: () => ({ idx: 1, vehicles: [7] }), noteDay: (note) => told.push(note) });
  await tellCounts();
  expect(told).toEqual([
    { vid: 7, sdt: monday, rideCount: 2 },
    { vid: 7, sdt: tuesday, rideCount: 1 },
  ]);
});
