/*
 * Draws a three-wheeler from above, its front towards y 0, as shapes handed to drawVehicle with a
 * shadow and one beam. A symmetric outline is given to whole as its right half, which starts and
 * ends on the centre line at x 18.5, half of the frame's 37. Later shapes lie over earlier ones,
 * so the order of the body matters.
 */
import { box, whole } from '../outline';
import { drawVehicle } from '../vehicle';
import { bothSides, EDGE, GLASS, HEADLAMP, part } from './parts';

const SEAM = { stroke: '#AAAAAA', strokeWidth: 0.247195 };

/**
 * Goes first in the body: the dark bar painted later reaches down to y 52.8 and so covers the top
 * 0.2 of the lamp.
 */
const tailLamp = box(23, 52.6, 25.4, 53.8, 0.5);
/**
 * Begins at x 27.2, where the side of the body ends, so that its whole width of 1 stands out.
 */
const wheel = box(27.2, 42.1, 28.2, 51.2, 0.6);

export const rickshaw = drawVehicle({
  id: '7615_8007',
  shadow: {
    area: [2.75428, 7.05729, 30.104, 52.622],
    drops: [
      { dx: 1.17649, dy: 2.35297, blur: 1.76473, opacity: 0.5 },
      { dx: -1.17649, dy: -2.35297, blur: 2.35297, opacity: 0.25 },
    ],
  },
  body: [
    part('#B00020', ...bothSides(tailLamp)),
    {
      ...part(
        'primary',
        whole([
          [18.5, 14.1, 1.2],
          [20.3, 14.4, 1],
          [20.6, 19],
          [18.5, 19],
        ]),
      ),
      ...EDGE,
    },
    part(
      HEADLAMP,
      whole([
        [18.5, 14.1, 1.2],
        [20.2, 14.2, 0.7],
        [20.4, 15.2, 0.2],
        [18.5, 15.2],
      ]),
    ),
    {
      ...part(
        'primary',
        whole([
          [18.5, 18.9, 4],
          [23.6, 19, 3],
          [27, 24.6, 3],
          [27.2, 38, 5],
          [27.2, 52.2, 1.6],
          [18.5, 52.2],
        ]),
      ),
      ...EDGE,
    },
    part(GLASS, ...bothSides(wheel)),
    part(
      GLASS,
      whole([
        [18.5, 52, 3],
        [26.6, 51.1, 0.6],
        [27.8, 51.4, 0.5],
        [27.4, 52.8, 0.8],
        [18.5, 52.8],
      ]),
    ),
    part(
      GLASS,
      whole([
        [18.5, 19.6, 4],
        [23.2, 19.8, 2.4],
        [26.7, 25.7, 0.4],
        [18.5, 24, 6],
      ]),
    ),
    { path: 'M16.2 28.3L15.3 47.5', ...SEAM },
    { path: 'M21.5 28.4L21.9 47.6', ...SEAM },
  ],
  beams: [
    {
      fan: [
        [17, 15],
        [20.3, 15],
        [27.05, 0.02],
        [10.16, 0.02],
      ],
      fades: [18.5, 20.4995, 18.5039, 0.499513],
    },
  ],
});
