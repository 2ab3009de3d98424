/*
 * Draws a scooter from above, built up from the wheels and metal below to the seat and gleams on
 * top. Parts on the centre line come from whole or box, while paired parts are described once for
 * the right side and mirrored with across. The handle and indicator mix several fills, so they are
 * tables of pieces that onRight and onLeft turn into shapes. Later shapes cover earlier ones, and
 * moving an entry of the body changes what can be seen.
 */
import type { Shape } from '../../ui/pictures/shapes';
import { across, box, type Corner, whole } from '../outline';
import { drawVehicle } from '../vehicle';
import { bothSides, EDGE, HEADLAMP, part } from './parts';

const RUBBER = '#333333';
const METAL = '#777777';
const GLEAM = '#AAAAAA';
const RED = '#F25340';

/**
 * Pairs a fill with its outline in the order that part takes them. One such table serves both
 * sides, so a change to a piece reaches the left and the right together.
 */
type Piece = readonly [fill: string, outline: readonly Corner[]];

/** Pieces of the right side, as they are there and as they are on the left. */
const onRight = (pieces: readonly Piece[]): Shape[] =>
  pieces.map(([fill, corners]) => part(fill, corners));
/**
 * Mirrors the corners but keeps the order of the pieces, so they overlap on the left as they do on
 * the right. Unlike bothSides, which joins outlines into one shape with one fill, this gives a
 * shape for each piece.
 */
const onLeft = (pieces: readonly Piece[]): Shape[] =>
  pieces.map(([fill, corners]) => part(fill, across(corners)));

/** A piece of the body that may lie on a ground of its own colour. */
const edged = (outline: readonly Corner[]): Shape => ({ ...part('primary', outline), ...EDGE });

/**
 * The order counts: the rubber grip from x 25.9 to 28 lies on metal from 25.3 to 28.4 and leaves a
 * metal rim around it. The first piece starts at the centre line, where it meets its counterpart;
 * a metal plate from 16.8 to 20.2, painted after both sides, lies over that joint.
 */
const handle: readonly Piece[] = [
  [
    'secondary',
    [
      [18.5, 23.6, 0.4],
      [22.4, 23.5, 1.2],
      [24.6, 24.9, 0.8],
      [24.5, 26.6, 0.6],
      [18.5, 27.1, 0.4],
    ],
  ],
  [
    METAL,
    [
      [25.3, 22.8, 0.8],
      [28.4, 23, 0.9],
      [28.2, 24.7, 0.8],
      [25.4, 24.4, 0.7],
    ],
  ],
  [
    RUBBER,
    [
      [25.9, 23.3, 0.4],
      [28, 23.4, 0.5],
      [27.8, 24.3, 0.4],
      [25.9, 24.1, 0.4],
    ],
  ],
  [
    METAL,
    [
      [25.9, 24.3],
      [26.4, 24.5],
      [25, 25.8],
      [24.4, 25.6],
    ],
  ],
  [
    METAL,
    [
      [24, 25.2, 0.2],
      [27.2, 25.6, 0.2],
      [27.1, 27, 0.2],
      [24, 26.6, 0.2],
    ],
  ],
  [
    RUBBER,
    [
      [25.3, 25.3, 0.2],
      [28.5, 25.7, 0.6],
      [28.4, 27, 0.6],
      [25.2, 26.8, 0.2],
    ],
  ],
];

/**
 * Neighbouring strips overlap by 0.1, as 20.6 to 21.1 and 21 to 21.5 do, so no gap shows between
 * them. Their lower ends rise from 49.1 to 48.5, which gives the lamp its slant.
 */
const indicator: readonly Piece[] = [
  [HEADLAMP, box(20.6, 47.4, 21.1, 49.1, 0.2)],
  [HEADLAMP, box(21, 47.3, 21.5, 49, 0.2)],
  [HEADLAMP, box(21.4, 47.2, 21.9, 48.8, 0.2)],
  [HEADLAMP, box(21.8, 47.2, 22.2, 48.5, 0.2)],
  [RED, box(20.4, 49, 21.4, 49.6, 0.2)],
];

/**
 * A side part with no edge on the centre line, so it is mirrored with across and not completed by
 * whole. Its inner corners, at x 19.6 to 20.8, lie on the middle piece painted before it, which
 * closes the seam between the two.
 */
const panel: Corner[] = [
  [20.8, 32.4, 0.6],
  [23.6, 34, 1.6],
  [24.6, 40, 3],
  [23.2, 48, 4],
  [20.6, 52.6, 0.6],
  [19.6, 46, 1],
];
/**
 * Painted before the panels, which cover its inner part. At y 36 the edge of the panel is near x
 * 23.9, while this reaches 24.1.
 */
const footrest = box(20.5, 35.8, 24.1, 37, 0.5);
/**
 * Painted last, because the seat reaches x 23.5 and would otherwise cover the inner edge of this
 * strip, which begins at 23.3.
 */
const gleam: Corner[] = [
  [23.3, 35, 0.2],
  [24.1, 38, 1.4],
  [24, 42, 0.2],
  [23.7, 38.4, 1.4],
];

/**
 * The seat is two outlines near the end of the body: metal first, then rubber drawn 0.4 to 0.5
 * further in, so that a thin metal rim stays visible. At its widest the metal reaches x 23.5 and
 * the rubber 23.
 */
export const scooty = drawVehicle({
  id: '7615_7457',
  previewHeight: 59,
  shadow: {
    area: [3.4961, 8.00001, 29.0039, 50.9985],
    drops: [
      { dx: 0.999999, dy: 2, blur: 1.5, opacity: 0.5 },
      { dx: -0.999999, dy: -2, blur: 2, opacity: 0.25 },
    ],
  },
  body: [
    part(
      RUBBER,
      whole([
        [18.5, 23.6],
        [22, 23.6, 1],
        [23.2, 30, 2],
        [23.3, 38, 2],
        [21.6, 41.2, 1],
        [18.5, 41.2],
      ]),
    ),
    part(
      METAL,
      whole([
        [18.5, 14, 0.8],
        [19.7, 14, 1],
        [19.7, 20.4],
        [18.5, 20.4],
      ]),
    ),
    part(
      'secondary',
      whole([
        [18.5, 14.9, 1.4],
        [20.6, 15.4, 1.6],
        [21.1, 19, 1],
        [20.4, 22.9, 0.6],
        [18.5, 22.9],
      ]),
    ),
    part(RED, ...bothSides(box(20.8, 25.9, 21.5, 27, 0.2))),
    part(RUBBER, box(15.2, 23.4, 21.8, 26.9, 0.8)),
    edged(
      whole([
        [18.5, 16.2, 1.6],
        [20.6, 16.6, 2],
        [25, 21.4, 2.6],
        [24.4, 25.6, 1.4],
        [18.5, 25.8],
      ]),
    ),
    part(
      'secondary',
      whole([
        [18.5, 22.8, 2],
        [22.4, 22.4, 2],
        [25, 21.2, 0.4],
        [24.4, 25.6, 1.4],
        [18.5, 25.8],
      ]),
    ),
    part(
      'secondary',
      whole([
        [18.5, 20.3, 0.8],
        [20.3, 20.5, 0.5],
        [19.8, 23.8, 0.9],
        [18.5, 24.3, 0.6],
      ]),
    ),
    part(HEADLAMP, box(16.8, 20.3, 20.2, 21.5, 0.5)),
    part(METAL, box(16.9, 21.4, 20.1, 21.7, 0.1)),
    ...onLeft(handle),
    ...onRight(handle),
    part(METAL, box(16.8, 24.5, 20.2, 26.8, 0.9)),
    part(GLEAM, box(17.3, 24.9, 19.7, 26.2, 0.6)),
    part(GLEAM, [
      [21.3, 18, 0.2],
      [24, 20.8, 0.8],
      [24, 21.4, 0.2],
    ]),
    part(GLEAM, box(18.25, 15.6, 18.75, 18.6, 0.2)),
    part(METAL, footrest),
    part(METAL, across(footrest)),
    edged(
      whole([
        [18.5, 32.4],
        [21.7, 32.4, 0.5],
        [21.7, 46, 1],
        [21.6, 51, 2],
        [20.4, 53.8, 1.2],
        [18.5, 54, 1],
      ]),
    ),
    edged(across(panel)),
    edged(panel),
    part('secondary', box(15.5, 44.6, 21.5, 45.4, 0.2)),
    ...onRight(indicator),
    ...onLeft(indicator),
    part(RED, ...bothSides(box(20.1, 50, 20.6, 51.4, 0.2))),
    part(
      RED,
      whole([
        [18.5, 50.1],
        [19.9, 50.1, 0.5],
        [19.4, 52.2, 0.9],
        [18.5, 52.3, 0.4],
      ]),
    ),
    part(RED, box(17.9, 52, 19.1, 52.2)),
    part(GLEAM, box(17.1, 49.7, 19.9, 50.3, 0.3)),
    part(GLEAM, box(18, 51, 19, 51.3, 0.1)),
    part(GLEAM, ...bothSides(box(20.2, 45.5, 20.8, 50.2, 0.3))),
    part(GLEAM, box(16.4, 46.6, 20.6, 47.2, 0.2)),
    part(GLEAM, box(16.4, 48.2, 20.6, 48.8, 0.2)),
    part(
      METAL,
      whole([
        [18.5, 32.8, 2],
        [22.4, 33, 1.8],
        [23.5, 38, 2.4],
        [21.8, 45.6, 1.8],
        [18.5, 45.8, 1],
      ]),
    ),
    part(
      RUBBER,
      whole([
        [18.5, 33.3, 2],
        [22, 33.5, 1.7],
        [23, 38, 2.4],
        [21.4, 45, 1.7],
        [18.5, 45.3, 1],
      ]),
    ),
    part(GLEAM, gleam),
    part(GLEAM, across(gleam)),
  ],
  beams: [
    {
      fan: [
        [17, 21],
        [20, 21],
        [29.05, 0.02],
        [8.16, 0.01],
      ],
      fades: [18.5, 20.5, 18.5, 5],
    },
  ],
});
