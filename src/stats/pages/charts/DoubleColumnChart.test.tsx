/*
 * Renders `DoubleColumnChart` with small series and checks what a user meets: the pressable
 * places, the tooltip and the SVG bars. `draw` sets the maxima to 100 and 10 and writes the values
 * into labels and tooltips, so the tests can find a place by its values and read back what was
 * passed to the callbacks.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { provide } from '../../../base/services';
import { Fabric } from '../../../log';
import { Text } from '../../../ui/kit';
import { DoubleColumnChart } from './DoubleColumnChart';

beforeEach(() => provide({ CL: new Fabric() }));
afterEach(cleanup);

/**
 * `points(50, 100)` gives x 0 with y 50 on "day 1", and x 1 with y 100 on "day 2".
 */
const points = (...values: number[]) => values.map((y, x) => ({ x, y, day: `day ${x + 1}` }));

function draw(first: number[], second?: number[]) {
  return render(
    <DoubleColumnChart
      data1={points(...first)}
      data2={second && points(...second)}
      y1Max={100}
      y2Max={10}
      fillDummy
      xTickFormatter={(place) => `at ${place}`}
      describe={({ datum, value1, value2 }) => `${datum.day}: ${value1}, ${value2}`}
      getTooltipContent={({ datum, value1, value2 }) => (
        <Text>{`tooltip of ${datum.day}: ${value1}, ${value2}`}</Text>
      )}
    />,
  );
}

const tooltip = () => screen.queryByText(/^tooltip/)?.textContent;
const bars = (name: string) => screen.getByRole('button', { name });

/** The bars as they are drawn, from left to right. */
const drawn = (page: HTMLElement) =>
  [...page.querySelectorAll('rect')].map((bar) => ({
    x: Number(bar.getAttribute('x')),
    height: Number(bar.getAttribute('height')),
    opacity: Number(bar.getAttribute('fill-opacity')),
  }));

it('shows the values of the bars that are pressed, until they are pressed again', () => {
  const { container } = draw([50, 100], [10, 5]);
  expect(tooltip()).toBeUndefined();
  fireEvent.click(bars('day 2: 100, 5'));
  expect(tooltip()).toBe('tooltip of day 2: 100, 5');
  // Bars are drawn place by place, so the first two belong to day 1 and the last two to day 2.
  expect(drawn(container).map(({ opacity }) => opacity)).toEqual([0.4, 0.4, 1, 1]);
  fireEvent.click(bars('day 1: 50, 10'));
  expect(tooltip()).toBe('tooltip of day 1: 50, 10');
  fireEvent.click(bars('day 1: 50, 10'));
  expect(tooltip()).toBeUndefined();
  expect(drawn(container).map(({ opacity }) => opacity)).toEqual([1, 1, 1, 1]);
});

it('draws each series on a scale of its own, side by side', () => {
  const [first, second] = drawn(draw([50], [10]).container);
  // 50 of 100 is half the axis and 10 of 10 is all of it, hence twice the height although the
  // value is smaller.
  expect(second!.height).toBe(2 * first!.height);
  expect(second!.x).toBe(first!.x + 20);
});

it('has nothing to press where a bar has no height, nor beside a few bars', () => {
  const { container } = draw([0, 80]);
  expect(bars('day 1: 0, undefined').getAttribute('aria-disabled')).toBe('true');
  // `fillDummy` makes room for four places here, but the empty two get neither a button nor a
  // name.
  expect(screen.getAllByRole('button')).toHaveLength(2);
  expect(container.textContent).toBe('at 0at 1');
});

it.each([
  [[], []],
  [[], [4]],
])('holds without a first series', (first, second) => {
  // When the first series is empty, the places come from the second; when both are, there are
  // none.
  draw(first, second);
  expect(screen.queryAllByRole('button')).toHaveLength(second.length);
});
