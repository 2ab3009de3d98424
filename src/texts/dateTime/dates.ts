/*
 * Writes dates as text in the user's language, taking the names of months and weekdays from the
 * labels. Most of the forms go through stampToDate, whose switches decide on year, month name and
 * ordinal. Days and months are those of the device's time zone, and stamps are in milliseconds
 * unless a parameter is called seconds.
 */
import { getDayStartTS } from '../../base/time/boundaries';
import { findLabel, getLabel } from '../../store/labels';

/**
 * The keys count from 0, as getMonth does: February is MONTH_AB_1. A missing label gives an empty
 * name.
 */
const monthName = (date: Date, full = false) =>
  findLabel(`${full ? 'MONTH_' : 'MONTH_AB_'}${date.getMonth()}`) ?? '';

const dayName = (date: Date, short = false) =>
  findLabel(`${short ? 'DAY_AB_' : 'DAY_'}${date.getDay()}`) ?? '';

const SUFFIXES = ['th', 'st', 'nd', 'rd'];

export function getDateOrdinal(day: number): string {
  // Covers 4 to 20, which all take th. Outside it the last digit decides: 22 gives nd, while 24
  // finds no suffix and falls back to th.
  const isTeen = day > 3 && day < 21;
  return `${day}${(!isTeen && SUFFIXES[day % 10]) || 'th'}`;
}

export const getYear = (ts: number): number => new Date(ts).getFullYear();

export function stampToDate(
  when: number | Date,
  noYear = false,
  shortYear = false,
  fullMonth = false,
  ordinal = false,
  apostrophe = false,
): string {
  const date = new Date(when);
  const day = ordinal ? getDateOrdinal(date.getDate()) : date.getDate();
  const text = `${day} ${monthName(date, fullMonth)}`;
  if (noYear) return text;
  const year = String(date.getFullYear());
  return `${text} ${apostrophe ? "'" : ''}${shortYear ? year.slice(2) : year}`;
}

interface DateParts {
  day: number;
  month: string;
  year: number;
}

export function getFormattedDate(
  ts: number,
  fullMonth: boolean | undefined,
  asObject: true,
): DateParts;
export function getFormattedDate(ts: number, fullMonth?: boolean, asObject?: false): string;
export function getFormattedDate(
  ts: number,
  fullMonth = false,
  asObject = false,
): string | DateParts {
  if (!asObject) return stampToDate(ts, false, false, fullMonth);
  const date = new Date(ts);
  return { day: date.getDate(), month: monthName(date, fullMonth), year: date.getFullYear() };
}

/** The word for today, or the date with its weekday; takes seconds. */
export function getDateOrDay(seconds: number, noWeekday = false): string {
  const date = new Date(seconds * 1000);
  // Has no upper bound, so a time tomorrow also gives the word for today.
  if (date.getTime() >= getDayStartTS()) return getLabel('TODAY');
  const text = stampToDate(date, true);
  return noWeekday ? text : `${text} ${dayName(date)}`;
}

/** The name of the weekday; takes seconds. */
export const getWeekDay = (seconds: number, short = false): string =>
  dayName(new Date(seconds * 1000), short);

export function tsToDate(ts: number, separator = '/'): string {
  const date = new Date(ts);
  return [date.getDate(), date.getMonth() + 1, date.getFullYear()].join(separator);
}
