/*
 * Draws a second sedan from above, with a dark glass frame around a painted roof. The full shell
 * is painted in the second colour and a smaller one in the first colour over it, which leaves a
 * rim; glass, mirrors and lamps follow. Side parts are described on the right and mirrored with
 * across.
 */
import { across, box, type Corner, whole } from '../outline';
import { twinBeams } from '../stateLayers';
import { drawVehicle } from '../vehicle';
import { GLASS, HEADLAMP, part, pierced } from './parts';

const mirror: Corner[] = [
  [26.6, 28, 0.3],
  [28.2, 27.8, 0.6],
  [28.8, 28.8, 0.5],
  [26.6, 29.1, 0.3],
];
const frontWindow: Corner[] = [
  [24.9, 30.2, 0.8],
  [25.9, 28.5, 0.4],
  [26.15, 31.5, 1],
  [26.1, 36, 0.2],
  [24.8, 36, 0.2],
];
/**
 * Starts at y 36.5, while the front window ends at 36, so 0.5 of the body's paint shows between
 * them as a pillar.
 */
const rearWindow: Corner[] = [
  [24.8, 36.5, 0.2],
  [26.1, 36.5, 0.2],
  [26, 42, 2],
  [25.5, 44.3, 0.5],
  [24.8, 42.8, 0.8],
];
const headlamp: Corner[] = [
  [23.7, 14.9, 0.4],
  [25.2, 15.4, 1],
  [25.9, 17.1, 0.5],
  [24.4, 16.2, 0.9],
];

/**
 * The roof is a hole in the glass: its outline is reversed, so it runs against the outer one and
 * the two cancel out inside it. Without reverse() the glass would cover the roof. The thin box at
 * y 50.9 lies behind both and is simply filled.
 */
export const sedan2 = drawVehicle({
  id: '7613_8691',
  body: [
    part(
      'secondary',
      whole([
        [18.5, 14, 6],
        [25.6, 14.2, 5],
        [27.4, 21.5, 5],
        [27.4, 46, 6],
        [26, 53.7, 3],
        [18.5, 54, 5],
      ]),
    ),
    part(
      'primary',
      whole([
        [18.5, 14.9, 6],
        [25.2, 15, 4.6],
        [26.9, 21.7, 5],
        [26.9, 45.8, 6],
        [25.6, 52.8, 2.8],
        [18.5, 53.1, 5],
      ]),
    ),
    part('secondary', across(mirror)),
    part(GLASS, across(rearWindow)),
    part(GLASS, across(frontWindow)),
    part(GLASS, rearWindow),
    part(GLASS, frontWindow),
    part('secondary', mirror),
    part(
      GLASS,
      whole([
        [18.5, 23.4, 5],
        [24.6, 24.3, 2],
        [25.9, 26.4, 0.6],
        [24.4, 31.6, 1],
        [24.4, 43.6, 1],
        [25, 47.7, 1],
        [18.5, 48.9, 5],
      ]),
      whole([
        [18.5, 30.2, 4],
        [24, 31, 1.2],
        [24, 43.4, 1],
        [18.5, 44.2, 4],
      ]).reverse(),
      box(12.4, 50.9, 24.6, 51.15),
    ),
    part(HEADLAMP, across(headlamp)),
    part(HEADLAMP, headlamp),
    pierced(
      '#B84652',
      whole([
        [18.5, 52.5],
        [24, 52.2, 0.6],
        [25.8, 49.6, 0.3],
        [25.8, 51.8, 1.4],
        [24.8, 53, 0.8],
        [18.5, 53.1],
      ]),
    ),
  ],
  beams: twinBeams(
    [
      [23.81, 15.61],
      [26.05, 17.61],
    ],
    [
      [11.26, 17.44],
      [13.5, 15.44],
    ],
  ),
});
