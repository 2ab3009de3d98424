/*
 * Draws the steps of pairing a phone with a vehicle, together with a scene for photographing a
 * tracker and a button for the gallery. The scenes are put together from shared parts, from the
 * back to the front, with a thin strip of ground at the end. The Bluetooth pictures all place the
 * rune at the same spot and height and differ in width, colour and waves. Colours come from the
 * caller, and only some of them have a fallback here.
 */
import type { ThemeName } from '../../theme';
import { wordMark } from '../parts/brand';
import { crossover } from '../parts/crossover';
import { nakedBike } from '../parts/nakedBike';
import { person } from '../parts/person';
import { phone } from '../parts/phone';
import { rune } from '../parts/signs';
import { plant } from '../parts/things';
import { picture } from '../picture';
import { withPhone } from './engineStart';

const GROUND = '#D5D7DB';

/** Somebody is about to photograph a tracker where it sits. */
export const UploadDevImage = picture<{ colorPrimary?: string }>({
  size: [312, 264],
  // The plants come first and the person after the phone, so the raised arm lies over the phone's
  // edge instead of behind it.
  shapes: ({ colorPrimary }) => [
    plant(44, 262, 1.6, '#F0F0F0'),
    plant(292, 262, 0.7, '#A9C99F'),
    ...phone(46, 4, 128, 258, { frame: '#3A3A3E', screen: '#FFFFFF' }),
    {
      path: 'M76 86H92L98 76H122L128 86H144Q150 86 150 92V128Q150 134 144 134H76Q70 134 70 128V92Q70 86 76 86z',
      stroke: colorPrimary,
      strokeWidth: 6,
      strokeLinejoin: 'round',
    },
    { circle: [110, 109, 14], stroke: colorPrimary, strokeWidth: 6 },
    {
      path: 'M92 166H128M72 182H148M72 198H148',
      stroke: '#E1E3E6',
      strokeWidth: 7,
      strokeLinecap: 'round',
    },
    person(
      232,
      52,
      15.6,
      {
        facesLeft: true,
        nearArm: [
          [1.3, 4.3],
          [0.4, 6.2],
        ],
        farArm: [
          [-1.6, 4],
          [-3, 2.7],
        ],
        nearLeg: [[1.4, 8.9], [2.9, 11.9], 26],
        farLeg: [
          [-0.9, 9],
          [-1.3, 12.5],
        ],
      },
      {
        skin: '#F2B49B',
        hair: '#2B2B31',
        hairStyle: 'short',
        top: colorPrimary,
        trousers: '#232327',
        shoes: '#55565C',
      },
    ),
    { rect: [0, 261.6, 312, 1.2], fill: GROUND },
  ],
});

interface Colors {
  colorPrimary?: string;
  colorSecondary?: string;
}

/** The phone is to be connected with a car. */
export const BTConnectCar = picture<Colors>({
  size: [312, 180],
  // Reads colorSecondary only, for the clothes; colorPrimary has no effect, because this scene
  // shows no word mark.
  shapes: ({ colorSecondary }) => [
    crossover(0, 36, 1.77),
    withPhone(158, 20, 11.9, { top: colorSecondary }),
    { rect: [0, 177.4, 312, 1], fill: GROUND },
  ],
});

/** The phone is to be connected with a motorcycle. */
export const BTConnect = picture<Colors>({
  size: [312, 264],
  // The word mark is drawn at 0 0 inside a group, so it turns by 8 degrees around its own origin
  // and is then moved onto the bike. Drawn at 104 162 directly, it would swing away from there.
  shapes: ({ colorPrimary, colorSecondary }) => [
    nakedBike(0, 126, 1.5),
    {
      transform: 'translate(104 162) rotate(8)',
      group: [wordMark(0, 0, 7.6, colorPrimary)],
    },
    withPhone(240, 40, 16.6, { top: colorSecondary }),
    { rect: [0, 261.4, 312, 1.2], fill: GROUND },
  ],
});

interface Connected {
  color?: string;
  complete?: boolean;
  theme?: ThemeName;
}

/** The phone connects, or is connected. */
export const BTConnected = picture<Connected>({
  // The waves need the extra 48 on the right: the widest one reaches x = 155 plus half its stroke
  // of 7.5. The rune stays at 8.5 in both states, so it doesn't jump to the side when the
  // connection is complete.
  size: ({ complete }) => [complete ? 115 : 163, 148],
  // A given color wins for rune and waves alike; an empty one counts as none. Without it, a
  // complete connection shows the fixed blue and ignores the theme.
  shapes({ color, complete, theme }) {
    // White is also the choice when no theme is given.
    const plain = theme === 'Ocean' || theme === 'VerdiLight' ? '#E5E5E5' : '#FFFFFF';
    return [
      rune(8.5, 8, 132, color || (complete ? '#73B7F5E6' : plain)),
      ...(complete
        ? []
        : [
            { path: 'M112 56Q122 74 112 92', strokeWidth: 4 },
            { path: 'M126 42Q144 74 126 106', strokeWidth: 6 },
            { path: 'M142 28Q168 74 142 120', strokeWidth: 7.5 },
          ].map((wave) => ({ ...wave, stroke: color || plain, strokeLinecap: 'round' }) as const)),
    ];
  },
});

/** The phone did not connect. */
export const BTError = picture<{ colorPrimary?: string }>({
  size: [99, 148],
  shapes: ({ colorPrimary }) => [rune(8.5, 8, 132, colorPrimary)],
});

/** Opens the photos of the phone. */
export const Gallery = picture({
  size: [40, 40],
  // The ring has radius 19.59 and a stroke of 0.8, so its outer edge ends at 19.99, just inside
  // the box. The dot in the sign consists of two half arcs, because an arc that ends where it
  // starts draws nothing.
  shapes: () => [
    { circle: [20, 20, 20], fill: '#FFFFFF', fillOpacity: 0.9 },
    { circle: [20, 20, 19.59], stroke: '#FFFFFF', strokeOpacity: 0.9, strokeWidth: 0.8 },
    {
      path: 'M10.6 28.4L16.4 19.6L20 24.4L24.2 16.4L30.4 28.4Q30 29 29.4 29H11.4Q10.8 29 10.6 28.4zM15 11.6A2.6 2.6 0 0 1 15 16.8A2.6 2.6 0 0 1 15 11.6z',
      fill: '#000000',
      fillOpacity: 0.8,
    },
  ],
});
