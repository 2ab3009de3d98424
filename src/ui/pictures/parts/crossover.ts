/*
 * Builds a car as one placed group, painted from back to front: a black underside, the body over
 * it, then trim, windows, lamps and wheels. The outlines already start near the origin, so the
 * place is passed on without an offset. The list is made anew for each call because `isLit` picks
 * the fill of two lamp shapes; nothing else depends on it.
 */
import type { Shape } from '../shapes';
import { fade } from './paint';
import { at } from './place';

const TRIM = '#1A1A1A';
/**
 * Fills the two switchable lamps while they are unlit, and also the small ellipse on the side,
 * which keeps this colour when `isLit` is true.
 */
const LAMP = '#C9E3E6';

const line = (path: string, stroke: string, strokeWidth: number): Shape => ({
  path,
  stroke,
  strokeWidth,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
});

/**
 * Five angles, 72 degrees apart: 0, 72, 144, 216 and 288.
 */
const SPOKES = Array.from({ length: 5 }, (_, i) => i * 72);

/**
 * A spoke is drawn pointing up from the origin. The extra 36 degrees turn the set so that one
 * spoke points straight down (144 + 36 = 180). The tyre of 15.3 leaves about 3 free inside the
 * arches of 18.4, which are part of the body outline and do not follow `x`.
 */
const wheel = (x: number): Shape[] => [
  { circle: [x, 65, 15.3], fill: '#202020' },
  { circle: [x, 65, 11.2], fill: '#C9C9C9' },
  ...SPOKES.map(
    (turn): Shape => ({
      path: 'M-1.6-3.6L-4.4-9.4Q0-11 4.4-9.4L1.6-3.6z',
      fill: '#4A4A4A',
      transform: `translate(${x} 65) rotate(${turn + 36})`,
    }),
  ),
  { circle: [x, 65, 2.6], fill: '#333333' },
];

/**
 * The shading is given in units of the drawing, from 18 to 34 down, so panes of different heights
 * darken at the same level. In this module the name hides the global `window`.
 */
const window = (path: string): Shape => ({
  path,
  fill: fade([0, 18, 0, 34], [0, '#939393', 0.8], [1, '#1A1A1A', 0.8]),
  stroke: TRIM,
  strokeWidth: 0.6,
});

/** A white car from its left side, 174 wide and 81 high. */
export const crossover = (x: number, y: number, scale: number, isLit = false): Shape =>
  at(x, y, scale, [
    { path: 'M13 46H164V70H13z', fill: '#000000' },
    line('M133.3 14L142.4 2.4', TRIM, 0.7),
    {
      path:
        'M1.7 54Q1.4 42 8 38.6C18 34.2 32 32 44.6 31.2C54 24 64 17.4 76 15.2C98 12.4 128 13 146 17.4' +
        'C156 20.4 163 26 167.4 34L171.6 44L172.6 60Q172.4 68.6 165.6 69.2A18.4 18.4 0 1 0 129.6 69.2H51.4A18.4 18.4 0 1 0 15.8 69.4L6 68Q1.8 64 1.7 54z',
      fill: '#FFFFFF',
      stroke: '#B9BDC2',
      strokeWidth: 0.5,
    },
    {
      path: 'M44 44Q100 48 168 40L171.8 46L172.2 52Q160 43.4 147 43.6Q130 44.6 126.4 60H54.6Q52 48 44 44z',
      fill: '#ECECEC',
    },
    // Rails, sills and bumpers
    line('M76 14.6Q106 10.4 139 14.4', '#000000', 1.4),
    {
      path: 'M51.4 62H129.6V69.2H51.4zM1.6 58L15.4 59.6L15.8 69.4L6 68Q2.4 65 1.6 58zM166.4 58H172.5Q172.6 68.6 165.6 69.2z',
      fill: TRIM,
    },
    line('M15.8 69.4A18.4 18.4 0 1 1 51.4 69.2M129.6 69.2A18.4 18.4 0 1 1 165.6 69.2', TRIM, 2.6),
    // Windows
    { path: 'M44.6 31.2C54 24 64 17.4 76 15.6L70 18.4L52 32z', fill: '#000000', fillOpacity: 0.3 },
    window('M59.7 33.4C66 26 72 20.6 79 18.4L97 17.8V34.2z'),
    window('M99.4 17.8H122Q132 18.6 140.2 22.6L138 33.2L99.4 34.2z'),
    window('M149 29.7L146.6 21.4Q156 23.4 162.6 29z'),
    { path: 'M52 35.8Q51.6 29.4 57 28.6Q63.4 28.4 64.4 32.4Q63.6 35.8 59 35.8z', fill: '#1C1C1E' },
    line(
      'M98.2 17.6V60M57.4 35.4Q54 44 54.6 58M142 22.6Q140.6 40 134 47.4M44.6 31.2L20 37.4',
      '#8E9399',
      0.5,
    ),
    line('M86.4 38.2H95.6M124.6 37H133.8', '#A5A8AD', 1.7),
    // Lamps
    {
      path: 'M5.2 41Q11 37.8 21.9 37.2Q18 40.6 5.2 41z',
      fill: isLit ? '#FFBE01' : LAMP,
      stroke: '#4D4D4D',
      strokeWidth: 0.3,
    },
    { path: 'M1.8 45.6L13 43.6L10.6 54L2 55.4z', fill: '#4E352E' },
    { path: 'M4.6 45.6L13.2 43.6L12 48.2L5.2 48.8z', fill: isLit ? '#FFBE01' : LAMP },
    { ellipse: [4.6, 52, 2.2, 1.3], fill: '#8D7C74' },
    { ellipse: [46.9, 42.5, 1.5, 0.8], fill: LAMP },
    { path: 'M164.9 36L168.4 36L171.2 43L166 42.6z', fill: '#800000' },
    ...wheel(33.6),
    ...wheel(147.4),
  ]);
