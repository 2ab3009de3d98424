/*
 * Draws two small hints as vector shapes: a stack of three upward chevrons in the caller's colour,
 * and a dashed arc strung between two map markers. Shapes sit in the coordinates set by size, and
 * later ones paint over earlier ones, which is how the markers get their white centres and dots.
 */
import { oval } from '../parts/place';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/** Something can be pulled up. */
export const Chevrons = picture<{ color?: string }>({
  size: [48, 48],
  shapes: ({ color }) => [
    {
      path: 'M17 12L24 5L31 12M17 24L24 17L31 24M17 36L24 29L31 36',
      stroke: color,
      strokeWidth: 2.5,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
  ],
});

/**
 * The marker fills a slot 12 wide that starts at x, with its tip at x + 6 on the bottom edge.
 * Slots at 0 and 147 therefore reach both ends of a picture 159 wide.
 */
const end = (x: number, color: string): Shape[] => [
  {
    path: `M${x + 6} 12C${x + 3.6} 9.6 ${x + 1.4} 7.8 ${x + 1.4} 4.8A4.6 4.6 0 0 1 ${x + 10.6} 4.8C${x + 10.6} 7.8 ${x + 8.4} 9.6 ${x + 6} 12z`,
    fill: color,
  },
  { path: oval(x + 6, 4.9, 3.2, 3.2), fill: '#FFFFFF' },
  { circle: [x + 6, 4.9, 1.5], fill: color },
];

/** The way between the start and the end of a ride. */
export const RideSection = picture({
  size: [159, 12],
  fitsBox: true,
  // The arc runs from 13 to 146, one unit clear of both marker slots. Its control points lie above
  // the picture at -1.4, but the curve peaks at 8 / 4 - 1.4 * 3 / 4 = 0.95, so it stays inside.
  shapes: () => [
    ...end(0, '#8DDD39'),
    ...end(147, '#D24343'),
    {
      path: 'M13 8C52 -1.4 104 -1.4 146 8',
      stroke: '#FFFFFF',
      strokeOpacity: 0.2,
      strokeWidth: 1,
      strokeDasharray: '2 2',
    },
  ],
});
