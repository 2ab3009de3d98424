import { expect, it } from 'vitest';
import { after, LOOKS, SEARCH, type Stage, type Step, searchedFor } from './road';

const walk = (steps: string, from: Stage = 'locating') =>
  steps.split(' ').reduce<Stage>((stage, step) => after(stage, step as Step), from);

it.each([
  ['placed accepted helpers', 'helped'],
  ['placed accepted nobody helpers nobody', 'alone'],
  ['placed refused online', 'refused'],
  // A phone that lies still gets no second position.
  ['placed unsent online accepted', 'searching'],
  ['placed unanswered active', 'searching'],
  ['placed unanswered inactive online accepted', 'searching'],
  // Never sent twice, whatever comes first.
  ['placed helpers accepted', 'helped'],
  ['placed accepted placed online', 'searching'],
  // What the user wanted to end does not begin again.
  ['placed unsent dropped online', 'uncalled'],
  ['dropped placed', 'uncalled'],
  ['placed unanswered withdrawn inactive online', 'uncalled'],
  ['placed unanswered withdrawn active ended', 'ended'],
  ['placed accepted terminated helpers', 'over'],
  ['placed accepted helpers inactive', 'over'],
  // An end, or helpers, of a call that has not begun.
  ['terminated helpers', 'locating'],
])('leads a call for help by "%s" to "%s"', (steps, end) => {
  expect(walk(steps)).toBe(end);
});

it('says that the call is out only when it is', () => {
  const isOut = (stage: Stage) => LOOKS[stage].status.includes('EMR_ALERT_SEARCHING');
  expect((Object.keys(LOOKS) as Stage[]).filter(isOut)).toEqual(['searching']);
});

it.each([
  [undefined, 0],
  [0, 0],
  [0.4, 0.4],
  [1, 0],
  [1.2, 0],
])('shows a search that is %s done as %s', (done, shown) => {
  const now = 1_790_000_000_000;
  const since = done === undefined ? undefined : now - done * SEARCH;
  expect(searchedFor(since, now) / SEARCH).toBeCloseTo(shown);
});
