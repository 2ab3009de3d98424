/*
 * Draws the bus marker from above, with its shadow, body parts and headlamp beams. Most side
 * details are outlined once, on the side with the larger x, and mirrored by across or bothSides.
 * The middle line is x = 18.5, so x on one side becomes 37 - x on the other.
 */
import { across, box, type Corner, whole } from '../outline';
import { twinBeams } from '../stateLayers';
import { drawVehicle } from '../vehicle';
import { bothSides, EDGE, GLASS, HEADLAMP, part } from './parts';

const CHROME = '#CCCCCC';

/**
 * Each top gives one axle of four parts, a tyre and its gleam on both sides. The tyre reaches x =
 * 27.5 and the body ends at 26.8, so 0.7 stands out.
 */
const wheels = [17.9, 43.1].flatMap((top) => {
  const tyre = box(26.1, top, 27.5, top + 4.1, 0.5);
  const gleam = box(27.1, top + 0.6, 27.3, top + 3.5, 0.1);
  return [
    part(GLASS, tyre),
    part(CHROME, gleam),
    part(GLASS, across(tyre)),
    part(CHROME, across(gleam)),
  ];
});
/**
 * Each row is the top and bottom of one window. Both numbers are present in each row, so the
 * defaults of 0 do not come into play.
 */
const sideWindows = [
  [20.5, 26.1],
  [28.3, 32.3],
  [33.2, 37.2],
  [37.9, 51.2],
].map(([top = 0, bottom = 0]) => box(26.3, top, 26.8, bottom, 0.2));
/**
 * Begins inside the body at 25.8 and reaches 28.5, which is 1.7 beyond its side.
 */
const mirror: Corner[] = [
  [25.8, 19.5, 0.3],
  [27.9, 19.6, 0.9],
  [28.5, 22, 0.5],
  [27.4, 21.4, 0.4],
  [26.6, 20.6, 0.5],
  [25.8, 20.5, 0.2],
];
/**
 * Ends at 26.1, just short of the side windows, which begin at 26.3.
 */
const rail = box(25.6, 21.6, 26.1, 49.5, 0.2);
const headlamp: Corner[] = [
  [23.8, 14.6, 0.3],
  [25.9, 14.9, 0.9],
  [26.5, 16.5, 0.4],
  [24.6, 15.8, 0.7],
];

/**
 * Large areas come before the details that lie on them, so keep the order of the parts. The second
 * beam mirrors the first: 24 becomes 13 and 26.5 becomes 10.5.
 */
export const bus = drawVehicle({
  id: '7615_8242',
  shadow: {
    area: [4.5142, 12.0076, 27.9677, 47.9711],
    drops: [{ dx: 0, dy: 1.9929, blur: 1.9929, opacity: 0.6 }],
  },
  body: [
    ...wheels,
    {
      ...part(
        'primary',
        whole([
          [18.5, 14, 6],
          [26, 14.1, 2.2],
          [26.8, 18, 2],
          [26.8, 54, 0.8],
          [18.5, 54],
        ]),
      ),
      ...EDGE,
    },
    part(CHROME, box(10.2, 51.7, 26.8, 54, 0.8)),
    part(GLASS, box(10.2, 52.6, 26.8, 54, 0.8)),
    part(GLASS, ...bothSides(...sideWindows)),
    part(
      GLASS,
      whole([
        [18.5, 16.7, 6],
        [25.8, 17.2, 1.2],
        [26.7, 20, 0.5],
        [18.5, 19.7, 6],
      ]),
    ),
    ...[12.6, 15.9, 19.3, 22.7].map((left) =>
      part('secondary', box(left, 21, left + 1.8, 50.4, 0.5)),
    ),
    part(CHROME, ...bothSides(mirror, rail)),
    part(
      'secondary',
      whole([
        [18.5, 14.2, 4],
        [23.3, 14.5, 0.5],
        [22, 16.5, 0.8],
        [18.5, 16.1, 3],
      ]),
    ),
    part(CHROME, box(16, 14.8, 21, 15.4, 0.3)),
    part('#B0151B', box(17, 53.6, 20, 54)),
    part(HEADLAMP, ...bothSides(headlamp)),
  ],
  beams: twinBeams(
    [
      [24, 15],
      [26.5, 16.5],
    ],
    [
      [10.5, 16.5],
      [13, 15],
    ],
  ),
});
