import { expect, it } from 'vitest';
import { LOOKS, SEARCH, searchedFor } from './look';

it('says that the call is out only when it is', () => {
  const isOut = ([, { status }]: [string, { status: readonly string[] }]) =>
    status.includes('EMR_ALERT_SEARCHING');
  expect(
    Object.entries(LOOKS)
      .filter(isOut)
      .map(([stage]) => stage),
  ).toEqual(['searching']);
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
