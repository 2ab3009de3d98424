/*
 * Draws a second off-roader from above with just two shells: the outer in the second colour, the
 * inner in the first colour over it. Roof rails, windows and lamps are laid on top, described for
 * the right side and mirrored with across. No shadow is passed to drawVehicle here.
 */
import { across, box, type Corner, whole } from '../outline';
import { twinBeams } from '../stateLayers';
import { drawVehicle } from '../vehicle';
import { GLASS, HEADLAMP, part } from './parts';

const TAIL_LAMP = '#FF6148';

const rail = box(22.9, 32.9, 23.7, 46.3, 0.4);
const frontWindow: Corner[] = [
  [25.9, 25.1, 0.3],
  [26.5, 29, 1],
  [26.5, 37.4, 0.3],
  [24.8, 37.4, 0.3],
  [24.8, 31.6, 1],
];
/**
 * Leaves 0.5 of paint as a pillar at either end: the front window stops at y 37.4 and this starts
 * at 37.9, then it stops at 43.3 and the quarter window starts at 43.8.
 */
const rearWindow = box(24.8, 37.9, 26.5, 43.3, 0.3);
const quarterWindow: Corner[] = [
  [26.5, 43.8, 0.3],
  [26.4, 46.6, 0.8],
  [25.4, 48.3, 0.6],
  [24.8, 46.6, 0.6],
  [24.8, 43.8, 0.3],
];
/**
 * The windows don't overlap, so their order here has no effect on the picture.
 */
const sideWindows = [frontWindow, quarterWindow, rearWindow];
const tailLamp: Corner[] = [
  [25.7, 52.1, 0.3],
  [25.2, 53.7, 0.8],
  [22.8, 53.7, 0.3],
  [24.2, 52.9, 0.8],
];
const headlamp: Corner[] = [
  [23.1, 15.3, 0.3],
  [25.6, 15.6, 1],
  [26.5, 18, 0.4],
  [24.6, 16.9, 1],
];

/**
 * The mirrors are corners of the outer shell itself, reaching x 28.5 between y 25.8 and 28. The
 * inner shell stops at 26.7, so they keep the second colour, as does the rim of 0.5 along the
 * sides.
 */
export const suv2 = drawVehicle({
  id: '7613_9454',
  body: [
    part(
      'secondary',
      whole([
        [18.5, 14, 6],
        [26, 14.2, 3.4],
        [27.2, 19, 3],
        [27.2, 25.9, 0.3],
        [28.2, 25.8, 0.6],
        [28.5, 27.6, 0.6],
        [27.2, 28, 0.2],
        [27.2, 50, 3],
        [26.3, 53.9, 1.8],
        [18.5, 54, 5],
      ]),
    ),
    part(
      'primary',
      whole([
        [18.5, 15.1, 6],
        [25.4, 15.3, 2.8],
        [26.7, 19.4, 3],
        [26.7, 49.6, 3],
        [25.8, 52.8, 1.6],
        [18.5, 52.9, 5],
      ]),
    ),
    part(GLASS, across(rail)),
    part(GLASS, rail),
    ...sideWindows.map((window) => part(GLASS, window)),
    ...sideWindows.map((window) => part(GLASS, across(window))),
    part(
      GLASS,
      whole([
        [18.5, 23.1, 6],
        [24.2, 23.8, 1.6],
        [25.2, 25.6, 0.6],
        [24, 31.6, 0.8],
        [18.5, 30.9, 4],
      ]),
    ),
    part(
      GLASS,
      whole([
        [18.5, 47.9, 4],
        [24, 47.4, 0.6],
        [25, 51, 0.8],
        [18.5, 51.7, 5],
      ]),
    ),
    part(TAIL_LAMP, across(tailLamp)),
    part(TAIL_LAMP, tailLamp),
    part(HEADLAMP, across(headlamp)),
    part(HEADLAMP, headlamp),
  ],
  beams: twinBeams(
    [
      [24, 16.5],
      [26, 18.5],
    ],
    [
      [11, 17.5],
      [13, 16.5],
    ],
  ),
});
