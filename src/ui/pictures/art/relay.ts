/*
 * Draws a relay box with four wires on a large blob, and a person at the right whose arm reaches
 * across to it. The theme only chooses the colours of the leaves and the blob; the rest is fixed.
 * The person is built first and then partly covered by the blob, so the reaching arm and the
 * fingers are separate shapes added later, on top. Two sprigs made from one shared leaf path frame
 * the scene, one behind the person and one in front of the blob.
 */
import type { ThemeName } from '../../theme';
import { lettering } from '../parts/lettering';
import { person } from '../parts/person';
import { tube } from '../parts/tube';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/**
 * Used for the person and again for the hand and fingers drawn apart from the body, so that the
 * two match.
 */
const SKIN = '#FFBF9D';
/**
 * Top, trousers and shoes share this colour with the separate arm, which hides where the arm joins
 * the body.
 */
const SHIRT = '#FF725E';

/**
 * Each point on a stem becomes two mirrored leaves: an absolute move to the point, then relative
 * curves out to the tip and back. For [-5, -10] the tips are at (-15, -18) and (5, -18). The first
 * three points follow the left stem and the last two the right one, so they must be moved together
 * with the stems. The joined text is built once and used by both sprigs.
 */
const PAIRS = [
  [-5, -10],
  [-6.4, -20],
  [-7.8, -30],
  [5.4, -8],
  [7.4, -17],
]
  .map(([x, y]) => `M${x} ${y}q-8-1-10-8q9-1 10 8zM${x} ${y}q8-1 10-8q-9-1-10 8z`)
  .join('');

/** Two stems with leaves in pairs, 32 wide and 54 high, from the middle of their foot. */
const sprig = (x: number, y: number, scale: number, fill: string): Shape => ({
  transform: `translate(${x} ${y}) scale(${scale})`,
  group: [
    {
      path: 'M-4 0Q-6-24-10-44M4 0Q6-16 12-30',
      stroke: fill,
      strokeWidth: 1.2,
      strokeLinecap: 'round',
    },
    {
      path: `${PAIRS}M-10-44q-5-6 0-12q5 6 0 12zM12-30q-3-6 3-11q4 7-3 11z`,
      fill,
    },
  ],
});

/** What locks the engine, and somebody who shows it. */
export const Relay = picture<{ theme?: ThemeName }>({
  size: [277, 148],
  fitsBox: true,
  shapes({ theme }) {
    // Two theme names get the light pair; other names, and no theme at all, get the dark pair.
    const [leaves, background] =
      theme === 'Ocean' || theme === 'VerdiLight' ? ['#7F937E', '#DDDDDD'] : ['#263826', '#222222'];
    // The order of this list is what makes the scene work. The clip cuts the person off at y 122,
    // and the blob then covers what reaches over its edge. The wires start at x 58, 59 and 146,
    // inside the outline of the box, so the box must come after them to hide their ends. The text
    // follows the box, or its fill would cover it.
    return [
      sprig(238, 147, 1, leaves),
      { path: 'M5 147H277', stroke: '#263238', strokeWidth: 0.7 },
      {
        group: [
          person(
            234,
            46,
            18,
            {
              facesLeft: true,
              breadth: 0.5,
              shoulders: [-0.4, 1.8],
              hips: [-3.2, 5],
              nearArm: [
                [-1.6, 4],
                [-3, 4],
              ],
              farArm: [
                [-2, 4],
                [-3, 4],
              ],
            },
            {
              skin: SKIN,
              hair: '#263238',
              hairStyle: 'curly',
              top: SHIRT,
              trousers: SHIRT,
              shoes: SHIRT,
            },
          ),
        ],
        clip: [{ rect: [180, -6, 97, 128] }],
      },
      {
        path: 'M23 74C22 40 40 14 74 16C96 17 106 30 126 20C140 8 164-4 184 4C206 14 210 40 204 64C198 88 206 100 190 118C172 138 146 128 124 130C98 132 70 142 48 128C30 116 24 96 23 74z',
        fill: background,
      },
      // The arm that points, and the fingers that hold on
      {
        path: tube(
          [
            [236, 88],
            [220, 120],
            [184, 105],
          ],
          [9, 8, 5.4],
          true,
        ),
        fill: SHIRT,
      },
      {
        path: tube(
          [
            [194, 112.6],
            [176, 99.6],
          ],
          [5, 4],
        ),
        fill: SKIN,
      },
      {
        path: tube(
          [
            [176, 99.6],
            [157, 94.4],
          ],
          [2.4, 1.9],
        ),
        fill: SKIN,
      },
      {
        path:
          tube(
            [
              [207, 52],
              [198.6, 53],
            ],
            [2.6, 2.4],
          ) +
          tube(
            [
              [206.6, 57],
              [197.6, 58],
            ],
            [2.6, 2.4],
          ) +
          tube(
            [
              [206, 62],
              [197.4, 63],
            ],
            [2.6, 2.4],
          ) +
          tube(
            [
              [205, 66.6],
              [198, 67.4],
            ],
            [2.4, 2.2],
          ),
        fill: SKIN,
      },
      ...(
        [
          ['M58 54C46 56 44 74 32 74C24 74 20 70 16 72', '#2E9A2C'],
          ['M59 62C48 62 40 74 42 88', '#2E9A2C'],
          ['M146 52C160 44 168 60 178 66Q188 74 198 72', '#C43F3F'],
          ['M146 60C158 52 162 72 170 82Q176 92 183 85', '#ECCE31'],
        ] as const
      ).map(
        ([path, stroke]): Shape => ({ path, stroke, strokeWidth: 1.9, strokeLinecap: 'round' }),
      ),
      {
        path: 'M59 31H145Q148 31 148 34L145.4 88Q145.2 91 142.4 91H62Q59 91 58.8 88L56 34Q56 31 59 31z',
        fill: '#333333',
        stroke: '#4A4A4A',
        strokeWidth: 0.8,
      },
      lettering(102, 57.4, 'Relay 12 V', {
        size: 7.6,
        color: '#FFFFFF',
        weight: 1.5,
        align: 'middle',
      }),
      sprig(64, 147, 0.72, leaves),
    ];
  },
});
