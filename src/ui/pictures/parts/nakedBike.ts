/*
 * Builds a side view of a motorcycle as one group of shapes, painted in list order from back to
 * front. Both wheels come first, so the fork, engine and body cover parts of them. Callers can
 * replace five colours, while the remaining greys are fixed. `at` moves and scales the finished
 * group, so all coordinates here stay in the drawing's own units.
 */
import type { Shape } from '../shapes';
import { at } from './place';

/**
 * A colour that is left out or undefined takes its default from the parameter list of `nakedBike`.
 */
interface Colors {
  /** Tank, tail and the cowl around the headlamp. */
  body?: string;
  /** Frame and engine. */
  engine?: string;
  /** The inner band of the wheels. */
  rims?: string;
  /** Slats and cover on the side of the engine. */
  parts?: string;
  /**
   * Fills the last shape in the list, which has to stay on top of the cowl.
   */
  lamp?: string;
}

/**
 * Sets no fill, so an open path shows only its stroke as long as no parent passes a fill down.
 */
const line = (path: string, stroke: string, strokeWidth: number): Shape => ({
  path,
  stroke,
  strokeWidth,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
});

/**
 * A stroke straddles its radius: the rim band covers 16.7 to 20.5 and the tyre 20.25 to 25.95, so
 * they overlap slightly and leave no gap.
 */
const wheel = (x: number, rims: string | undefined): Shape[] => [
  { circle: [x, 64.2, 18.6], stroke: rims, strokeWidth: 3.8 },
  { circle: [x, 64.2, 23.1], stroke: '#4B4A4A', strokeWidth: 5.7 },
  { circle: [x, 64.2, 10], stroke: '#8A8A8A', strokeWidth: 0.9 },
  line(
    `M${x - 16} 64.2H${x + 16}M${x} 48.2V80.2M${x - 11.4} 52.8L${x + 11.4} 75.6M${x - 11.4} 75.6L${x + 11.4} 52.8`,
    '#6A6A6A',
    1.3,
  ),
  { circle: [x, 64.2, 3.7], fill: '#000000' },
];

/** A modern motorcycle from its left side, 173 wide and 90 high. */
export const nakedBike = (
  x: number,
  y: number,
  scale: number,
  {
    body = '#DDDBD9',
    engine = '#2E2D2D',
    rims = '#DDD9D9',
    parts = '#3E3B3B',
    lamp = '#FFFFFF',
  }: Colors = {},
): Shape =>
  at(x, y, scale, [
    ...wheel(146.3, rims),
    ...wheel(25.9, rims),
    line('M118 53L146.3 64.2M126 36L135 59', '#5C5C5C', 4.6),
    {
      path: 'M41 22L56 26L66 32L112 32L134 26L128 40L121 56L110 70Q107 74.1 102 74.1H72Q66 74 63 69L57 51L46 36z',
      fill: engine,
    },
    {
      path: 'M55.4 28.4C57.4 16 72 9.4 88 12C98 13.8 104 20 108 26.4L124 27C136 22.4 148 12 162 5.5L160.4 13C150 23 141 30 130 34.4L112 37.2L97 33.4L63 37.2Q55 34 55.4 28.4z',
      fill: body,
    },
    {
      path: 'M105.5 22.4C112 18.4 122 22 130 18.8L137 15.9L133.4 25Q126 29 112 28.6Q108.6 27 105.5 22.4z',
      fill: '#252424',
    },
    { path: 'M131.4 14.9L148 7.8L165.7 3.8L160.6 8.8L140 14.6z', fill: '#252424' },
    { path: 'M163 5.6L167 5.2L164.6 9z', fill: '#C43F3F' },
    line('M68 46L63.6 50L61 67Q61.4 74 69 74.2H108Q114 74 119 68L163.4 36', '#7A7A7A', 4.4),
    line('M140 52.6L164 35', '#7A7A7A', 6.6),
    line('M164.4 34.8L166.6 33.2', '#4E4E4E', 6),
    { circle: [85.2, 54, 6.5], stroke: parts, strokeWidth: 5.5 },
    line('M65.7 40H73.2M65.7 43.7H73.2M65.7 47.4H73.2', parts, 1.9),
    line('M50.6 4.6L25.9 64.2', '#D9D9D9', 4.6),
    line('M50.6 4.6L56 1.6H65', '#D9D9D9', 3),
    line('M59.6 1.6H65.4', '#252424', 3.6),
    line('M45.4 20.6L39.2 35.4', '#716D6D', 5.8),
    { path: 'M4.6 51.6Q14 36 31 38.8L36.6 42Q20 39.6 7.4 54z', fill: engine },
    { path: 'M44.6 10.4L35 9.1Q29.6 12 29 18Q30 25 36 26.1L44 24z', fill: body },
    { path: 'M36 9.4Q29.6 9.6 29.2 17Q29.8 24.4 34.4 25.6Q38.6 17 36 9.4z', fill: lamp },
  ]);
