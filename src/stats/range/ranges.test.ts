/*
 * Checks the ranges on offer, the steps between neighbouring spans and the bars of graphs, with
 * the clock stopped at one moment. Expected times come from local calendar dates, not from added
 * milliseconds, so they hold where a day has 23 or 25 hours. Spans from neighboursOf go back into
 * optionFor, which ties stepping to the list of options.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { barsOf, defaultFlavour, type Flavour, getFlavourOptions } from './flavours';
import { getRangeOptions, neighboursOf, optionFor, type Span } from './ranges';

/** Days of 2026 unless a year is named; a Sunday evening. */
const at = (month: number, day: number, year = 2026, hour = 0) =>
  new Date(year, month - 1, day, hour).getTime();
/**
 * Sunday closes the week here, so THIS_WEEK and LAST_7_DAYS both run from 23 February to 2 March;
 * optionFor would name THIS_WEEK, which comes first.
 */
const NOW = at(3, 1, 2026, 20);

// getRangeOptions reads the clock anew on each call, so time must stand still for two calls to
// agree.
beforeEach(() => void vi.useFakeTimers({ now: NOW }));
afterEach(() => void vi.useRealTimers());

const optionsOf = (group: string) => getRangeOptions()[group]!.options;
const span = (frTs: number, toTs: number): Span => ({ frTs, toTs });

it.each([
  ['day', 'TODAY', at(3, 1), at(3, 2)],
  ['day', 'YESTERDAY', at(2, 28), at(3, 1)],
  ['day', 'BEFORE_YESTERDAY', at(2, 27), at(2, 28)],
  ['week', 'THIS_WEEK', at(2, 23), at(3, 2)],
  ['week', 'LAST_WEEK', at(2, 16), at(2, 23)],
  ['week', 'LAST_7_DAYS', at(2, 23), at(3, 2)],
  ['month', 'THIS_MONTH', at(3, 1), at(4, 1)],
  ['month', 'LAST_MONTH', at(2, 1), at(3, 1)],
  ['month', 'LAST_30_DAYS', at(1, 31), at(3, 2)],
  ['other', 'THIS_YEAR', at(1, 1), at(1, 1, 2027)],
  ['other', 'LAST_YEAR', at(1, 1, 2025), at(1, 1)],
  ['other', 'LIFETIME', 0, NOW],
])(
  'on a Sunday, %s %s reaches from its first day to the end of its last',
  (group, range, ...ends) => {
    expect(optionsOf(group)[range]).toMatchObject(span(...(ends as [number, number])));
  },
);

it('steps to the range before and after as the calendar has it', () => {
  // March is a whole calendar month, so its neighbours get 28 and 30 days; moving it by its own 31
  // days would begin the previous one on 29 January.
  const month = neighboursOf(span(at(3, 1), at(4, 1)));
  expect(month).toEqual({ previous: span(at(2, 1), at(3, 1)), next: span(at(4, 1), at(5, 1)) });
  expect(optionFor(month.previous)).toEqual({ group: 'month', range: 'LAST_MONTH' });

  const year = neighboursOf(span(at(1, 1, 2025), at(1, 1)));
  expect(year.previous).toEqual(span(at(1, 1, 2024), at(1, 1, 2025)));
  expect(optionFor(year.next)).toEqual({ group: 'other', range: 'THIS_YEAR' });

  // Seven days that are no whole month or year: both ends move by seven days.
  const days = neighboursOf(span(at(2, 16), at(2, 23)));
  expect(days).toEqual({ previous: span(at(2, 9), at(2, 16)), next: span(at(2, 23), at(3, 2)) });
  expect(optionFor(days.previous)).toEqual({ group: 'other', range: 'CUSTOM' });
});

describe('graphs', () => {
  it.each<[string, string, Flavour, Flavour[]]>([
    ['day', 'TODAY', 'ride', ['ride']],
    ['week', 'LAST_7_DAYS', 'day', ['day']],
    ['month', 'LAST_30_DAYS', 'week', ['day', 'week']],
    ['other', 'THIS_YEAR', 'month', ['month', 'year']],
    ['other', 'LIFETIME', 'year', ['year']],
  ])('of %s %s have bars that fit', (group, range, first, all) => {
    const { frTs = 0, toTs = 0 } = optionsOf(group)[range]!;
    // The default need not be the first choice: 30 days open with week, though day is listed
    // before it.
    expect(defaultFlavour(frTs, toTs)).toBe(first);
    expect(getFlavourOptions(frTs, toTs)).toEqual(all);
  });

  it.each<[string, Exclude<Flavour, 'ride'>, Span, number[]]>([
    ['begin on the 31st', 'month', span(at(1, 31), at(4, 1)), [at(1, 31), at(2, 1), at(3, 1)]],
    [
      'count weeks from the first day',
      'week',
      span(at(2, 4), at(2, 20)),
      [4, 11, 18].map((day) => at(2, day)),
    ],
    [
      'leave out the hours at the end',
      'day',
      span(at(2, 1, 2026, 12), at(2, 3, 2026, 6)),
      [at(2, 1), at(2, 2)],
    ],
    [
      'cross a year',
      'year',
      span(at(11, 5, 2024), at(2, 1)),
      [at(11, 5, 2024), at(1, 1, 2025), at(1, 1)],
    ],
    ['have no length', 'day', span(at(2, 1), at(2, 1)), []],
  ])('%s: every bar ends where the next begins', (_, flavour, whole, starts) => {
    const bars = barsOf(whole, flavour);
    expect(bars.map(({ frTs }) => frTs)).toEqual(starts);
    expect(bars.slice(0, -1).map(({ toTs }) => toTs)).toEqual(starts.slice(1));
    // Days are exempt: the span that stops at 6:00 on 3 February has its last bar begin on 2
    // February, and the empty span has no bar.
    if (flavour !== 'day') expect(bars.at(-1)?.toTs).toBe(whole.toTs);
  });
});
