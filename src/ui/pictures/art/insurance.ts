/*
 * Draws a sheltered couple under an umbrella, and a shield and a tick as two separate pictures.
 * The shield and the tick share one 80 by 80 coordinate box, so they line up when laid over each
 * other at the same size and the tick can be animated by itself. Nothing here takes properties:
 * the colours are fixed.
 */
import { fade } from '../parts/paint';
import { person } from '../parts/person';
import { plant } from '../parts/things';
import { picture } from '../picture';

/**
 * The dark end of the gradient on both umbrella and shield, which keeps the two looking related.
 */
const GREEN = '#389B1F';

/** Two people under one umbrella, whatever comes down. */
export const Insured = picture({
  size: [230, 200],
  // The pole stands between the two figures in the list: it passes in front of the right one,
  // while the left one, painted later, can close both hands over it. Those hands end at about
  // 115.4, 115.6 and 114.6, 107.5, beside the pole at 117, so pole and pose must be changed
  // together. The pale second canopy path repeats the scallops of the first to tint some of its
  // panels.
  shapes: () => [
    {
      path: 'M22 18L16 32M48 2L42 16M186 2L180 16M214 22L208 36M8 62L4 74M226 66L222 78',
      stroke: '#6FA9C6',
      strokeWidth: 3,
      strokeLinecap: 'round',
    },
    { ellipse: [115, 188, 92, 8], fill: '#7F8C8D', opacity: 0.3 },
    plant(30, 188, 0.62, '#5DA648'),
    plant(204, 188, 0.5, '#7BBE67'),
    person(
      148,
      91,
      7,
      {
        facesLeft: true,
        breadth: 0.5,
        nearArm: [
          [1.5, 4.6],
          [0.6, 6.8],
        ],
        farArm: [
          [-1.8, 3.9],
          [-3.6, 3.6],
        ],
      },
      {
        skin: '#C98B6B',
        hair: '#2B1B17',
        hairStyle: 'long',
        top: '#E8A33D',
        trousers: '#35506B',
        shoes: '#F4F1EE',
      },
    ),
    { path: 'M117 20V134Q117 141 111 141Q106 141 106 136', stroke: '#8F6E52', strokeWidth: 3.4 },
    person(
      88,
      86,
      7.4,
      {
        breadth: 0.5,
        nearArm: [
          [1, 4.8],
          [3.7, 4],
        ],
        farArm: [
          [1.7, 4.2],
          [3.6, 2.9],
        ],
      },
      {
        skin: '#B87955',
        hair: '#1E1E1E',
        hairStyle: 'short',
        top: '#2F86B5',
        trousers: '#4A4A4A',
        shoes: '#F4F1EE',
      },
    ),
    {
      path: 'M20 76C22 36 64 12 117 12C170 12 212 36 214 76Q198 66 182 76Q166 66 150 76Q133 66 117 76Q101 66 84 76Q68 66 52 76Q36 66 20 76z',
      fill: fade([20, 12, 214, 76], [0, '#5DB53F'], [1, GREEN]),
    },
    {
      path: 'M117 12C98 22 86 46 84 76Q101 66 117 76Q133 66 150 76C148 46 136 22 117 12zM117 12C80 18 56 44 52 76Q36 66 20 76C22 36 64 12 117 12z',
      fill: '#FFFFFF',
      fillOpacity: 0.2,
    },
    { path: 'M117 12V5', stroke: '#8F6E52', strokeWidth: 3.4, strokeLinecap: 'round' },
  ],
});

/** A shield whose tick is drawn by itself. */
export const LargeShield = picture({
  size: [80, 80],
  // The second path retraces the right half of the outline and closes straight down the middle at
  // 40, which gives the fold. Any change to the shield's right edge is needed in both paths.
  shapes: () => [
    {
      path: 'M40 6L68 15.5Q70 16.2 70 18.4V38C70 56 58 68 40 75C22 68 10 56 10 38V18.4Q10 16.2 12 15.5z',
      fill: fade([10, 6, 70, 75], [0, '#5DB53F'], [1, GREEN]),
    },
    {
      path: 'M40 6L68 15.5Q70 16.2 70 18.4V38C70 56 58 68 40 75z',
      fill: '#000000',
      fillOpacity: 0.12,
    },
  ],
});

/**
 * The size must stay equal to the shield's, or the tick shifts when the two are stacked. It is
 * white and has no backing of its own.
 */
export const Tick = picture({
  size: [80, 80],
  shapes: () => [
    {
      path: 'M26 40L36 51L55 29',
      stroke: '#FFFFFF',
      strokeWidth: 7,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
  ],
});
