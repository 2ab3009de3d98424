/*
 * Checks the texts under a bar and in the list for each flavour. Spans end where the next begins,
 * so a ride until 13:00 has to read 12:59 pm.
 */
import { expect, it } from 'vitest';
import { getCardLabel, getXLabel } from './texts';

/**
 * Months count from 1 here, and month 13 rolls over to January 2027, which closes the year 2026.
 */
const at = (month: number, day: number, hour = 0, minute = 0) =>
  new Date(2026, month - 1, day, hour, minute).getTime();
const bar = (fromTs: number, toTs: number) => ({ fromTs, toTs });

it.each([
  ['ride', bar(at(3, 1, 0, 5), at(3, 1, 13)), '12:05 am', '12:05 am - 12:59 pm'],
  ['day', bar(at(3, 1), at(3, 2)), '1 Mar', 'Sun, March 1'],
  ['week', bar(at(2, 25), at(3, 4)), '25th-3rd\nMar', '25th Feb - 3rd Mar'],
  ['month', bar(at(3, 1), at(4, 1)), 'March', 'March 2026'],
  ['year', bar(at(1, 1), at(13, 1)), '2026', '2026'],
] as const)(
  'a bar that stands for a %s ends right before the next',
  (flavour, span, under, row) => {
    expect(getXLabel(flavour, span)).toBe(under);
    expect(getCardLabel(span, flavour)).toBe(row);
  },
);

it('shows which part of a month is meant', () => {
  const part = bar(at(3, 1), at(3, 24));
  expect(getCardLabel(part, 'month', true)).toBe('March 1st - March 23rd');
});
