/*
 * Moves a pointer over a web slider of a faked size and checks what it reports: a touch gives a
 * value when the box is taller than wide, and otherwise nothing is called.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { Slider } from './Slider';

afterEach(cleanup);

it.each([
  ['follows a finger along a turned video', 44, 316, 'touch', [[75]]],
  ['leaves an upright one to the browser', 316, 44, 'touch', []],
  ['leaves the mouse to the browser', 44, 316, 'mouse', []],
])('%s', (_, width, height, pointerType, expected) => {
  const onChange = vi.fn();
  render(
    <Slider
      accessibilityLabel="Position"
      value={10}
      max={100}
      onChange={onChange}
      color="#fff"
      restColor="#aaa"
    />,
  );
  const line = screen.getByRole('slider');
  // The box begins at 100, so the finger is 225 into a run of 316 - 16 = 300: 0.75 of 100 is 75.
  line.getBoundingClientRect = () => new DOMRect(0, 100, width, height);
  fireEvent.pointerMove(line, { pointerType, clientX: 20, clientY: 100 + 8 + 225 });
  expect(onChange.mock.calls).toEqual(expected);
});
