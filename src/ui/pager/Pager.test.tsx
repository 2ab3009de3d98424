import { act, cleanup, render } from '@testing-library/react';
import type { ScrollViewProps } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { Pager } from './Pager';

/**
 * Hoisted, because `vi.mock` is moved above the other statements and its factory needs the object.
 */
const { list } = vi.hoisted(() => ({ list: { props: {} as ScrollViewProps, turns: 0 } }));
vi.mock('react-native', async (real) => {
  const { useImperativeHandle } = await import('react');
  return {
    ...(await real<object>()),
    ScrollView({ ref, ...props }: ScrollViewProps & { ref: React.Ref<object> }) {
      list.props = props;
      useImperativeHandle(ref, () => ({
        scrollTo: ({ animated }: { animated: boolean }) => {
          // The jump to the first page on mounting isn't animated and must not count.
          if (animated) list.turns++;
        },
      }));
      return null;
    },
  };
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

it('waits anew from the end of a drag, also where the touch ends when the drag begins', async () => {
  vi.useFakeTimers();
  const onSwipe = vi.fn();
  render(
    <Pager pages={[<i key="a" />, <b key="b" />]} step={100} delay={5000} onSwipe={onSwipe} />,
  );
  type Event =
    'onTouchStart' | 'onTouchCancel' | 'onScroll' | 'onScrollBeginDrag' | 'onScrollEndDrag';
  const tell = (event: Event, x = 0) =>
    act(() => list.props[event]?.({ nativeEvent: { contentOffset: { x } } } as never));
  const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
  await pass(4000);
  tell('onTouchStart');
  tell('onScrollBeginDrag');
  // The drag has begun, so this end of the touch must neither release the pages nor report a
  // swipe.
  tell('onTouchCancel');
  tell('onScroll', 60);
  await pass(9000);
  expect([list.turns, onSwipe.mock.calls.length]).toEqual([0, 0]);
  tell('onScrollEndDrag');
  expect(onSwipe).toHaveBeenCalledOnce();
  // 4900 ms fall short of the delay of 5000, and 200 more pass it.
  await pass(4900);
  expect(list.turns).toBe(0);
  await pass(200);
  expect(list.turns).toBe(1);
});
