import { expect, it } from 'vitest';
import { nextBanner, withNewsFirst } from './rules';

const offers = (...names: string[]) => names.map((img) => ({ img, typ: 1 }));

it('puts the first offer that is new at the front', () => {
  const known = offers('a', 'b');
  expect(withNewsFirst(offers('b', 'a'), known)).toEqual({
    offers: offers('b', 'a'),
    hasNews: false,
  });
  expect(withNewsFirst(offers('a', 'b', 'c', 'd'), known)).toEqual({
    offers: offers('c', 'a', 'b', 'd'),
    hasNews: true,
  });
  expect(withNewsFirst(offers('a', 'b'), []).offers).toEqual(offers('a', 'b'));
});

it('turns from the third last banner to the second', () => {
  expect([3, 1, 2].map((index) => nextBanner(index, 6))).toEqual([1, 2, 3]);
});
