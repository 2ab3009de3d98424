import { tellOfDays } from '../history/fetchDays';
import { type Day, kept } from '../history/kept';
import { totalOf } from '../history/timeline';
import { type NotedDay, notedDays } from './notedDays';

/** Whether the list shows a day as it is known. */
export function isListed({ rides }: Day, noted: NotedDay | undefined): boolean {
  // What a phone has recorded is listed by the application.
  if (noted?.rides) return true;
  const isSame = noted?.rideCount === rides.length && noted.dst === totalOf(rides).dst;
  return noted ? isSame : !rides.length;
}

/** Has the days of some time listed anew of which the phone knows something else than their list does. */
export async function listDays(vid: number, from: number, to: number): Promise<void> {
  const noted = new Map((await notedDays.of(vid, from, to)).map((day) => [day.start, day]));
  const known = [...(await kept.days(vid, from, to)).values()];
  const news = known.filter((day) => !isListed(day, noted.get(day.start)));
  if (news.length)
    tellOfDays(
      vid,
      news.map(({ start }) => start),
    );
}
