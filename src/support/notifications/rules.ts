import {
  getDayEndTS,
  getDayStartTS,
  getFirstTsOfMonth,
  getFirstTsOfYear,
} from '../../base/time/boundaries';
import { D_PICKER_OPT_KEYS } from '../../store/constants';

/** What the list is narrowed to; times in epoch seconds. */
export interface NotifFilters {
  /** Any of them; none stands for all. */
  notifTypes: readonly number[];
  range?: { from: number; to?: number };
}

/** The same as it is chosen; times in ms. */
export interface Criteria {
  notifTypes: readonly number[];
  selectedPickerKey: string;
  range?: { from: number; to?: number };
}

export const NO_CRITERIA: Criteria = { notifTypes: [], selectedPickerKey: D_PICKER_OPT_KEYS.ALL };

/** When each range begins that lasts until now. */
export const beginnings = (now: number) => ({
  [D_PICKER_OPT_KEYS.TODAY]: getDayStartTS(now),
  [D_PICKER_OPT_KEYS.MONTH]: getFirstTsOfMonth(now),
  [D_PICKER_OPT_KEYS.YEAR]: getFirstTsOfYear(now),
  [D_PICKER_OPT_KEYS.ALL]: 0,
});

interface Choice {
  key: string;
  fromDate?: number;
  toDate?: number;
}

/** The range that somebody has chosen; days of their own count as a whole. */
export function withRange(
  criteria: Criteria,
  { key, fromDate, toDate }: Choice,
  now: number,
): Criteria {
  const { notifTypes } = criteria;
  if (key === D_PICKER_OPT_KEYS.CUSTOM) {
    if (!fromDate || !toDate) return criteria;
    const range = { from: getDayStartTS(fromDate), to: getDayEndTS(toDate) };
    return { notifTypes, selectedPickerKey: key, range };
  }
  const from = (beginnings(now) as Readonly<Record<string, number>>)[key];
  if (from === undefined) return criteria;
  return { notifTypes, selectedPickerKey: key, ...(from && { range: { from } }) };
}

/** Ticks a type, or takes its tick away. */
export const toggled = (types: readonly number[], type: number): readonly number[] =>
  types.includes(type) ? types.filter((one) => one !== type) : [...types, type];

/** What the criteria let through now. They may be of another day; dates stay what they are. */
export function filtersOf(criteria: Criteria, now: number): NotifFilters {
  const { notifTypes, range } = withRange(criteria, { key: criteria.selectedPickerKey }, now);
  return {
    notifTypes,
    ...(range && { range: { from: range.from / 1000, ...(range.to && { to: range.to / 1000 }) } }),
  };
}

export const countFilters = ({ notifTypes, range }: NotifFilters): number =>
  notifTypes.length + (range ? 1 : 0);

/** A notification that the user has not looked at, as it came. */
type Unread = Readonly<Record<string, unknown>> & { vid: number; wts: number };

/** Adds what is new, by vehicle. What came twice, or late, is there already. */
export function withNews<Kept extends Readonly<Record<string, unknown>>>(
  unread: Readonly<Record<string, readonly Kept[]>>,
  news: readonly (Kept & Unread)[],
): Record<string, Kept[]> {
  const all = Object.fromEntries(Object.entries(unread).map(([vid, list]) => [vid, [...list]]));
  for (const notification of news) {
    all[notification.vid] ??= [];
    const own = all[notification.vid]!;
    const last = own.at(-1)?.wts;
    if (last === undefined || notification.wts > Number(last)) own.push(notification);
  }
  return all;
}
