import { moveDate } from './moveDate';

const twoDigits = (value: number) => String(value).padStart(2, '0');

type Period = 'AM' | 'PM';

const hourOf12 = (hour: number) => hour % 12 || 12;
const periodOf = (hour: number): Period => (hour < 12 ? 'AM' : 'PM');

interface HourMinute {
  time: string;
  mid: Period;
}

/** The time of day on a 12-hour clock. */
export function getHourMin(date: Date, split: true): HourMinute;
export function getHourMin(date: Date, split?: false): string;
export function getHourMin(date: Date | null | undefined, split: true): HourMinute | undefined;
export function getHourMin(date: Date | null | undefined, split?: false): string | undefined;
export function getHourMin(
  date: Date | null | undefined,
  split = false,
): string | HourMinute | undefined {
  if (!date) return undefined;
  const hour = date.getHours();
  const time = `${twoDigits(hourOf12(hour))}:${twoDigits(date.getMinutes())}`;
  const mid = periodOf(hour);
  return split ? { time, mid } : `${time} ${mid}`;
}

interface HourMinuteSecond {
  hours: number;
  minutes: number;
  seconds: number;
  period: Period;
}

export function getHourMinSec(date: Date, split: true): HourMinuteSecond;
export function getHourMinSec(date: Date, split?: false): string;
export function getHourMinSec(
  date: Date | null | undefined,
  split: true,
): HourMinuteSecond | undefined;
export function getHourMinSec(date: Date | null | undefined, split?: false): string | undefined;
export function getHourMinSec(
  date: Date | null | undefined,
  split = false,
): string | HourMinuteSecond | undefined {
  if (!date) return undefined;
  const hours = hourOf12(date.getHours());
  const minutes = date.getMinutes();
  const seconds = date.getSeconds();
  const period = periodOf(date.getHours());
  if (split) return { hours, minutes, seconds, period };
  return `${[hours, minutes, seconds].map(twoDigits).join(':')} ${period}`;
}

export const formatAMPM = (hour: number): string => `${hourOf12(hour)} ${periodOf(hour)}`;

/** The clock time so many hours after a timestamp, written as the phone's locale does. */
export const getTsAfterDur = (ts: number, hours: number): string =>
  moveDate(new Date(ts), { hours }).toLocaleTimeString([], {
    hour: 'numeric',
    minute: '2-digit',
    hour12: true,
  });
