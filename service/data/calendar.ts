/** Gives the times of the demonstration data, which always lie around the day the service starts. */
export type Calendar = (days: number, hour?: number) => number;

/**
 * Milliseconds of an hour where the service runs, as many days from now; today's midnight when nothing
 * is said.
 */
export const calendarOf = (now: number): Calendar => {
  const today = new Date(now);
  const [year, month, day] = [today.getFullYear(), today.getMonth(), today.getDate()];
  return (days, hour = 0) => new Date(year, month, day + days).getTime() + hour * 3_600_000;
};
