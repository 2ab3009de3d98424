/*
 * Checks by object identity that `DayList` spares rows a new drawing: equal days read anew tell no
 * listener, and a changed day leaves its neighbour the same object.
 */
import { expect, it, vi } from 'vitest';
import { bringPast } from '../rideStore/days';
import { notedDays } from '../rideStore/notedDays';
import { DayList } from './DayList';

vi.mock('../rideStore/days', () => ({ bringPast: vi.fn() }));

it('has no day drawn again that is as before', async () => {
  const day = (dst: number) => ({ dst, dur: 60, rideCount: 1, fuel: {}, color: '' });
  vi.mocked(bringPast).mockResolvedValue(true);
  await notedDays.keep(7, { start: 1 as never, ...day(10) }, { start: 2 as never, ...day(20) });
  const list = new DayList();
  list.configure({ vid: 7 });
  // `configure` does not wait for its refresh, so the days come a little later.
  await vi.waitFor(() => expect(list.shown.days).toHaveLength(2));
  const [second, first] = list.shown.days;
  const draw = vi.fn();
  list.subscribe(draw);
  await list.refresh();
  expect(draw).not.toHaveBeenCalled();

  await notedDays.keep(7, { start: 2 as never, ...day(25) });
  await list.refresh();
  // `toBe` compares identity: an equal copy would fail here.
  expect(list.shown.days[1]).toBe(first);
  expect(list.shown.days[0]).toEqual({ ...second, dst: 25 });
  list.end();
});
