/*
 * Builds the picture of two people holding the halves of a plug in front of a barrier. One
 * function lists the shapes for a set of colours, and the exported picture picks the set and the
 * size by theme. The list runs from back to front, as SVG paints later shapes over earlier ones:
 * barrier and clouds, then each person, that person's half of the plug, and the fingers around it.
 * Coordinates are those of the 395 by 290 scene.
 */
import { cloud } from '../parts/city';
import { type Clothes, person } from '../parts/person';
import { tube } from '../parts/tube';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/**
 * What differs between the themes; all other colours are fixed in the scene.
 */
interface Colors {
  /**
   * Both cables and both halves of the plug.
   */
  accent: string;
  shoes: string;
  /**
   * The posts, the stripes of the boards and the rings of the lamps.
   */
  barrier: string;
  clouds: string;
  shadow: string;
  /**
   * The man's skin, used for his figure and again for the fingers drawn over the socket.
   */
  man: string;
}

/**
 * Used for the Ocean theme alone.
 */
const LIGHT: Colors = {
  accent: '#55ADDE',
  shoes: '#FFFFFF',
  barrier: '#C4C4C4',
  clouds: '#E5E5E5',
  shadow: '#CDCDCD',
  man: '#D19E97',
};
/**
 * Used for any other theme, and when none is given.
 */
const DARK: Colors = {
  accent: '#FFBE00',
  shoes: '#FFBE00',
  barrier: '#515151',
  clouds: '#515151',
  shadow: '#515151',
  man: '#AD6359',
};

/**
 * The ground line and the short strokes around the gap between the halves.
 */
const INK = '#4D4F50';
const PALE = '#DBDBDB';

/** A board with slanted stripes. */
const board = (y: number, height: number, stripes: string): Shape[] => [
  { rect: [128, y, 139, height, 2], fill: PALE },
  {
    path: [0, 1, 2, 3]
      .map((i) => {
        // Stripes begin 34 apart: 138, 172, 206 and 240 at their lower left corner.
        const x = 138 + i * 34;
        // The slant grows with the height. On the upper board (y 146, height 34) the first stripe
        // starts at 158.4 and runs 20.4 to the left on its way down to 138.
        return `M${x + height * 0.6} ${y}h14l${-height * 0.6} ${height}h-14z`;
      })
      .join(''),
    fill: stripes,
  },
];

/**
 * The pole ends at 146, the top edge of the upper board. The disc reaches down to 133 and so
 * covers the top of the pole, which starts at 130.
 */
const lamp = (x: number, rings: string): Shape[] => [
  { rect: [x - 3, 130, 6, 16], fill: '#C7C7C7' },
  { circle: [x, 120, 13], fill: PALE },
  { circle: [x, 120, 9.4], fill: '#FFFFFF' },
  ...[8.4, 6.2, 4, 1.8].map(
    (radius): Shape => ({ circle: [x, 120, radius], stroke: rings, strokeWidth: 0.8 }),
  ),
];

/**
 * Translucent black darkens whatever lies beneath, so one shade serves both accents.
 */
const shade = (path: string): Shape => ({ path, fill: '#000000', fillOpacity: 0.2 });

/** Two halves of a plug, held by two people, that don't touch yet. */
const scene = (colors: Colors): Shape[] => {
  // The figures and lamps stand mirrored about x = 198: 92 and 304, 150 and 246. The socket ends
  // at 195 and the prongs begin at 212, which leaves a gap of 17 for the strokes at 203.
  const { accent, barrier } = colors;
  const him: Clothes = {
    skin: colors.man,
    hair: '#1E1E1E',
    hairStyle: 'short',
    top: '#444444',
    trousers: '#A6A6A6',
    shoes: colors.shoes,
  };
  const her: Clothes = {
    skin: '#EB9481',
    hair: '#1E1E1E',
    hairStyle: 'ponytail',
    top: PALE,
    shortSleeves: true,
    trousers: '#444444',
    shoes: colors.shoes,
  };
  // The order matters: fingers placed before the plug would vanish behind it. The cables end at x
  // = 400 and -6, beyond both edges, so they seem to run out of the picture.
  return [
    { path: 'M144 176L136 258H146L154 176zM244 176L252 258H262L254 176z', fill: barrier },
    ...lamp(150, barrier),
    ...lamp(246, barrier),
    ...board(146, 34, barrier),
    ...board(200, 20, barrier),
    cloud(52, 4, 84, colors.clouds),
    cloud(292, 18, 70, colors.clouds),
    cloud(300, 56, 44, colors.clouds),
    { rect: [20, 258, 355, 0.8], fill: INK },
    { ellipse: [198, 277, 164, 9], fill: colors.shadow },
    person(
      304,
      37,
      18,
      {
        facesLeft: true,
        breadth: 0.5,
        shoulders: [0.3, 1.8],
        hips: [0.9, 6],
        nearArm: [
          [-0.2, 4.9],
          [-2.4, 5.2],
        ],
        farArm: [
          [-1.6, 3.2],
          [-3, 2.4],
        ],
        nearLeg: [
          [2, 9.2],
          [2.6, 12.5],
        ],
        farLeg: [
          [-0.6, 9.2],
          [-1.6, 12.5],
        ],
      },
      her,
    ),
    {
      path: 'M286 104C318 110 322 150 318 190C314 236 340 262 400 268',
      stroke: accent,
      strokeWidth: 9,
      strokeLinecap: 'round',
    },
    // The plug
    { path: 'M212 92H222V98H212zM212 112H222V118H212z', fill: PALE },
    { path: 'M220 90.6H225V99.4H220zM220 110.6H225V119.4H220z', fill: '#A6A6A6' },
    { rect: [224, 82, 26, 46, 3], fill: accent },
    { rect: [247, 74, 9, 62, 3], fill: accent },
    { rect: [255, 86, 28, 38, 3], fill: accent },
    { rect: [282, 95, 9, 20, 2], fill: accent },
    shade(
      'M240 82H247V128H240zM255 86H260V124H255zM266 90H268.4V120H266zM272 90H274.4V120H272zM278 90H280.4V120H278zM282 95H285V115H282z',
    ),
    {
      path: tube(
        [
          [268, 138],
          [256, 130],
        ],
        [6, 5],
      ),
      fill: her.skin,
    },
    {
      path: tube(
        [
          [262, 78],
          [250, 74],
        ],
        [5.4, 4.6],
      ),
      fill: her.skin,
    },
    person(
      92,
      37,
      18,
      {
        breadth: 0.5,
        nearArm: [
          [0.1, 4.9],
          [2.4, 5.2],
        ],
        farArm: [
          [1.5, 3.2],
          [2.6, 3],
        ],
        nearLeg: [
          [-1, 9.2],
          [-1.7, 12.5],
        ],
        farLeg: [
          [0.8, 9.2],
          [1.5, 12.5],
        ],
      },
      him,
    ),
    {
      path: 'M110 104C78 110 74 150 78 190C82 236 56 262 -6 268',
      stroke: accent,
      strokeWidth: 9,
      strokeLinecap: 'round',
    },
    // The socket
    { rect: [105, 95, 9, 20, 2], fill: accent },
    { rect: [113, 86, 28, 38, 3], fill: accent },
    { rect: [140, 80, 46, 50, 3], fill: accent },
    { rect: [184, 70, 11, 70, 3], fill: accent },
    shade(
      'M176 80H184V130H176zM136 86H141V124H136zM117 90H119.4V120H117zM123 90H125.4V120H123zM129 90H131.4V120H129zM111 95H114V115H111z',
    ),
    {
      path: tube(
        [
          [128, 138],
          [140, 131],
        ],
        [6, 5],
      ),
      fill: him.skin,
    },
    {
      path: 'M203 62V52M203 148V158M195 64L188 56M211 64L218 56M195 146L188 154M211 146L218 154',
      stroke: INK,
      strokeWidth: 2.6,
      strokeLinecap: 'round',
    },
  ];
};

/** A tracker waits to be activated. */
export const ActivationPending = picture<{ theme?: string }>({
  // The larger size is the same scene scaled up: 395 × 1.0556 is about 417 and 290 × 1.0556 about
  // 306. Size and scale have to change together, or the scene no longer fills its box.
  size: ({ theme }) => (theme === 'Ocean' ? [395, 290] : [417, 306]),
  shapes: ({ theme }) =>
    theme === 'Ocean' ? scene(LIGHT) : [{ transform: 'scale(1.0556)', group: scene(DARK) }],
});
