const DAY = 86_400_000;
const JAIPUR = 5.5 * 3_600_000;

/** Gives the times of the demonstration data, which always lie around the day the service starts. */
export type Calendar = (days: number, hour?: number) => number;

/** Milliseconds of an hour in Jaipur, as many days from now; today's midnight when nothing is said. */
export const calendarOf = (now: number): Calendar => {
  const midnight = Math.floor((now + JAIPUR) / DAY) * DAY - JAIPUR;
  return (days, hour = 0) => midnight + days * DAY + hour * 3_600_000;
};
