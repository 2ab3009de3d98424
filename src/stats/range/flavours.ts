import {
  getDayStartTS,
  getLastTsOfMonth,
  getLastTsOfYear,
  ONE_DAY_MS,
} from '../../base/time/boundaries';
import { GRAPH_FLAVOURS } from '../../store/constants';
import { dayAfter, type Span } from './ranges';

/** What one bar of a graph stands for. */
export type Flavour = (typeof GRAPH_FLAVOURS)[keyof typeof GRAPH_FLAVOURS];
const { RIDE, DAY, WEEK, MONTH, YEAR } = GRAPH_FLAVOURS;

const daysOf = (frTs: number, toTs: number) => (toTs - frTs) / ONE_DAY_MS;

/** Up to how many days a range is first drawn in a flavour. */
const DEFAULTS: readonly (readonly [days: number, flavour: Flavour])[] = [
  [2, RIDE],
  [20, DAY],
  [60, WEEK],
  [730, MONTH],
  [Infinity, YEAR],
];

/** How many days a range may have to be drawn in a flavour. */
const ALLOWED: Readonly<Record<Flavour, readonly [from: number, to: number]>> = {
  ride: [-Infinity, 3],
  day: [3, 31],
  week: [14, 175],
  month: [32, 1080],
  year: [365, Infinity],
};

export const defaultFlavour = (frTs: number, toTs: number): Flavour =>
  DEFAULTS.find(([days]) => daysOf(frTs, toTs) <= days)![1];

export function getFlavourOptions(frTs: number, toTs: number): Flavour[] {
  const days = daysOf(frTs, toTs);
  return Object.values(GRAPH_FLAVOURS).filter((flavour) => {
    const [from, to] = ALLOWED[flavour];
    return days >= from && days <= to;
  });
}

/** Where a bar that begins at a time ends. Weeks count from the first day of the range. */
const ENDS: Readonly<Record<Exclude<Flavour, 'ride'>, (start: number) => number>> = {
  [DAY]: (start) => dayAfter(start),
  [WEEK]: (start) => dayAfter(start, 7),
  [MONTH]: (start) => getLastTsOfMonth(start) + 1,
  [YEAR]: (start) => getLastTsOfYear(start) + 1,
};

/** A range that does not begin at midnight gets no bar for the hours that are left at its end. */
function mostBars(flavour: Flavour, days: number): number {
  if (flavour === DAY) return Math.ceil(days);
  return flavour === WEEK ? Math.ceil(Math.ceil(days) / 7) : Infinity;
}

/** The spans of the bars, from the midnight before the range on; the last one is cut at its end. */
export function barsOf({ frTs, toTs }: Span, flavour: Exclude<Flavour, 'ride'>): Span[] {
  const bars: Span[] = [];
  const most = mostBars(flavour, daysOf(frTs, toTs));
  for (let start = getDayStartTS(frTs); start < toTs && bars.length < most; ) {
    const end = Math.min(ENDS[flavour](start), toTs);
    bars.push({ frTs: start, toTs: end });
    start = end;
  }
  return bars;
}
