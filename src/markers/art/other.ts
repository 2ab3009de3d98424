/*
 * Draws a lettered plate in the first colour, with a yellow arrow above it when the speed is high
 * enough. The map takes it as SVG text kept by key, screens take it as shapes, and both use the
 * same plate, arrow and threshold. They part over an undefined speed, which shows the arrow on the
 * map but not on screens.
 */
import type { Shape } from '../../ui/pictures/shapes';
import { svgText } from '../../ui/pictures/svgText';
import { type Drawing, FRAME, keeping } from '../drawing';
import { outline } from '../outline';

const INK = '#333333';

const plate = (primary?: string): Shape[] => [
  {
    rect: [7.16667, 16.6667, 22.6667, 34.6667, 2],
    fill: primary,
    stroke: '#666666',
    strokeWidth: 1.33333,
  },
  // "Wisp"
  {
    path: 'M11.5 29.5L12.7 35L13.9 31L15.1 35L16.3 29.5M18 31.6V35M18 29.4V29.5M21.4 32C20.8 31.4 19.7 31.5 19.7 32.4C19.7 33.5 21.6 33.1 21.6 34.2C21.6 35.2 20.1 35.3 19.5 34.6M23.2 31.6V36.8M23.2 33.3C23.2 31 25.5 31 25.5 33.3C25.5 35.6 23.2 35.6 23.2 33.3',
    stroke: INK,
    strokeWidth: 1.1,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
  },
  ...['M10.4961 19.6672H26.4961', 'M10.4961 47.6662H26.4961'].map((path) => ({
    path,
    stroke: INK,
    strokeWidth: 0.666667,
  })),
];

const arrow: Shape = {
  path: outline([
    [18.5, 4.7, 0.8],
    [25.3, 12, 0.8],
    [11.7, 12, 0.8],
  ]),
  fill: '#FFBE00',
};

/**
 * The comparison is strict: a speed of 5 shows no arrow, 5.1 does.
 */
const MOVES_FROM_KMH = 5;

const kept = keeping();

export const other: Drawing = {
  document({ primary }, { spd }) {
    // A state without a speed points ahead: it is a first look, before the vehicle has reported.
    const moves = spd === undefined || (spd ?? 0) > MOVES_FROM_KMH;
    // The key has to name whatever the text depends on, here the arrow and the first colour, as in
    // 'true#FFFFFF'. With a further input left out of the key, a call could get the text made for
    // another value.
    return kept(`${moves}${primary}`, () =>
      svgText(
        {
          size: FRAME,
          shapes: () => [
            ...plate(primary),
            {
              group: moves ? [arrow] : [],
              shadow: {
                area: [8.15799, 1.27078, 19.1285, 13.0626],
                drops: [{ dx: -0.777778, dy: -0.777778, blur: 1.55556, opacity: 0.15 }],
              },
            },
          ],
        },
        undefined,
        '8327_7980',
      ),
    );
  },
  preview: {
    size: FRAME,
    keepsScale: true,
    shapes: ({ primary, spd }) => [
      ...plate(primary),
      ...((spd ?? 0) > MOVES_FROM_KMH ? [arrow] : []),
    ],
  },
};
