/*
 * Draws the pictures for sharing a phone's internet with a vehicle: phones, waves, vehicles, error
 * marks and small scenes with people. Small local helpers return shapes at a given place, and the
 * pictures combine them with ready-made parts. A helper that returns a list has to be spread,
 * while one that returns a single shape goes in as it is. Themes arrive in two forms, as a name
 * that selects between fixed light and dark colours or as a palette whose colours are used
 * directly.
 */
import { THEMES, type ThemeName, type ThemePalette } from '../../theme';
import { wordMark } from '../parts/brand';
import { crossover } from '../parts/crossover';
import { lettering } from '../parts/lettering';
import { nakedBike } from '../parts/nakedBike';
import { type Clothes, person } from '../parts/person';
import { phone } from '../parts/phone';
import { rune, sharingSign } from '../parts/signs';
import { corners } from '../parts/things';
import { tube } from '../parts/tube';
import { picture } from '../picture';
import type { Shape } from '../shapes';
import { withPhone } from './engineStart';

/**
 * A missing or unknown name counts as dark. The location picture repeats this test for itself, so
 * another light theme has to be added in both places.
 */
const isLight = (theme?: string) => theme === 'Ocean' || theme === 'VerdiLight';

/**
 * Both fields may be left out, which gives the dark colours and the sign in its working colour.
 */
interface Status {
  themeName?: ThemeName;
  /** The internet doesn't reach the vehicle. */
  error?: boolean;
}

/** The phone that shares its internet. */
export const PhoneTetheringSVG = picture<Status>({
  size: [54, 108],
  shapes({ themeName, error }) {
    // The order is screen, working sign, failed sign, and it must match in both rows. Since all
    // three are strings, the compiler wouldn't notice a swap.
    const [screen, shares, fails] = isLight(themeName)
      ? ['#EEEEEE', '#00A8E2', '#9D9D9D']
      : ['#070707', '#FFBE00', '#FFFFFF'];
    // An error changes nothing but the sign's colour. The phone must come first, as its screen
    // would otherwise cover the sign.
    return [
      ...phone(0, 0, 53, 108, { frame: '#8D8D8F', screen, border: 0.048 }),
      sharingSign(9.9, 39, 33, error ? fails : shares, 0.6),
    ];
  },
});

/**
 * The arcs bulge to the right around nearly the same centre, 11 to 13 units left of x, and y is
 * their middle height. At scale 1 the largest reaches 26 above and below y, plus half its stroke.
 * Scaling acts on the stroke widths too, so the waves thicken as they grow. The round caps are
 * added in the map to spare repeating them for the three arcs.
 */
const waves = (x: number, y: number, scale: number, stroke: string): Shape => ({
  transform: `translate(${x} ${y}) scale(${scale})`,
  group: [
    { path: 'M0-13.8A19 19 0 0 1 0 13.8', stroke, strokeWidth: 2.5 },
    { path: 'M10.7-20.6A31 31 0 0 1 10.7 20.6', stroke, strokeWidth: 3.6 },
    { path: 'M24.8-26A44 44 0 0 1 24.8 26', stroke, strokeWidth: 4.6 },
  ].map((wave) => ({ ...wave, strokeLinecap: 'round' })),
});

/**
 * x and y are the top left corner of the bar, which narrows from 4.4 to 3.5 around x + 2.2, where
 * the dot is centred as well. The whole mark ends at y + 23.1.
 */
const exclamation = (x: number, y: number): Shape[] => [
  { path: `M${x} ${y}h4.4l-.45 16h-3.5z`, fill: '#DC3B58' },
  { circle: [x + 2.2, y + 20.8, 2.3], fill: '#DC3B58' },
];

/** Nothing comes through. */
export const ConnectionErrorSVG = picture({
  size: [47, 78],
  // The waves sit lower than in the picture without an error, leaving the top right to the mark.
  // They have almost no room left below: 49.4 + 26 + 2.3 for half the stroke is 77.7 of 78.
  shapes: () => [waves(1.8, 49.4, 1, '#999999'), ...exclamation(40.4, 7.2)],
});

/** What is sent comes through: one of the waves stands out. */
export const ConnectionSVG = picture<{ color?: string }>({
  size: [47, 78],
  shapes: ({ color = '#999999' }) => [waves(4, 39, 1, color)],
});

export const CarSVG = picture({
  size: [174, 82],
  // The ground shadow comes first so that the car stands on it, and it ends exactly at the bottom
  // edge, 79 + 3 = 82.
  shapes: () => [{ ellipse: [87, 79, 81, 3], fill: '#777777' }, crossover(0, 0, 1)],
});

export const BikeSVG = picture({ size: [173, 91], shapes: () => [nakedBike(0, 0, 1)] });

/** The phone shares its internet with a motorcycle. */
export const BTTethering = picture<{ error?: boolean; theme?: ThemePalette }>({
  size: [328, 108],
  keepsScale: true,
  // Without a palette the amber one is used. An error mutes the sign and adds the exclamation
  // mark, while the waves stay grey in both cases. The empty list in the other case adds no shape.
  shapes: ({ error, theme = THEMES.AMBER.palette }) => [
    nakedBike(152, 14, 1.02, { body: '#B1E8F4', rims: '#B1E8F4' }),
    ...phone(0, 0, 53, 108, { frame: '#8D8D8F', screen: '#070707', border: 0.048 }),
    sharingSign(9.9, 39, 33, error ? theme.TextSecondary : theme.Primary),
    waves(78, 56, 1, '#999999'),
    ...(error ? exclamation(118, 11) : []),
  ],
});

/**
 * Palm, fingers and thumb are separate shapes on both sides of the phone, and one shared colour
 * makes them read as a single hand.
 */
const SKIN = '#C08B98';

/** A hand holds the phone that reaches a tracker. */
export const TetheringIntro = picture<{ theme?: ThemeName }>({
  size: [328, 213],
  shapes({ theme }) {
    // Card, phone frame, screen and waves, in that order in both rows.
    const [card, frame, screen, primary] = isLight(theme)
      ? ['#DEEAF1', '#8D8D8F', '#EEEEEE', '#00A8E2']
      : ['#252A32', '#333333', '#171717', '#FFBE00'];
    // Palm and fingers come before the phone and the thumb after it, so the hand seems to close
    // around it. Three fingers end at 125, just past the phone's right edge at 62 + 62.7 = 124.7,
    // and show little more than their tips. The thumb starts at -12, outside the card. Everything
    // is in one group so that a single clip, equal to the card's rounded rectangle, cuts off such
    // overhang; card and clip must change together.
    return [
      {
        group: [
          { rect: [0, 0, 328, 213, 20], fill: card },
          { path: 'M28 213V128Q30 96 62 86H97V170Q98 196 76 213z', fill: SKIN },
          {
            path:
              tube(
                [
                  [104, 80],
                  [125, 80],
                ],
                [6.1, 6.1],
              ) +
              tube(
                [
                  [104, 96.2],
                  [125, 96.2],
                ],
                [6.1, 6.1],
              ) +
              tube(
                [
                  [104, 113.8],
                  [125, 113.8],
                ],
                [6.1, 6.1],
              ) +
              tube(
                [
                  [104, 131.4],
                  [122, 131.4],
                ],
                [6.1, 6.1],
              ),
            fill: SKIN,
          },
          ...phone(62, 48, 62.7, 127, { frame, screen, border: 0.048 }),
          rune(84.6, 82.6, 28, '#3E93E1', 13),
          lettering(93.6, 121.6, 'Bluetooth', { size: 5.2, color: '#888888', align: 'middle' }),
          lettering(93.6, 130.6, 'Tethering', { size: 5.2, color: '#888888', align: 'middle' }),
          {
            path: 'M-12 213V150C4 140 12 128 20 112C30 92 44 74 56 69C63 66.4 69.6 70.6 68.4 77C66 88 54 96 52 110C50 128 58 142 60 160C61.4 176 56 192 52 213z',
            fill: SKIN,
          },
          {
            path: 'M57.6 83Q58 74.6 66 71M124.6 76.6Q128 75.8 129.8 77M124.6 92.8Q128 92 129.8 93.2M124.6 110.4Q128 109.6 129.8 110.8',
            stroke: '#000000',
            strokeOpacity: 0.2,
            strokeWidth: 1.2,
            strokeLinecap: 'round',
          },
          {
            path: 'M164 97.2Q172.6 105 164 113M171 90.5Q185.6 105 171 119.8M177 84.6Q199 105.6 177 127',
            stroke: primary,
            strokeWidth: 3.1,
            strokeLinecap: 'round',
            opacity: 0.9,
          },
          { rect: [219, 81, 85, 50.2, 7.5], fill: '#2D323F' },
          wordMark(239.4, 100.6, 9.6, '#538DBA'),
        ],
        clip: [{ rect: [0, 0, 328, 213, 20] }],
      },
    ];
  },
});

/**
 * The figure that wears this is placed by its feet: its y is the ground minus 13.1 times its size.
 * With the ground at 92 and a size of 5.3 that gives 22.6, so it can be resized without leaving
 * the ground.
 */
const LOOK: Clothes = {
  skin: '#9E616A',
  hair: '#000000',
  hairStyle: 'behind',
  top: '#D1D1D1',
  shortSleeves: true,
  trousers: '#1B1B1F',
  shoes: '#55565C',
};

/** Somebody looks at a phone, between two plants. */
const watcher = (x: number, bottom: number, size: number): Shape =>
  person(
    x,
    bottom - 13.1 * size,
    size,
    {
      breadth: 0.6,
      nearArm: [
        [-1.8, 4.2],
        [-1.2, 6.4],
      ],
      farArm: [
        [1.9, 4],
        [2.9, 2.5],
      ],
    },
    LOOK,
  );

/** A box with a dot and two lines of text. */
const entry = (x: number, y: number, width: number, dot: string): Shape[] => [
  { rect: [x, y, width, 9.6, 1], stroke: '#E6E6E6', strokeWidth: 0.6 },
  { circle: [x + 5, y + 4.8, 2.6], fill: dot },
  {
    path: `M${x + 3.6} ${y + 4.8}h2.8M${x + 11} ${y + 3.4}H${x + width - 4}M${x + 11} ${y + 6.4}H${x + width - 8}`,
    stroke: '#E6E6E6',
    strokeWidth: 0.9,
    strokeLinecap: 'round',
  },
];

/** No device can be found. */
export const BTAccess = picture({
  size: [106, 93],
  // The three rows are 12.6 apart and 9.6 high, leaving gaps of 3. The last one ends at 80.8,
  // above the phone's lower edge at 92. The ground line comes last and covers the soles.
  shapes: () => [
    ...phone(42, 2, 46, 90, { frame: '#3F3D56', screen: '#FFFFFF' }),
    { circle: [65, 27, 11], fill: '#4965C7' },
    {
      path: 'M61 23L69 31M69 23L61 31',
      stroke: '#FFFFFF',
      strokeWidth: 2.2,
      strokeLinecap: 'round',
    },
    ...[46, 58.6, 71.2].flatMap((y) => entry(48, y, 34, '#4965C7')),
    ...corners(106, 92, 0.42),
    watcher(27, 92, 5.3),
    { rect: [0, 91.8, 106, 0.6], fill: '#E6E6E6' },
  ],
});

/** The internet of a phone can be shared. */
export const Internet = picture<{ color?: string }>({
  size: [90, 78],
  keepsScale: true,
  // The row is 28 wide here. Its second text line runs from x + 11 to x + width - 8, so a width of
  // 19 or less would leave that line empty or turn it backwards.
  shapes: ({ color }) => [
    ...phone(36, 2, 39, 75, { frame: '#9A9A9A', screen: '#2E2E2E' }),
    sharingSign(44, 18, 23, color),
    ...entry(41.5, 50, 28, '#95C091'),
    ...corners(90, 77, 0.36),
    watcher(23, 77, 4.5),
    { rect: [0, 76.8, 90, 0.5], fill: '#E6E6E6' },
  ],
});

/** A phone forgets a tracker. */
export const BTUnpair = picture({
  size: [235, 207],
  // These rows are larger than the ones in the smaller pictures and carry their own measurements.
  // For each y the callback returns a frame, a disc and the strokes, which flatMap merges into the
  // one list. The second row starts 28 below the first, and both lie within the phone, which spans
  // 58 to 156.
  shapes: () => [
    ...phone(58, 8, 98, 198, { frame: '#171717', screen: '#FFFFFF' }),
    ...[124, 152].flatMap((y): Shape[] => [
      { rect: [70, y, 74, 21, 3], stroke: '#E6E6E6', strokeWidth: 1.2 },
      { circle: [81, y + 10.5, 5.6], fill: '#2A67AE' },
      {
        path: `M78.4 ${y + 10.5}h5.2M94 ${y + 7.4}H136M94 ${y + 13.6}H124`,
        stroke: '#E6E6E6',
        strokeWidth: 2,
        strokeLinecap: 'round',
      },
    ]),
    ...corners(235, 205),
    rune(88, 42, 62, '#2A67AE', 13),
    {
      path: 'M130 40L142 52M142 40L130 52',
      stroke: '#DD2B2B',
      strokeWidth: 4.4,
      strokeLinecap: 'round',
    },
    withPhone(183, 36, 12.8),
    { rect: [0, 204.6, 235, 1], fill: '#E6E6E6' },
  ],
});
