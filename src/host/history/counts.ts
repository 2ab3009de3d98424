import { phoneData } from '../phoneData';
import { notedDays } from '../rideStore/notedDays';
import { watchUser } from './fetchDays';

/** Tells the application how many rides the known days had: it may have lost the file with their counts. */
export async function tellCounts(): Promise<void> {
  const isSameUser = watchUser();
  for (const vid of phoneData.get('owner')?.()?.vehicles ?? []) {
    const days = await notedDays.of(vid);
    if (!isSameUser()) return;
    for (const { start: sdt, rideCount } of days)
      phoneData.get('noteDay')?.({ vid, sdt, rideCount });
  }
}
