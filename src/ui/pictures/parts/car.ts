/*
 * Draws a car from a fixed list of shapes, painted from back to front. The list is built once when
 * the module loads, and each call of `car` places the same shapes, so they must stay unchanged.
 * Their coordinates start at 29 across and 71 down; `car` takes these off, multiplied by the
 * scale, to bring that corner to the wanted place. At scale 2 it subtracts 58 and 142.
 */
import type { Shape } from '../shapes';
import { at } from './place';

const DARK = '#202527';
const GLASS = '#D9E5FF';

/**
 * The path for the spokes is drawn around the origin, so it has to be turned before it is moved to
 * the hub. Each of the three turns draws two opposite spokes, which makes six.
 */
const wheel = (x: number): Shape[] => [
  { ellipse: [x, 112.6, 11.58, 10.99], fill: '#252525' },
  { ellipse: [x, 112.6, 7.1, 6.74], fill: '#7C7C7C' },
  ...[0, 60, 120].map(
    (turn): Shape => ({
      path: 'M0 -6V-1.6M0 1.6V6',
      stroke: '#A3A3A3',
      strokeWidth: 1.2,
      strokeLinecap: 'round',
      transform: `translate(${x} 112.6) rotate(${turn})`,
    }),
  ),
  { circle: [x, 112.6, 0.95], fill: DARK },
];

/**
 * Runs from 29 to 156 across, which gives the width of 127. The two arcs of radius 14.4 cut out
 * the wheel arches and leave a gap of about 3 around tyres of 11.58.
 */
const BODY =
  'M29 89Q29 86.4 31.8 83.8L46.1 76.7L44 74.4Q60 71 82.4 71Q90 71 96.6 72.4Q110 76.4 123.2 86.6' +
  'Q140 88.6 150.8 92.1Q156 94.8 156 100V111Q156 114.6 152.7 116L145.2 116.4' +
  'A14.4 14.4 0 1 0 117 115.8L62.6 114.6A14.4 14.4 0 0 0 33.8 113.2L32.1 112.5Q29 111.4 29 108z';

const seams = (path: string): Shape => ({
  path,
  stroke: '#000000',
  strokeOpacity: 0.6,
  strokeWidth: 0.3,
  strokeLinecap: 'round',
});

/**
 * Order decides what is seen: the dark plate comes first and shows through the arches, wheels come
 * after the body, and pillars cover the edges of the glass. Moving a wheel means moving its arch
 * in BODY and the dark arcs too.
 */
const drawn: readonly Shape[] = [
  { path: 'M33 97H151V115.9L33 113z', fill: '#101214' },
  { path: BODY, fill: '#A6A8A9' },
  // Sill, corners of the bumpers, and the edges of the arches
  {
    path: 'M62 107.4L72 107.8L109 109.4L118 107.6L117 115.8L62.6 114.6zM29 107.6Q34 108 34.8 113.4L32.1 112.5Q29 111.4 29 107.6zM144.8 114.3L155 113.9Q154 116 152.7 116L145.2 116.4z',
    fill: DARK,
  },
  {
    path: 'M33.8 113.2A14.4 14.4 0 0 1 62.6 114.6M117 115.8A14.4 14.4 0 1 1 145.2 116.4',
    stroke: DARK,
    strokeWidth: 1.4,
  },
  // Windows, first the light that lies under them
  { path: 'M67 88.4L110 92.2V89.6L67 84z', fill: '#EDEEEE' },
  {
    path: 'M58.5 77.2Q72 73.6 86 73.6Q97 74 106 79.4Q113 83.6 118.3 89.4L117.6 90.6L108 90.4L66.4 86z',
    fill: GLASS,
  },
  { path: 'M84 90.1L90 90.6', stroke: '#747576', strokeWidth: 1.3, strokeLinecap: 'round' },
  { path: 'M48 76.9L52 77.8L34 84.1L31.3 83.9L32 83.2z', fill: GLASS },
  {
    path: 'M144.2 93.4Q149 93.2 152.6 94.8Q154 96.4 153.4 97.7Q148 97.2 144.2 93.4z',
    fill: '#FFFFFF',
  },
  { path: 'M98.7 73.3Q112 77.2 123.1 86.4L121.4 86.8Q111 78.4 98.7 73.3z', fill: GLASS },
  {
    path: 'M57.8 91.7L117.7 94.4Q112 100 111 108.9Q84 108.4 75 104.4z',
    fill: '#FFFFFF',
    fillOpacity: 0.2,
  },
  ...wheel(48.1),
  ...wheel(131.2),
  { path: 'M30 85.4Q31 84.6 34 84.8L42.1 90.6L41.4 91.7L29.6 91.9z', fill: '#747576' },
  // Pillars
  {
    path: 'M77.2 73.8L80.4 73.7L84.2 88L80 87.6zM58.3 77.2L63.4 75.2L65.4 86zM108.4 81L118.3 89.4L117.6 90.7L108.6 90.3z',
    fill: DARK,
  },
  { path: 'M110 84.6H112.6Q115.4 85.6 115.2 87.6Q114.6 89.2 112 89.2H110z', fill: '#797C7D' },
  { path: 'M110 84.6H111.4V89.2H110z', fill: '#555757' },
  seams(
    'M79.6 88.2L83 108.2M118.2 89.8Q118 95 113.6 99.6Q111 103 110.8 109.6M121.6 87.2Q138 88.8 149.4 93.2',
  ),
];

/**
 * A silver car from the right: 127 wide and 52.6 high, with its upper left corner at a place.
 */
export const car = (x: number, y: number, scale: number): Shape =>
  at(x - 29 * scale, y - 71 * scale, scale, drawn);
