/*
 * Draws a sedan from above by laying glass, trim and lamps over one painted shell. Most shapes go
 * through pierced, where a point is filled if an odd number of outlines enclose it, so one shape
 * can hold both a rim and details inside it. The shell and the rim share the same outer outline
 * and have to keep matching.
 */
import { across, box, type Corner, whole } from '../outline';
import { twinBeams } from '../stateLayers';
import { drawVehicle } from '../vehicle';
import { bothSides, GLASS, part, pierced } from './parts';

/**
 * Takes the place of the lamp colour in parts, which therefore can't be imported here under the
 * same name.
 */
const HEADLAMP = '#F5D278';
const TAIL_LAMP = '#B84652';

const edge = whole([
  [18.5, 14, 7],
  [25.4, 14.3, 5],
  [27.3, 21.5, 5],
  [27.3, 46, 6],
  [26, 53.8, 3],
  [18.5, 54, 5],
]);
/**
 * Lies 0.45 inside edge, as 26.85 against 27.3 at the sides. In the trim shape the two leave a rim
 * of that width; the creases inside both are enclosed three times, an odd number, and so are
 * filled again.
 */
const body = whole([
  [18.5, 14.45, 7],
  [25.1, 14.75, 4.8],
  [26.85, 21.6, 5],
  [26.85, 45.9, 6],
  [25.6, 53.3, 2.8],
  [18.5, 53.55, 5],
]);
/**
 * Starts at x 27.35, just outside the shell's 27.3. Sharing a pierced shape with the shell, an
 * overlap would become a hole.
 */
const mirror: Corner[] = [
  [27.35, 26.8, 0.2],
  [28.1, 26.6, 0.6],
  [28.5, 27.9, 0.6],
  [27.35, 28.3, 0.2],
];
const headlamp: Corner[] = [
  [23.1, 15.3, 0.5],
  [25.2, 16.2, 1.2],
  [26.15, 19.6, 0.6],
  [24.3, 17.5, 1],
];
const tailLamp: Corner[] = [
  [26.3, 48.6, 0.4],
  [26, 52, 1],
  [22.2, 53.4, 0.5],
  [24.9, 51.4, 1],
];

export const sedan = drawVehicle({
  id: '7613_8614',
  shadow: {
    area: [3.5, 9, 30, 51],
    drops: [
      { dx: 1, dy: 2, blur: 2, opacity: 0.57 },
      { dx: -1, dy: -1, blur: 2, opacity: 0.2 },
    ],
  },
  body: [
    pierced('primary', edge, ...bothSides(mirror)),
    pierced(
      GLASS,
      // windscreen, rear window, grille
      whole([
        [18.5, 23.2, 5],
        [24.4, 24.2, 2],
        [25.6, 26.4, 0.6],
        [24, 31.4, 1],
        [18.5, 30.5, 4],
      ]),
      whole([
        [18.5, 44.3, 4],
        [23.9, 43.5, 0.8],
        [25.1, 47.8, 0.9],
        [18.5, 49.4, 6],
      ]),
      box(15.8, 15.1, 21.2, 15.7, 0.3),
      ...bothSides(
        [
          [25.7, 28, 0.3],
          [26.2, 31, 1],
          [26, 36.2, 0.2],
          [24.7, 36.2, 0.2],
          [24.7, 31.4, 1],
        ],
        [
          [24.7, 36.8, 0.2],
          [26, 36.8, 0.2],
          [26.2, 41.5, 1.5],
          [25.6, 45, 0.5],
          [24.7, 42.8, 1],
        ],
      ),
    ),
    part(HEADLAMP, across(headlamp)),
    pierced(
      'trim',
      edge,
      body,
      // creases of the bonnet, lid of the boot
      ...bothSides([
        [22.6, 16.6],
        [22.85, 16.6],
        [23.75, 22.4],
        [23.5, 22.4],
      ]),
      box(13.2, 50.9, 23.8, 51.15),
    ),
    pierced(TAIL_LAMP, tailLamp),
    pierced(TAIL_LAMP, across(tailLamp)),
    part(HEADLAMP, headlamp),
  ],
  beams: twinBeams(
    [
      [24.81, 18.61],
      [26.06, 18.61],
    ],
    [
      [11.26, 18.44],
      [12.5, 18.44],
    ],
  ),
});
