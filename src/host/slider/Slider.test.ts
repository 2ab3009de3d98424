import { expect, it, vi } from 'vitest';
import { Slider, type SliderState, type Thumb } from './Slider';

const placesOf = ({ from, head, to }: SliderState) => [from, head, to];

it.each<[string, Partial<SliderState>, Thumb, number, number[]]>([
  ['the playhead stays within the stretch', { from: 0.2, to: 0.6 }, 'head', 0.9, [0.2, 0.6, 0.6]],
  ['the ends never meet', { to: 0.5 }, 'from', 0.8, [0.48, 0.48, 0.5]],
  ['nor on the right', { from: 0.5, head: 0.7 }, 'to', 0.1, [0.5, 0.52, 0.52]],
  [
    'a playhead at rest goes with the left end',
    { from: 0.3, head: 0.3 },
    'from',
    0.1,
    [0.1, 0.1, 1],
  ],
  ['and else stays where it is', { head: 0.5 }, 'from', 0.1, [0.1, 0.5, 1]],
  ['nothing leaves the track', { from: 0.3, head: 0.5 }, 'from', -4, [0, 0.5, 1]],
  ['while playing the ends are fixed', { canChoose: false }, 'to', 0.5, [0, 0, 1]],
])('%s', (_case, before, thumb, part, expected) => {
  const slider = new Slider();
  slider.show(before);
  slider.move(thumb, part, true);
  expect(placesOf(slider.state)).toEqual(expected);
});

it('begins as it is configured, and says what the user moves', () => {
  const slider = new Slider({ min: 10, left: 25, uthresh: 90 });
  expect(placesOf(slider.state)).toEqual([0.25, 0.25, 0.9]);
  slider.onMove = vi.fn();
  slider.move('from', 0, false);
  slider.move('to', 1, true);
  expect(placesOf(slider.state)).toEqual([0.1, 0.1, 0.9]);
  expect(vi.mocked(slider.onMove).mock.calls).toEqual([
    ['from', false],
    ['to', true],
  ]);
});
