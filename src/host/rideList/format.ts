import { burnt } from '../../base/fuel';
import { inUnits } from '../../base/units';
import type { NotedDay } from '../rideStore/notedDays';
import type { ListTexts } from './texts';

const two = (value: number) => String(value).padStart(2, '0');

/** The day of the month, its month and its name; the year only of earlier ones. */
export function dateOf(start: number, texts: ListTexts, now = new Date()): [string, string] {
  const date = new Date(start * 1000);
  const weekday = texts.days[date.getDay()] ?? '';
  if (date.toDateString() === now.toDateString()) return [texts.today, weekday];
  const day = `${date.getDate()} ${texts.months[date.getMonth()] ?? ''}`;
  const isThisYear = date.getFullYear() === now.getFullYear();
  return [isThisYear ? day : `${day} ${date.getFullYear()}`, weekday];
}

/** The two units of a duration that say most. */
export function durationOf(seconds: number, { hrs, min, sec }: ListTexts): string {
  const minutes = Math.floor(seconds / 60);
  return minutes < 60
    ? `${minutes} ${min} ${two(Math.floor(seconds % 60))} ${sec}`
    : `${Math.floor(minutes / 60)} ${hrs} ${two(minutes % 60)} ${min}`;
}

export const distanceOf = (metres: number, { km }: ListTexts): string =>
  `${inUnits(metres).toFixed(1)} ${km}`;

/** What the way has cost, and taken; nothing while price or mileage are unknown. */
export function fuelOf({ dst, fuel }: NotedDay, texts: ListTexts): string | undefined {
  if (!fuel.mlg || !fuel.frate) return undefined;
  const { litres, rupees } = burnt(dst, fuel);
  return `${texts.currency} ${Math.round(rupees)} · ${litres.toFixed(1)} ${texts.litres}`;
}
