import { tellOfDays, watchUser } from '../history/fetchDays';
import { type Day, kept } from '../history/kept';
import { totalOf } from '../history/timeline';
import { phoneData } from '../phoneData';
import { type NotedDay, notedDays } from './notedDays';

/** Notes a day for the list. One without a ride is none. */
export async function note(vid: number, day: NotedDay): Promise<void> {
  if (day.rideCount) await notedDays.keep(vid, day);
  else await notedDays.remove(vid, day.start);
  phoneData.get('noteDay')?.({
    vid,
    sdt: day.start,
    rideCount: day.rideCount,
    refresh: false,
  });
}

/** Whether the list shows a day as it is known. */
function isListed({ rides }: Day, noted: NotedDay | undefined): boolean {
  // What a phone has recorded is listed by the application.
  if (noted?.rides) return true;
  const isSame = noted?.rideCount === rides.length && noted.dst === totalOf(rides).dst;
  return noted ? isSame : !rides.length;
}

/** Lists the days of some time as they are known; tells which ones were not listed so before. */
export async function listKnown(vid: number, from: number, to: number): Promise<number[]> {
  const isSameUser = watchUser();
  const noted = new Map((await notedDays.of(vid, from, to)).map((day) => [day.start, day]));
  const known = [...(await kept.days(vid, from, to)).values()];
  if (!isSameUser()) return [];
  const { color = '', windows = [], isHeatMap } = phoneData.get('dayLook')?.(vid) ?? {};
  const days = known
    .filter((day) => !isListed(day, noted.get(day.start)))
    .map(({ start, rides }): NotedDay => {
      const { dst, dur } = totalOf(rides);
      const fuel = phoneData.get('fuelAt')?.(vid, start) ?? {};
      const day = { start, dst, dur, rideCount: rides.length, fuel, color };
      return { ...day, ...(isHeatMap && { windows }) };
    });
  await notedDays.keep(vid, ...days.filter(({ rideCount }) => rideCount));
  for (const day of days) if (!day.rideCount) await note(vid, day);
  return days.map(({ start }) => start);
}

/**
 * Has the days of some time listed anew of which the phone knows something else than their list does: all
 * at once, so that the application finds little left to do when it goes through them one by one.
 */
export async function listDays(vid: number, from: number, to: number): Promise<void> {
  const news = await listKnown(vid, from, to);
  if (news.length) tellOfDays(vid, news);
}
