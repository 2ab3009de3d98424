/*
 * Draws four pictures that tell of missing or late data or offer help. Each export hands `picture`
 * a size and a `shapes` function, which turns the props into a list of shapes in which later ones
 * lie over earlier ones. The theme passes through `isLight`, directly or by way of `disc`, and
 * changes colors but no positions. The two chart notices share `disc` and `mark`, so their round
 * signs look alike at different sizes.
 */
import type { ThemeName } from '../../theme';
import { fade } from '../parts/paint';
import { person } from '../parts/person';
import { phone } from '../parts/phone';
import { at } from '../parts/place';
import { plant } from '../parts/things';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/**
 * A missing theme counts as dark, as does each name other than these two. A new light theme has to
 * be added here, or all four pictures give it the dark colors.
 */
const isLight = (theme?: ThemeName) => theme === 'Ocean' || theme === 'VerdiLight';

/** A sign for something that is missing, or that began later than one asks. */
export const AlertIcon = picture<{ theme?: ThemeName }>({
  size: [140, 111],
  shapes({ theme }) {
    // The order of the colors must match the names on the left in both branches. The light
    // triangle carries its own alpha, 4D or about 0.3, which the fill opacity of 0.6 below reduces
    // further to about 0.18; the dark one is plain white at 0.6.
    const [triangle, mark, start, end] = isLight(theme)
      ? ['#0000004D', '#F3F3F3', '#00A8E2', '#405AB6']
      : ['#FFFFFF', '#222222', '#FFC924', '#FFE594'];
    return [
      {
        path:
          'M54.6 28.4Q63.4 17.4 72.2 28.4L108.9 95.4Q113.4 109.4 100.1 110.3H26.8Q12.6 109 18 95.4z' +
          'M55.6 29.6L20.4 95.2Q16.8 102.6 21.4 106.4Q24.6 108.4 27.6 105.4Q29.6 102 26.4 100.4Q30.4 100.4 30.2 104.4Q29.6 107.4 26.4 109.3L60 108.6L99.4 106.4Q109.6 105.4 107.6 96L71.2 29Q63.4 19.2 55.6 29.6z',
        fill: triangle,
        fillOpacity: 0.6,
        fillRule: 'evenodd',
      },
      {
        circle: [84.84, 62.03, 33.57],
        fill: {
          type: 'linear',
          at: [51.26, 28.46, 119.78, 29.89],
          stops: [
            { offset: 0, color: start },
            { offset: 1, color: end },
          ],
        },
      },
      {
        path: 'M74.2 43.6C74.6 38.8 82 37.8 86.6 39.8C91 41.8 90.4 46.4 89.2 51.4L84.8 70.8L81.6 55.2C80.8 50.4 79.8 48.2 77 47.2Q74 46.2 74.2 43.6z',
        fill: mark,
      },
      { circle: [84.84, 79.53, 3.08], fill: mark },
    ];
  },
});

/** Explains something when it is pressed. */
export const InfoIcon = picture<{ color?: string; theme?: ThemeName }>({
  size: [14, 14],
  keepsScale: true,
  // A given `color` wins over the theme, while an empty string falls back to the theme's color
  // because of `||`. The tiny stroke from 7 to 7.007 shows as a dot thanks to its round caps, so
  // it vanishes if the caps change.
  shapes: ({ color, theme }) => [
    {
      path: 'M7 13A6 6 0 1 1 7 1A6 6 0 0 1 7 13zM7 4.33H7.007M6.33 7H7V9.67H7.67',
      stroke: color || (isLight(theme) ? '#FFFFFF' : '#FFBE00'),
      strokeWidth: 1.4,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
  ],
});

/** From the right to the lower left, as the discs of alerts are painted. */
const disc = (theme: ThemeName | undefined, at: readonly [number, number, number, number]) =>
  isLight(theme)
    ? fade(at, [0, '#00A8E2'], [1, '#016588'])
    : fade(at, [0, '#FFBE00'], [1, '#FF9900']);

/**
 * The exclamation mark is drawn around its own origin, from y -18 down to 10, and `at` then places
 * it. The point given is thus neither its top nor its middle: it lies near the foot of the bar.
 */
const mark = (x: number, y: number, scale: number): Shape =>
  at(x, y, scale, [
    {
      path: 'M-2.9-16.2Q-2.9-18 0-18Q2.9-18 2.9-16.2L2.3-.6Q2.2 1.2 0 1.2Q-2.2 1.2-2.3-.6z',
      fill: '#000000',
    },
    { circle: [0, 7, 3], fill: '#000000' },
  ]);

/** There is no chart to show. */
export const NoGraphIcon = picture<{ theme?: ThemeName }>({
  size: [48, 49],
  keepsScale: true,
  // The fade starts at x 46.2, which is the right edge of the circle (24 + 22.2). Whoever moves
  // the disc has to move these four numbers along with it.
  shapes: ({ theme }) => [
    { circle: [24, 24, 22.2], fill: disc(theme, [46.2, 22.2, 6.1, 47.4]) },
    mark(24, 27.6, 0.86),
  ],
});

/**
 * These points feed the dashed lines, the curve and the dots, so changing one moves all three
 * together. `as const` keeps each entry a pair, which lets the dots pass x and y on as definite
 * numbers.
 */
const POINTS = [
  [111.5, 145],
  [134.8, 127.8],
  [158.1, 145],
  [181.4, 119.5],
  [204.7, 109.8],
] as const;

/** Somebody holds up an alert before an empty chart. */
export const NoDataIcon = picture<{ theme?: ThemeName }>({
  size: [313, 294],
  keepsScale: true,
  // The order runs from back to front: the phone, the chart on its screen, the alert over the
  // chart and the person last. Each dashed line starts 4 below its point and ends at 176, just
  // above the axis at 177.4; the first becomes `M111.5 149V176`.
  shapes: ({ theme }) => [
    plant(26, 293, 0.92, '#91AA89'),
    { rect: [0, 292.2, 313, 1.8], fill: '#888888', fillOpacity: 0.5 },
    ...phone(85.6, 0, 142, 292.2, { frame: '#2E2E2E', screen: '#FFFFFF' }),
    {
      path: POINTS.map(([x, y]) => `M${x} ${y + 4}V176`).join(''),
      stroke: '#999999',
      strokeWidth: 0.7,
      strokeDasharray: '2.6 2.6',
    },
    { path: 'M100.3 109.4V177.4H214.8', stroke: '#565656', strokeWidth: 1 },
    {
      path: `M${POINTS.map((point) => point.join(' ')).join('L')}`,
      stroke: '#3F3D56',
      strokeWidth: 1.2,
    },
    ...POINTS.map(([x, y]): Shape => ({ circle: [x, y, 2.8], fill: '#5A70CA' })),
    { circle: [155.4, 99.7, 26.4], fill: disc(theme, [181.7, 97.5, 134.2, 127.5]) },
    mark(155.4, 104, 1.05),
    person(
      216,
      80,
      15.6,
      {
        facesLeft: true,
        breadth: 0.45,
        nearArm: [
          [-1.7, 3.7],
          [-2.6, 1.5],
        ],
        farArm: [
          [-1.4, 4],
          [-3.1, 3],
        ],
        nearLeg: [[1, 9], [2.2, 12.4], 20],
        farLeg: [
          [-0.6, 9.1],
          [-0.9, 12.9],
        ],
      },
      {
        skin: '#D79DA6',
        hair: '#03021A',
        hairStyle: 'bob',
        top: '#4672A5',
        trousers: '#454545',
        shoes: '#DDDDDD',
      },
    ),
  ],
});
