/*
 * Passes two successive updates through `withNewer` and checks the texts made of them, and of no
 * figures.
 */
import { expect, it } from 'vitest';
import { figureTexts, withNewer } from './figures';

const VID = 7;

it('shows the running figures, of which the top speed never drops', () => {
  const first = withNewer(undefined, { vid: VID, dur: 0, dst: 0, ec: 1, tps: 41.234 });
  // With a `dur` of 0 the average is 0, not a division by zero.
  expect(figureTexts(first, 0)).toMatchObject({ average: '0.00', top: '41.23', current: '0.00' });
  // 20000 * 3.6 / 3725 gives 19.33 km/h.
  const later = withNewer(first, { vid: VID, dur: 3725, dst: 20_000, ec: 900, tps: 30 });
  expect(figureTexts(later, 12.5)).toEqual({
    average: '19.33',
    current: '12.50',
    top: '41.23',
    duration: '01:02:05',
    distance: '20.00',
  });
  expect(figureTexts(undefined, undefined)).toMatchObject({ duration: '00s', distance: '0.00' });
});
