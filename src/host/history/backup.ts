import { now } from './calendar';
import { inTurn, keepDays, tellOfDays } from './fetchDays';
import { type DayWithTrack, dayHere, kept } from './kept';

/** A vehicle with all that the phone keeps of its past. */
export interface KeptVehicle {
  vid: number;
  days: DayWithTrack[];
}

export async function keptHistory(vid: number): Promise<DayWithTrack[]> {
  const days = await kept.days(vid, 0, now());
  return Promise.all(
    [...days.values()].map(async (day) => ({ day, track: await kept.track(vid, day.start) })),
  );
}

/** Brings back the days of which the phone knows less. */
export const restoreHistory = ({ vid, days }: KeptVehicle): Promise<void> =>
  inTurn(vid, async () => {
    const known = await kept.days(vid, 0, now());
    const missing = days
      .map(({ day, track }) => ({ day: dayHere(day), track }))
      .filter(({ day }) => day.until > (known.get(day.start)?.until ?? 0));
    if (!missing.length) return;
    await keepDays(vid, missing);
    tellOfDays(
      vid,
      missing.map(({ day }) => day.start),
    );
  });
