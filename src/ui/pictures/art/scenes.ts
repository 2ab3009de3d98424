/*
 * Draws four scenes with people: a message being sent, a speed warning on a phone, a banner with a
 * rider, and a support call. They are put together from shared parts such as persons, lettering
 * and tubes, and from paths with fixed coordinates, listed from back to front. Where a theme
 * matters, it is turned into a small set of colours or an opacity first, and the shapes then read
 * only those. The support call also changes its size with the theme, so its shapes are drawn at
 * one size and scaled at the end.
 */
import type { ThemeName } from '../../theme';
import { lettering } from '../parts/lettering';
import { fade } from '../parts/paint';
import { person } from '../parts/person';
import { phone } from '../parts/phone';
import { oval } from '../parts/place';
import { plant } from '../parts/things';
import { tube } from '../parts/tube';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/** Somebody gets in touch. */
export const FeedbackSVG = picture({
  size: [293, 245],
  fitsBox: true,
  // The flap of the envelope runs from x 11 to x 125, the full 114 of the sheet beneath it, so the
  // three numbers belong together. The blue bubble comes after the envelope and the person because
  // it overlaps the envelope from x 58 on. Its two text lines follow it, or they would be hidden.
  shapes: () => [
    { rect: [0, 14, 258, 1], fill: '#A6A6A6' },
    { rect: [5, 29, 244, 10, 2], fill: '#E3D6D6' },
    { path: 'M12 34H26M32 34H46M52 34H66', stroke: '#FFFFFF', strokeWidth: 2.4 },
    { path: 'M226 34H242', stroke: '#3B5A88', strokeWidth: 3 },
    { rect: [17, 165, 102, 21, 2], fill: '#FFFFFF', stroke: '#E3D6D6', strokeWidth: 1.6 },
    { path: 'M24 172.6H96M24 179H78', stroke: '#6A6A6A', strokeWidth: 1.8 },
    { rect: [11, 60, 114, 88, 3], fill: '#FFFFFF', stroke: '#E3D6D6', strokeWidth: 3 },
    { path: 'M11 62L68 110L125 62', stroke: '#E3D6D6', strokeWidth: 3 },
    { rect: [11, 138, 114, 10], fill: '#E3D6D6' },
    person(
      214,
      88,
      11.4,
      {
        facesLeft: true,
        nearArm: [
          [1.5, 4.2],
          [0.7, 6.2],
        ],
        farArm: [
          [-1.6, 4],
          [-2.8, 2.4],
        ],
      },
      {
        skin: '#F0B3A0',
        hair: '#2B2B31',
        hairStyle: 'short',
        top: '#D9A441',
        trousers: '#2F3542',
        shoes: '#D0D3D8',
      },
    ),
    {
      path: 'M64 54H185Q191 54 191 60V96Q191 102 185 102H182V113L168 102H64Q58 102 58 96V60Q58 54 64 54z',
      fill: '#537EC0',
    },
    { path: 'M72 70H176M72 82H148', stroke: '#E6EAF0', strokeWidth: 3.4, strokeLinecap: 'round' },
    plant(278, 243, 0.9, '#B5D3AC'),
    { rect: [122, 243, 171, 1.4], fill: '#A6A6A6' },
  ],
});

/**
 * Both sets have the same keys, so the picture can read either one without asking which it got.
 * The constant assertion keeps each gauge a pair, so both of its ends are known to exist.
 */
const SPEED = {
  dark: {
    frame: '#A5A5A5',
    border: '#FFFFFF',
    screen: '#181818',
    alert: '#FF9C01',
    upper: '#C17215',
    text: '#FFFFFF',
    shoes: '#FFFFFF',
    gauge: ['#FF9A01', '#FFBB01'],
  },
  light: {
    frame: '#061326',
    border: '#3F3D56',
    screen: '#FFFFFF',
    alert: '#D45900',
    upper: '#D45900',
    text: '#000000',
    shoes: '#4A4A4A',
    gauge: ['#00A8E2', '#016B8F'],
  },
} as const;

/** A phone tells that somebody drives too fast. */
export const SpeedAlertImage = picture<{ theme: ThemeName }>({
  size: [230, 207],
  keepsScale: true,
  shapes({ theme }) {
    // Two theme names count as light; the others use the dark set.
    const colors = SPEED[theme === 'Ocean' || theme === 'VerdiLight' ? 'light' : 'dark'];
    // One gradient serves both the arc and the needle, so their colours come from the same pair.
    // The arc has radius 24 around roughly (88, 78), and both gradient points lie within its
    // bounds; if the gauge moves, they must move with it.
    const paint = fade([107, 94.7, 68.6, 58.1], [0, colors.gauge[0]], [1, colors.gauge[1]]);
    // Keeps the three lines of the message alike in size, colour and centring. The 88 is the
    // middle of the phone, 38 plus half of its width of 100.
    const write = (y: number, text: string) =>
      lettering(88, y, text, { size: 4.6, color: colors.text, align: 'middle' });
    // The phone comes first because the gauge and texts lie on its screen. Its height of 206 is
    // also where the ground line and the plants stand, so these values change together.
    return [
      ...phone(38, 0, 100, 206, { frame: colors.frame, screen: colors.screen }),
      { rect: [0, 206, 230, 0.8], fill: colors.border },
      lettering(88, 30, 'Alert', { size: 10, color: colors.alert, weight: 1.5, align: 'middle' }),
      {
        path: 'M71 95A24 24 0 1 1 105 95',
        stroke: paint,
        strokeWidth: 6,
        strokeLinecap: 'round',
      },
      { path: 'M102 64L91 80.6A4.4 4.4 0 1 1 85.4 75z', fill: paint },
      write(120, 'Your bike has'),
      write(129, 'exceeded the speed'),
      write(138, 'of 90 km/h'),
      plant(18, 206, 0.8, '#5C5470'),
      plant(28, 206, 0.5, colors.upper),
      person(
        172,
        68,
        10.5,
        {
          facesLeft: true,
          nearArm: [
            [1.4, 4.3],
            [0.7, 6.3],
          ],
          farArm: [
            [-1.7, 4],
            [-3.3, 2.7],
          ],
        },
        {
          skin: '#E8A6A6',
          hair: '#0B1026',
          hairStyle: 'short',
          top: colors.upper,
          trousers: colors.frame,
          shoes: colors.shoes,
        },
      ),
    ];
  },
});

/**
 * Both are optional: without a theme the dimmer artwork is used, and without a colour the ribbon
 * gets no fill value from here.
 */
interface Banner {
  bannerBgColor?: string;
  theme?: ThemeName;
}

/** A ribbon with somebody who rides away with it. */
export const SmartBikeBanner = picture<Banner>({
  size: [253, 31],
  shapes({ bannerBgColor, theme }) {
    const color = '#9CC0E1';
    // Text, rider and speed lines share one colour and sit in one group, so a single opacity sets
    // how strong they look. In the path of the motorcycle the even-odd rule turns two ovals of 5.4
    // and 3 into a ring: the rim lies inside one outline and is filled, the middle lies inside two
    // and stays open. The rider is a path of its own, since in the same path its overlaps with the
    // motorcycle would be cut out.
    return [
      { path: 'M7 6H213L203 28H7L15 17z', fill: bannerBgColor },
      { path: 'M0 30.5H253', stroke: '#FFFFFF', strokeOpacity: 0.1 },
      {
        opacity: theme === 'Ocean' || theme === 'VerdiLight' ? 0.7 : 0.3,
        group: [
          lettering(107, 12.4, 'Make your bike smart', {
            size: 8,
            color,
            weight: 1.6,
            align: 'middle',
          }),
          {
            path:
              `${oval(206, 24, 5.4, 5.4)}${oval(206, 24, 3, 3)}${oval(233, 24, 5.4, 5.4)}${oval(233, 24, 3, 3)}` +
              'M206 21L214 15.6H226L229.6 12.4L231.6 13.4L234.4 23H232L229 17L224 25H212z',
            fill: color,
            fillRule: 'evenodd',
          },
          {
            path:
              tube(
                [
                  [214, 15],
                  [220, 7],
                ],
                [2.2, 2.4],
              ) +
              tube(
                [
                  [220, 8],
                  [225, 11.4],
                  [229, 12],
                ],
                [1.6, 1.2, 0.9],
              ) +
              tube(
                [
                  [214, 15.4],
                  [221, 16],
                  [219, 23],
                ],
                [2, 1.7, 1.1],
              ) +
              oval(223, 3.4, 2.9, 2.9),
            fill: color,
          },
          {
            path: 'M196 12H206M192 17H202M197 7H210',
            stroke: color,
            strokeWidth: 0.8,
            strokeLinecap: 'round',
          },
        ],
      },
    ];
  },
});

/**
 * After the first move each step is relative, so the tail and corners keep their size while the
 * straight runs stretch. With (137, 13, 105, 42) the right side is at 242, the bottom at 55, the
 * left side at 127 and the tip of the tail at (137, 67). The width must be at least 24 and the
 * height at least 20, or a straight run would turn back on itself.
 */
const bubble = (x: number, y: number, width: number, height: number, fill: string): Shape => ({
  path: `M${x + 10} ${y}h${width - 20}q10 0 10 10v${height - 20}q0 10-10 10h${24 - width}l-14 12v-12q-10 0-10-10v${20 - height}q0-10 10-10z`,
  fill,
});

/**
 * Takes the middle of the circle it stands in: 8.6 is about half the size of 17, which lifts the
 * sign to be centred on y.
 */
const questionMark = (x: number, y: number, color: string): Shape =>
  lettering(x, y - 8.6, '?', { size: 17, color, weight: 1.5, align: 'middle' });

/**
 * The thin outline of the circles, the tilted ellipse and the small marks that have no fill.
 */
const LINE = { stroke: '#BBBFBD', strokeWidth: 0.9 } as const;
/** Lines of a text that nobody can read. */
const written = (x: number, y: number, width: number, step: number, count: number): Shape => ({
  path: Array.from({ length: count }, (_, i) => `M${x} ${y + i * step}h${width}`).join(''),
  stroke: '#FFFFFF',
  strokeWidth: 1.8,
  strokeLinecap: 'round',
});

/** Somebody calls, and is helped. */
export const ActivationSupport = picture<{ theme?: string }>({
  // Must agree with the scaling at the end of the shapes: 385 is the size they are drawn at, 444
  // the enlarged one.
  size: ({ theme }) => (theme === 'Ocean' ? [385, 385] : [444, 444]),
  shapes({ theme }) {
    // The four colours are read by position, so both lists must keep the same order. Only 'Ocean'
    // selects the first; each other string, or none, selects the second.
    const [blob, right, sleeve, front] =
      theme === 'Ocean'
        ? ['#EEEEEE', '#C0CAD0', '#00A8E2', '#D2E0EC']
        : ['#222222', '#D6D0AE', '#FFBE00', '#FFD294'];
    const drawn: Shape[] = [
      {
        path: 'M40 330C10 260 30 150 110 110C190 60 300 60 350 130C400 200 380 290 350 330z',
        fill: blob,
      },
      { ellipse: [199, 268, 190, 84], ...LINE, transform: 'rotate(-20 199 268)' },
      {
        path: `${oval(311, 177, 9, 9) + oval(69.5, 214, 8.6, 9)}M128.5 347l8.5 11h-17z`,
        fill: '#D9D9D9',
      },
      {
        path: `${oval(307.5, 354.5, 9.5, 9.5) + oval(192.5, 150, 9.5, 9.5)}M167 185l9 13h-18z`,
        ...LINE,
      },
      { circle: [25.5, 207, 17.5], ...LINE },
      questionMark(25.5, 207, '#CCCCCC'),
      { circle: [199, 81, 17], fill: '#CCCCCC' },
      questionMark(199, 81, '#FFFFFF'),
      bubble(286, 59, 92, 62, right),
      written(297, 72, 70, 7, 6),
      { path: 'M272 280L256 327M318 280L332 327', stroke: '#999999', strokeWidth: 5 },
      { path: 'M268 210H340Q350 210 348 222L338 284H270z', fill: '#AAAAAA' },
      {
        group: [
          person(
            246,
            138,
            27,
            {
              facesLeft: true,
              breadth: 0.7,
              nearArm: [
                [2.2, 4.4],
                [0, 6.4],
              ],
              farArm: [
                [-2.4, 4.2],
                [-3.6, 2.6],
              ],
            },
            {
              skin: '#FF996A',
              hair: '#3F2D1F',
              hairStyle: 'short',
              top: sleeve,
              trousers: '#444444',
              shoes: '#444444',
            },
          ),
        ],
        clip: [{ rect: [60, 60, 320, 268] }],
      },
      { path: 'M219 188Q230 181 246 180L240 306H215z', fill: front },
      { path: 'M206 327Q208 313 224 313T242 327z', fill: '#999999' },
      {
        path: 'M256 108A30 30 0 0 1 268 142',
        stroke: '#888888',
        strokeWidth: 4,
        strokeLinecap: 'round',
      },
      { ellipse: [260, 144, 8, 11], fill: '#888888' },
      {
        path: 'M258 152Q246 168 228 160',
        stroke: '#888888',
        strokeWidth: 3,
        strokeLinecap: 'round',
      },
      { rect: [33, 326, 318, 11, 5.5], fill: '#999999' },
      { path: 'M96 304H122L130 327H88z', fill: '#888888' },
      { rect: [43, 231, 132, 76, 5], fill: '#AAAAAA' },
      { circle: [109, 268, 6], fill: '#CCCCCC' },
      bubble(137, 13, 105, 42, '#D9D9D9'),
      written(150, 24, 80, 8, 3),
      { circle: [92, 105, 74], ...LINE },
      { circle: [92, 105, 69], fill: '#CCCCCC' },
      {
        group: [
          person(
            94,
            84,
            21,
            {
              breadth: 0.6,
              nearArm: [
                [-2.2, 3.4],
                [-1.1, 0.6],
              ],
              farArm: [
                [2, 3.6],
                [2.6, 1.4],
              ],
            },
            {
              skin: '#FF996A',
              hair: '#3F2D1F',
              hairStyle: 'bun',
              top: '#7A8A9C',
              shortSleeves: true,
              trousers: '#444444',
              shoes: '#444444',
            },
          ),
          { rect: [70, 72, 9, 22, 2], fill: '#FFFFFF', transform: 'rotate(-10 74 82)' },
        ],
        clip: [{ circle: [92, 105, 69] }],
      },
    ];
    // The larger picture wraps the whole list in one group scaled by 444 / 385, about 1.153, so
    // the right end of the desk moves from 351 to about 405. New shapes therefore go into the list
    // in the smaller coordinates and need no second version.
    return theme === 'Ocean' ? drawn : [{ group: drawn, transform: `scale(${444 / 385})` }];
  },
});
