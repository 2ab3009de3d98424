import { picture } from '../../../ui/pictures/picture';
import type { Shape } from '../../../ui/pictures/shapes';

const GOLD = '#FFBE00';

const STARS = [
  [52, 96, 1.6],
  [88, 210, 1],
  [120, 58, 1.2],
  [176, 128, 1],
  [214, 42, 1.8],
  [268, 176, 1.2],
  [304, 84, 1],
  [340, 148, 1.6],
  [30, 300, 1.2],
  [362, 270, 1],
] as const;

/** A road that runs into the glow at the horizon, from the left edge to the right one. */
const road = (y: number, opacity: number): Shape => ({
  path: `M-20 ${y + 150}C90 ${y + 20} 150 ${y + 90} 195 ${y}S320 ${y - 60} 410 ${y - 130}`,
  stroke: GOLD,
  strokeWidth: 1.5,
  opacity,
});

/** The ground of the pages about a new version: a night drive under stars. */
export const NightSky = picture({
  size: [390, 460],
  fitsBox: true,
  shapes: () => [
    {
      circle: [290, 190, 260],
      fill: {
        type: 'radial',
        at: [290, 190, 260],
        stops: [
          { offset: 0, color: GOLD, opacity: 0.32 },
          { offset: 1, color: GOLD, opacity: 0 },
        ],
      },
    },
    ...STARS.map(
      ([x, y, size]): Shape => ({ circle: [x, y, size], fill: '#FFFFFF', opacity: 0.7 }),
    ),
    ...[0, 1, 2, 3, 4].map((i) => road(250 + i * 18, 0.75 - i * 0.15)),
  ],
});
