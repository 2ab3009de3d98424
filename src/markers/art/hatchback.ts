/*
 * Draws the hatchback marker from above, with its shadow, body parts and headlamp beams. The
 * outlines of mirror, window and lamps are given for one side, and across supplies the other. The
 * body is a larger secondary shape under a slightly smaller primary one.
 */
import { across, type Corner, whole } from '../outline';
import { twinBeams } from '../stateLayers';
import { drawVehicle } from '../vehicle';
import { GLASS, HEADLAMP, part } from './parts';

const TAIL_LAMP = '#FF6166';

/**
 * Reaches 28.5, which is 1.45 beyond the side of the body at 27.05.
 */
const mirror: Corner[] = [
  [26.4, 26.5, 0.3],
  [28, 26.2, 0.7],
  [28.5, 27.4, 0.5],
  [26.4, 27.8, 0.3],
];
/**
 * Stays within the primary shape, whose side is at 26.65, by a margin of 0.1.
 */
const sideWindow: Corner[] = [
  [26.2, 27.7, 0.4],
  [26.55, 31, 2],
  [26.5, 43, 3],
  [25.6, 47.3, 1],
  [24.9, 46.2, 0.6],
  [24.9, 30.8, 0.8],
];
const headlamp: Corner[] = [
  [23.6, 15.5, 0.6],
  [25.6, 16.6, 1.2],
  [26.4, 19.3, 0.6],
  [24.9, 18, 1],
];
const tailLamp: Corner[] = [
  [26.9, 49.9, 0.4],
  [26.4, 52.6, 1],
  [24.6, 53.3, 0.5],
  [25.6, 51.6, 0.9],
];

/**
 * The secondary shape shows as a rim of 0.4 along the sides, from 26.65 to 27.05. The last glass
 * part has a second outline that is reversed, which under the nonzero fill rule leaves a hole for
 * the roof. The beams are not exact mirror images, since 23.81 would give 13.19 and not 13.5, so
 * each side has to be adjusted by itself.
 */
export const hatchback = drawVehicle({
  id: '7613_8756',
  shadow: {
    area: [4.51415, 12.0071, 27.9717, 47.9717],
    drops: [{ dx: 0, dy: 1.99292, blur: 1.99292, opacity: 0.6 }],
  },
  body: [
    part(
      'secondary',
      whole([
        [18.5, 14, 5],
        [25.4, 14.3, 4],
        [27.05, 21, 4],
        [27.05, 47, 5],
        [26.3, 53.6, 2.2],
        [18.5, 54, 4],
      ]),
    ),
    part(
      'primary',
      whole([
        [18.5, 14.9, 5],
        [24.9, 15.2, 3.6],
        [26.65, 21.3, 4],
        [26.65, 46.8, 5],
        [25.8, 53, 2],
        [18.5, 53.4, 4],
      ]),
    ),
    part('secondary', across(mirror)),
    part(GLASS, across(sideWindow)),
    part(GLASS, sideWindow),
    part(TAIL_LAMP, across(tailLamp)),
    part(HEADLAMP, across(headlamp)),
    part('secondary', mirror),
    part(
      GLASS,
      whole([
        [18.5, 22.9, 5],
        [24.8, 23.8, 1.6],
        [25.8, 25.6, 0.6],
        [24.5, 31, 0.6],
        [24.5, 46.6, 0.6],
        [25.3, 51.2, 0.8],
        [24.6, 52.4, 0.8],
        [18.5, 52.7, 4],
      ]),
      whole([
        [18.5, 30, 4],
        [24.1, 30.6, 0.8],
        [24.1, 46.6, 0.8],
        [18.5, 47.2, 4],
      ]).reverse(),
    ),
    part(TAIL_LAMP, tailLamp),
    part(HEADLAMP, headlamp),
  ],
  beams: twinBeams(
    [
      [23.81, 15.61],
      [26.05, 19.61],
    ],
    [
      [10.26, 19.44],
      [13.5, 15.44],
    ],
  ),
});
