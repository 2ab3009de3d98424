import { expect, it } from 'vitest';
import { type DayNote, phoneData } from '../phoneData';
import { notedDays } from '../rideStore/notedDays';
import { tellCounts } from './counts';

it('tells once more how many rides the days of the user’s vehicles had', async () => {
  const day = { start: 100, dst: 1, dur: 1, rideCount: 2, fuel: {}, color: '' };
  await notedDays.keep(7, day, { ...day, start: 200, rideCount: 1 });
  await notedDays.keep(8, day);
  const told: DayNote[] = [];
  phoneData.plug({ owner: () => ({ idx: 1, vehicles: [7] }), noteDay: (note) => told.push(note) });
  await tellCounts();
  expect(told).toEqual([
    { vid: 7, sdt: 100, rideCount: 2 },
    { vid: 7, sdt: 200, rideCount: 1 },
  ]);
});
