import { THEMES, type ThemePalette } from '../../theme';
import { person } from '../parts/person';
import { pin } from '../parts/things';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/**
 * Three discs, the largest first, since each later one covers the middle of the one before. A
 * radius of 22 gives an inner disc of 9.24 and a centre of 3.08. Both wheels touch the ground line
 * at y 182, as 160 + 22 and 163 + 19, so a change of radius needs a new y.
 */
const wheel = (x: number, y: number, radius: number, tyre: string): Shape[] => [
  { circle: [x, y, radius], fill: tyre },
  { circle: [x, y, radius * 0.42], fill: '#FFFFFF' },
  { circle: [x, y, radius * 0.14], fill: tyre },
];

/** A rider on a scooter, and the place on the map that could be shared. */
const riderOnMap = (primary: string, scooter: string, clothes: string): Shape[] => [
  {
    group: [
      {
        path: 'M146 72C168 66 176 48 196 52S226 42 246 48M170 12C180 36 176 56 190 74S206 96 204 108M212 12C206 30 216 40 212 52S226 84 236 92M150 40L180 36',
        stroke: '#4A5568',
        strokeWidth: 3.4,
      },
    ],
    clip: [{ circle: [197, 58, 44] }],
  },
  { circle: [197, 58, 45], stroke: '#CCCCCC', strokeWidth: 2 },
  pin(197, 78, 0.9, primary, '#FFFFFF'),
  ...wheel(52, 160, 22, scooter),
  ...wheel(150, 163, 19, scooter),
  // Body, leg shield and front
  {
    path: 'M20 140C20 126 32 120 48 120H84C92 120 94 128 92 138L90 150H124L128 156C126 164 120 166 112 166H80C80 150 70 136 52 136C40 136 32 142 28 150Q20 150 20 140z',
    fill: scooter,
  },
  {
    path: 'M118 152C124 136 128 116 128 96L136 94C140 112 140 134 130 156Q124 160 118 152z',
    fill: primary,
  },
  { path: 'M132 98L148 160', stroke: scooter, strokeWidth: 5, strokeLinecap: 'round' },
  { path: 'M130 152C134 138 154 134 166 148L172 156C160 146 146 146 136 158z', fill: scooter },
  { path: 'M120 92C122 82 132 78 140 84L144 96L128 102z', fill: scooter },
  { ellipse: [142.5, 92, 3.4, 5.6], fill: primary },
  { path: 'M18 126Q24 122 27 127L25 134L18 134z', fill: primary },
  {
    path: 'M26 121C26 112 40 111 52 113C66 115 78 114 88 117Q90 122 84 122H32Q26 123 26 121z',
    fill: primary,
  },
  person(
    82,
    38,
    10,
    {
      shoulders: [-0.3, 1.8],
      hips: [-1.8, 6.9],
      nearArm: [
        [0.5, 5],
        [4, 4.8],
      ],
      farArm: [
        [1.6, 4.6],
        [4.6, 4.5],
      ],
      nearLeg: [
        [2.4, 7.4],
        [2.2, 10.6],
      ],
      farLeg: [
        [2.9, 7.2],
        [3.1, 10.6],
      ],
    },
    {
      skin: '#F0A8AC',
      hair: clothes,
      hairStyle: 'short',
      top: primary,
      trousers: clothes,
      shoes: '#8A8F98',
    },
  ),
  { rect: [0, 182, 249, 1.2], fill: scooter },
];

interface Props {
  theme?: ThemePalette;
}

/** Nobody shares a place yet. */
export const NoSharingDetails = picture<Props>({
  size: [249, 187],
  // The amber palette steps in only when theme is undefined. Scooter and clothes get the same dark
  // grey, so only the primary colour follows the theme.
  shapes: ({ theme = THEMES.AMBER.palette }) => riderOnMap(theme.Primary, '#333333', '#333333'),
});

/** The same in the grey that vehicles have in a theme. */
export const SharedPlaceholder = picture<Props>({
  size: [249, 187],
  // The tyres, front and ground line take the colour of the scooter as well, so they all turn to
  // the vehicle grey, while hair and trousers stay dark.
  shapes: ({ theme = THEMES.AMBER.palette }) =>
    riderOnMap(theme.Primary, theme.VectorsBikeEngine, '#222222'),
});
