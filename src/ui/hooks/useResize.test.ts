/*
 * Feeds layouts to the handler of `useResize` and compares the sizes that it passes on.
 */
import { renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useResize } from './useResize';

it('hears of new sizes, and not that another page lay over the view', () => {
  const onResize = vi.fn();
  const { result } = renderHook(() => useResize(onResize));
  const lay = (width: number, height: number) =>
    result.current({ nativeEvent: { layout: { x: 0, y: 0, width, height } } } as never);
  lay(0, 0);
  // A height of 0 also makes the width 0. The second 400 is no news, since the 0 before it was not
  // remembered.
  for (const height of [400, 0, 400, 380, 0, 420]) lay(height && 390, height);
  // A new width alone counts as a new size.
  lay(800, 420);
  expect(onResize.mock.calls.map(([{ width, height }]) => [width, height])).toEqual([
    [390, 400],
    [390, 380],
    [390, 420],
    [800, 420],
  ]);
});
