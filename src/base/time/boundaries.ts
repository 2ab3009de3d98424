/** Calendar boundaries in local time, as timestamps in milliseconds; the day is today by default. */
export const ONE_DAY_MS = 24 * 60 * 60 * 1000;

const START = [0, 0, 0, 0] as const;
const END = [23, 59, 59, 999] as const;
type TimeOfDay = typeof START | typeof END;

/** A month or day beyond the calendar's range counts on into the next or previous one. */
const local = (year: number, month: number, day: number, time: TimeOfDay = START): number =>
  new Date(year, month, day, ...time).getTime();

const yearOf = (ts: number) => new Date(ts).getFullYear();

export const getDayStartTS = (ts = Date.now()): number => new Date(ts).setHours(...START);

export const getDayEndTS = (ts = Date.now()): number => new Date(ts).setHours(...END);

/** Counted back from the timestamp, since an hour comes twice when daylight saving ends. */
export function getFirstTsOfCurrentHour(ts = Date.now()): number {
  const date = new Date(ts);
  return ts - (date.getMinutes() * 60 + date.getSeconds()) * 1000 - date.getMilliseconds();
}

export function getFirstTsOfWeek(ts = Date.now(), mondayFirst = false): number {
  const date = new Date(ts);
  const daysSinceFirst = mondayFirst ? (date.getDay() + 6) % 7 : date.getDay();
  return local(date.getFullYear(), date.getMonth(), date.getDate() - daysSinceFirst);
}

export function getFirstTsOfMonth(ts = Date.now()): number {
  const date = new Date(ts);
  return local(date.getFullYear(), date.getMonth(), 1);
}

export function getEndTsOfMonth(ts = Date.now()): number {
  const date = new Date(ts);
  return local(date.getFullYear(), date.getMonth() + 1, 0, END);
}
export const getLastTsOfMonth = getEndTsOfMonth;

export const getFirstTsOfYear = (ts = Date.now()): number => local(yearOf(ts), 0, 1);

export const getEndTsOfYear = (ts = Date.now()): number => local(yearOf(ts), 11, 31, END);
export const getLastTsOfYear = getEndTsOfYear;

export const getUniqueYears = (from: number, to: number): number => yearOf(to) - yearOf(from);

/** How many calendar months a range touches. */
export const getUniqueMonths = (from: number, to: number): number =>
  12 * getUniqueYears(from, to) + new Date(to).getMonth() - new Date(from).getMonth() + 1;

interface TimeRange {
  fromTs: number;
  toTs: number;
}

export function getPreviousDays(fromDaysAgo: number, toDaysAgo: number): TimeRange {
  const now = new Date();
  const day = (daysAgo: number, time: TimeOfDay) =>
    local(now.getFullYear(), now.getMonth(), now.getDate() - daysAgo, time);
  return { fromTs: day(fromDaysAgo, START), toTs: day(toDaysAgo, END) };
}

export function getPreviousMonth(): TimeRange {
  const toTs = getFirstTsOfMonth() - 1;
  return { fromTs: getFirstTsOfMonth(toTs), toTs };
}

export function getPreviousYear(): TimeRange {
  const toTs = getFirstTsOfYear() - 1;
  return { fromTs: getFirstTsOfYear(toTs), toTs };
}
