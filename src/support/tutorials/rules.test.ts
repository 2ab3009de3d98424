/*
 * Checks how tutorials are grouped into numbered categories.
 */
import { expect, it } from 'vitest';
import { categoriesOf } from './rules';

// Object keys that are whole numbers come first and ascending: 1, 2, 10, more. Category 2 is empty
// but uses up place 2, and video 7 has no category, so it is dropped.
it('keeps apart what has one name, in the order of its numbers, without empty categories', () => {
  const video = (category: number | string) => ({ category, ytvid: `v${category}`, title: '' });
  const categories = categoriesOf({
    cats: { more: 'Ride', 10: 'Ride', 2: 'Nothing', 1: 'Start' },
    tuts: [video('10'), video(1), video('more'), video(7), video(10)],
  });
  expect(categories.map(({ place, name, videos }) => [place, name, videos.length])).toEqual([
    [1, 'Start', 1],
    [3, 'Ride', 2],
    [4, 'Ride', 1],
  ]);
  expect(categoriesOf({})).toEqual([]);
});
