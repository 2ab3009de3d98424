/*
 * Draws four emojis as vector pictures that take no props. Three of them start from the same face,
 * given by centre and radius, and lay eyes, cheeks and mouth over it. The shade at the face's edge
 * is drawn for a radius of 1 and scaled up, so it fits any size. The folded hands use a single
 * half that is drawn twice.
 */
import { fade, glow } from '../parts/paint';
import { picture } from '../picture';
import type { Shape } from '../shapes';

const BROWN = '#422B0D';

/** The yellow face that three of them share. */
const face = (x: number, y: number, radius: number): Shape[] => [
  {
    circle: [x, y, radius],
    fill: glow([x, y, radius], [0.5, '#FDE241'], [0.92, '#F9C02E'], [1, '#F4A327']),
  },
  {
    path: 'M.95-.3A1 1 0 0 1-.66.75A1.08 1.08 0 0 0 .95-.3z',
    fill: '#EB8F12',
    transform: `translate(${x} ${y}) scale(${radius})`,
  },
];

const line = (path: string, strokeWidth: number): Shape => ({
  path,
  stroke: BROWN,
  strokeWidth,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
});

/** Thanks for feedback. */
export const BlushEmoji = picture({
  size: [128, 128],
  fitsBox: true,
  // The cheeks lie 36 to either side of the centre at x = 64. Their glow fades out at 0.95 of the
  // radius, so no hard edge shows on the face.
  shapes: () => [
    ...face(64, 63, 57),
    ...[28, 100].map(
      (x): Shape => ({
        circle: [x, 77, 17.5],
        fill: glow([x, 77, 17.5], [0, '#ED5A7E'], [0.3, '#ED5A7E', 0.8], [0.95, '#ED5A7E', 0]),
        fillOpacity: 0.8,
      }),
    ),
    line('M28 54Q38 38 49 54M79 54Q90 38 100 54', 5.5),
    line('M42 82Q64 102 86 82', 5.5),
  ],
});

/** Something was not good. */
export const FrownEmoji = picture({
  size: [42, 41],
  fitsBox: true,
  // The eyes stand 7.4 to either side of x = 21, but both highlights are shifted to the left, as
  // if lit from one side. The mouth bends down at its ends because its control point lies above
  // them.
  shapes: () => [
    ...face(21, 20.5, 20),
    ...[13.6, 28.4].flatMap((x): Shape[] => [
      { ellipse: [x, 15.8, 2.6, 3.7], fill: BROWN },
      { ellipse: [x - 0.7, 14.3, 0.8, 1.1], fill: '#8A6A45' },
    ]),
    line('M13 31.4Q21 22.6 29 31.4', 2),
  ],
});

/**
 * Drawn around 0 0, so turn rotates the star about its own middle before it is moved into place;
 * the height of 44 is the same for each star.
 */
const star = (x: number, turn: number): Shape => ({
  transform: `translate(${x} 44) rotate(${turn})`,
  group: [
    {
      path: 'M0-23L6.6-8.6L22.4-6.8L10.6 3.8L13.8 19.4L0 11.6L-13.8 19.4L-10.6 3.8L-22.4-6.8L-6.6-8.6z',
      fill: '#ED3B36',
      stroke: '#ED3B36',
      strokeWidth: 4,
      strokeLinejoin: 'round',
    },
    { path: 'M-.8-20L-5.8-7Q-2-11.6-.8-20z', fill: '#FF9A8A', stroke: '#FF9A8A', strokeWidth: 2 },
    { path: 'M22.4-6.8L10.6 3.8L8.4-1Q16-2.4 22.4-6.8z', fill: '#B71C22' },
  ],
});

/** Somebody is delighted. */
export const StarStruckEmoji = picture({
  size: [128, 128],
  fitsBox: true,
  // Order matters in the mouth: the dark opening first, then tongue and teeth on it, then the lip
  // over their upper edge. The stars stand in for eyes, 28 to either side of the centre, and lean
  // in opposite directions.
  shapes: () => [
    ...face(64, 63, 57),
    {
      path: 'M32 75Q64 84 96 75Q95 108 64 108Q33 108 32 75z',
      fill: BROWN,
    },
    { path: 'M44 99Q52 91 64 94Q76 91 84 99Q76 108 64 108Q52 108 44 99z', fill: '#F0647A' },
    { path: 'M35.4 76Q64 83.6 92.6 76L91 84.4Q64 91 37 84.4z', fill: '#FFFFFF' },
    { path: 'M31 74Q64 83 97 74', stroke: '#EB8F12', strokeWidth: 2.4, strokeLinecap: 'round' },
    star(36, -8),
    star(92, 8),
  ],
});

/**
 * The left half only, with its straight edge at x = 25, the middle of the box of 50.
 */
const hand: readonly Shape[] = [
  {
    path: 'M25 1.4C22.8 1 21.6 2.2 21.2 4.2L18.4 16C17.6 19 16 21 13.8 23.8C10.6 27.8 9.4 31 10.2 34.4L19.8 44.2C23 43.4 25 41.4 25 38z',
    fill: glow([20, 24, 20], [0.1, '#FFE24A'], [0.9, '#FFBE21']),
    stroke: '#E59A1A',
    strokeWidth: 0.9,
    strokeLinejoin: 'round',
  },
  {
    path: 'M9.4 32.6L21 44.6L14.4 51.2H0V42z',
    fill: fade([2, 50, 17, 38], [0, '#1565AE'], [1, '#3E9BE6']),
  },
  {
    path: 'M20.6 9.6L23 10M19.8 13L22.6 13.4',
    stroke: '#E59A1A',
    strokeWidth: 0.83,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  },
  { path: 'M9.4 32.6L21 44.6L19.2 46.4L7.6 34.4z', fill: '#424242', fillOpacity: 0.2 },
];

/** Thanks, with both hands. */
export const FoldedHandsEmoji = picture({
  size: [50, 52],
  fitsBox: true,
  // The second group maps x to 50 - x: the edge at 25 stays where it is, and the sleeve at 0 moves
  // to 50. Any change to the hand therefore shows on both sides.
  shapes: () => [{ group: hand }, { group: hand, transform: 'translate(50 0) scale(-1 1)' }],
});
