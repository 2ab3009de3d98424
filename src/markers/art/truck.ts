/*
 * Draws a truck from above, with a cab, a long box behind it and two beams, and then lowers the
 * screen picture. drawVehicle makes both the map document and the preview; the exported drawing
 * keeps the document and wraps the preview's shapes in a moved group.
 */
import type { Drawing } from '../drawing';
import { box, whole } from '../outline';
import { drawVehicle } from '../vehicle';
import { bothSides, EDGE, GLASS, pierced } from './parts';

const STEEL = '#AAAAAA';
const RIB = { stroke: STEEL, strokeWidth: 0.500014 };

/**
 * Cab and box share one pierced shape, so they must not overlap, or the overlap would become a
 * hole. The cab ends at y 27.5 and the box starts at 27.9; through that gap shows the dark piece
 * painted earlier from 27 to 28.4.
 */
const truckFromAbove = drawVehicle({
  id: '7615_8580',
  shadow: {
    area: [3.49986, 8.99986, 29.0002, 50.0003],
    drops: [
      { dx: 1.00003, dy: 2.00006, blur: 1.50004, opacity: 0.5 },
      { dx: -1.00003, dy: -1.00003, blur: 2.00006, opacity: 0.2 },
    ],
  },
  body: [
    pierced(STEEL, box(10.7, 15.2, 26.3, 26.9, 1)),
    pierced(
      GLASS,
      box(11.6, 13.9, 25.4, 15, 0.6),
      box(13, 27, 24, 28.4),
      ...bothSides([
        [26, 19.6, 0.2],
        [28.2, 19.4, 0.6],
        [28.5, 22.2, 0.5],
        [27.2, 22.2, 0.3],
        [27, 20.6, 0.3],
        [26, 20.6, 0.2],
      ]),
    ),
    {
      ...pierced(
        'primary',
        whole([
          [18.5, 14.5, 5],
          [25.4, 14.8, 1.8],
          [26.1, 18, 1.4],
          [26.1, 27.5, 0.8],
          [18.5, 27.5],
        ]),
        box(9.9, 27.9, 27.1, 53.9, 0.7),
      ),
      ...EDGE,
    },
    pierced(
      STEEL,
      box(14.6, 23.4, 22.4, 24, 0.3),
      box(14.6, 25, 22.4, 25.6, 0.3),
      ...bothSides(box(27.1, 19.8, 28.7, 20.6, 0.3)),
    ),
    pierced(
      GLASS,
      whole([
        [18.5, 16.9, 5],
        [24.7, 17.4, 1],
        [25.4, 19, 0.5],
        [24.5, 21.4, 0.6],
        [18.5, 21, 5],
      ]),
    ),
    { path: 'M14.4531 30.0005V52.0011', ...RIB },
    { path: 'M22.4414 30.0005V52.0011', ...RIB },
  ],
  beams: [
    {
      fan: [
        [23, 14.5],
        [25.5, 15.5],
        [32.5, -0.6],
        [16.8, -0.6],
      ],
      fades: [24.8289, 17.114, 26.2747, 1.42374],
    },
    {
      fan: [
        [11.5, 15.5],
        [14, 14.5],
        [20.9, -0.8],
        [6, -0.8],
      ],
      fades: [13.2839, 16.9384, 14.7297, 1.24809],
    },
  ],
});

/**
 * Taken out under its own name because the new preview calls the old shapes function from within
 * its own.
 */
const { preview } = truckFromAbove;

/** On screens it stands a little lower than the others, its long box reaching further back. */
export const truck: Drawing = {
  ...truckFromAbove,
  preview: {
    ...preview,
    // Moves the finished shapes by 1 along y, so the coordinates above stay those of the map
    // document.
    shapes: (props) => [{ group: preview.shapes(props), transform: 'translate(0 1)' }],
  },
};
