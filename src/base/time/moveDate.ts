const SECOND_MS = 1000;
const MINUTE_MS = 60 * SECOND_MS;
const HOUR_MS = 60 * MINUTE_MS;
const WEEK_MS = 7 * 24 * HOUR_MS;

const byTime = (unit: number) => (date: Date, count: number) =>
  date.setTime(date.getTime() + count * unit);

/** In this order. Years, months and days are steps on the local calendar, the others exact times. */
const STEPS = {
  years: (date: Date, count: number) => date.setFullYear(date.getFullYear() + count),
  months: (date: Date, count: number) => date.setMonth(date.getMonth() + count),
  weeks: byTime(WEEK_MS),
  days: (date: Date, count: number) => date.setDate(date.getDate() + count),
  hours: byTime(HOUR_MS),
  minutes: byTime(MINUTE_MS),
  seconds: byTime(SECOND_MS),
};

type DateChange = { [Unit in keyof typeof STEPS]?: number };

/** Moves the date itself, and returns it. */
export function moveDate(date: Date, change: DateChange): Date {
  for (const [unit, step] of Object.entries(STEPS)) {
    const count = change[unit as keyof DateChange];
    if (count) step(date, count);
  }
  return date;
}

/** The timestamp of `base` moved by a change; null when there is no change record. */
export const manipulateDate = (
  change: DateChange | null | undefined,
  base: number | Date = Date.now(),
): number | null => (change ? moveDate(new Date(base), change).getTime() : null);
