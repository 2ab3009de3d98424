import { expect, it } from 'vitest';
import { type Bar, type Bars, NO_BARS, withBar } from './bars';

const show = (priority?: number, key = 'device'): Bar => ({ show: true, key, priority });
const hide = (priority?: number, key = 'device'): Bar => ({ show: false, key, priority });
const priorities = ({ visible, waiting }: Bars) =>
  [visible, waiting].map((bars) => bars.map((bar) => bar.priority));

it.each<[string, Bar[], (number | undefined)[][]]>([
  ['the more important bar is shown', [show(2), show(1)], [[1], [2]]],
  ['the other comes back', [show(2), show(1), hide(1)], [[2], []]],
  ['a waiting bar can be hidden', [show(1), show(2), hide(2)], [[1], []]],
  ['another priority hides nothing', [show(2), hide(1)], [[2], []]],
  ['only one bar waits', [show(1), show(3), show(2), hide(1)], [[2], []]],
  ['a plain hide leaves the waiting bar waiting', [show(2), show(1), hide()], [[], [2]]],
])('%s', (_, records, expected) => {
  expect(priorities(records.reduce(withBar, NO_BARS))).toEqual(expected);
});

it('keeps the place of a bar that changes', () => {
  const { visible } = [show(0, 'server'), show(0, 'export'), show(0, 'server')].reduce(
    withBar,
    NO_BARS,
  );
  expect(visible.map(({ key }) => key)).toEqual(['server', 'export']);
});
