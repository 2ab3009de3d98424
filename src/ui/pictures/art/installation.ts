/*
 * Draws the scenes that go with fitting a tracker: a planning board, a finished installation, a
 * position mark and a recommended mechanic. The pictures turn the caller's colours into a flat
 * list of shapes, mixing raw paths with ready-made figures, plants and a phone. List order is
 * depth, so hands, notes and clothing depend on where they stand in it. Pose points are multiples
 * of the figure's size, counted from its x and y, and objects that are held have to be placed to
 * match them.
 */
import { type Clothes, person } from '../parts/person';
import { phone } from '../parts/phone';
import { oval } from '../parts/place';
import { pin, plant } from '../parts/things';
import { tube } from '../parts/tube';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/**
 * Ground lines and faint strokes in both larger scenes share this grey. It doesn't follow the
 * caller's colours, so it has to stay visible on whatever lies behind the picture.
 */
const LINE = '#D0D3D8';

/**
 * The primary colour marks the notes being planned, the secondary one the three dots in the top
 * bar. The border colour is used faintly, at 0.35 for the grid and 0.3 for the menu strokes, so a
 * pale value nearly vanishes. All are optional and are handed on as undefined when left out.
 */
interface BoardColors {
  colorPrimary?: string;
  colorSecondary?: string;
  background?: string;
  border?: string;
}

/**
 * x and y are the top left corner. A note at 66, 57 ends at 80.9, 71.4 and so stays within its
 * cell, which spans 51.9 to 96.5 across and 52.3 to 75.9 down.
 */
const note = (x: number, y: number, fill: string | undefined): Shape => ({
  rect: [x, y, 14.9, 14.4, 1],
  fill,
});

/** Somebody plans when help comes. */
export const NeedHelp = picture<BoardColors>({
  size: [244, 238],
  // The board has five columns 44.6 wide and five rows about 23.6 high, and its panel must come
  // before the grid drawn on it. Moving the figure means moving what it holds: the near hand lands
  // at 130 - 0.6 * 12.2 = 122.7 and 74 + 4.4 * 12.2 = 127.7, on the note at 122, 118, and the far
  // hand at 165.4, 88.6, on the note at 159, 78. Those two notes come after the figure to cover
  // its hands, and the closing tube puts fingers back over the lower note.
  shapes: ({ colorPrimary, colorSecondary, background, border }) => [
    plant(82, 236, 0.74, '#BFD8B4'),
    { path: 'M82 236Q80 218 84 202', stroke: '#4E6B46', strokeWidth: 0.8 },
    { rect: [0, 12, 244, 0.7], fill: LINE },
    ...[8, 21.4, 34.8].map((x): Shape => ({ circle: [x, 5.4, 3.9], fill: colorSecondary })),
    {
      path: 'M228 2.8H237.5M228 5.8H237.5M228 8.8H237.5',
      stroke: border,
      strokeOpacity: 0.3,
      strokeWidth: 1.4,
      strokeLinecap: 'round',
    },
    { rect: [7.3, 28.7, 223, 118.1, 2], fill: background },
    {
      path: 'M7.3 28.7H230.3V146.8H7.3zM51.9 28.7V146.8M96.5 28.7V146.8M141.1 28.7V146.8M185.7 28.7V146.8M7.3 52.3H230.3M7.3 75.9H230.3M7.3 99.5H230.3M7.3 123.1H230.3',
      stroke: border,
      strokeOpacity: 0.35,
      strokeWidth: 0.7,
    },
    note(66, 57, '#8E929A'),
    note(200, 104, '#8E929A'),
    note(66, 128, '#8E929A'),
    note(73, 53, colorPrimary),
    { rect: [49, 235.8, 160.5, 0.8], fill: LINE },
    person(
      130,
      74,
      12.2,
      {
        breadth: 0.6,
        nearArm: [
          [-2.1, 4.1],
          [-0.6, 4.4],
        ],
        farArm: [
          [2.2, 3],
          [2.9, 1.2],
        ],
      },
      {
        skin: '#F2AFA6',
        hair: '#1E1E24',
        hairStyle: 'bob',
        top: '#3D4657',
        trousers: '#8B919C',
        shoes: '#D9DCE1',
      },
    ),
    note(159, 78, colorPrimary),
    note(122, 118, colorPrimary),
    {
      path: tube(
        [
          [117, 128],
          [124, 127],
        ],
        [2.6, 2],
      ),
      fill: '#F2AFA6',
    },
  ],
});

/**
 * The type annotation matters: in a plain constant the hair style would widen to string and lose
 * its check against the named styles.
 */
const CHEER: Clothes = {
  skin: '#F2AFA6',
  hair: '#232A45',
  hairStyle: 'ponytail',
  top: '#D9A441',
  trousers: '#47506A',
  shoes: '#9AA0AB',
};

/** Everything works. */
export const InstallationDone = picture<{ colorPrimary?: string; background?: string }>({
  size: [312, 264],
  // The disc is centred on the phone, as 21.6 + 103.2 / 2 = 73.2, and the tick takes the
  // background colour so that it looks cut out of the disc. The ground is drawn in two pieces,
  // leaving a gap from 146 to 165.6 between phone and figure. The coat follows the figure because
  // it has to cover the top, which then shows between its two halves. Ovals joined into one path
  // share a single fill.
  shapes: ({ colorPrimary, background }) => [
    {
      path: 'M150 44q6-8 10 0t10 0M262 30q6-8 10 0t10 0M146 118q5-7 9 0t9 0M8 40q6-8 10 0t10 0',
      stroke: LINE,
      strokeWidth: 2.4,
      strokeLinecap: 'round',
    },
    {
      path: oval(176, 74, 4, 4) + oval(288, 66, 3.4, 3.4) + oval(12, 86, 3.4, 3.4),
      fill: '#8C7AE6',
    },
    { path: oval(232, 18, 3.6, 3.6) + oval(146, 82, 3, 3), fill: '#F28CA6' },
    { path: 'M196 26l8 3-3 8-8-3zM300 104l7 1-1 7-7-1zM160 14l7-3 3 7-7 3z', fill: '#A6ABB6' },
    {
      path: 'M182 104L192 100M270 88L280 92',
      stroke: '#F28CA6',
      strokeWidth: 3,
      strokeLinecap: 'round',
    },
    ...phone(21.6, 27, 103.2, 235, { frame: '#3A3C44', screen: background }),
    { circle: [73.2, 118, 32.2], fill: colorPrimary },
    {
      path: 'M58.6 118.6L69 129L89 107.6',
      stroke: background,
      strokeWidth: 7,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
    { rect: [0, 261.6, 146, 1.2], fill: LINE },
    { rect: [165.6, 261.6, 146.4, 1.2], fill: LINE },
    plant(296, 262, 1.5, '#7E9A7B'),
    person(
      218,
      66,
      14.6,
      {
        breadth: 0.55,
        nearArm: [
          [-2.2, 3.4],
          [-4.2, 2.6],
        ],
        farArm: [
          [2.1, 0.6],
          [3, -2],
        ],
        nearLeg: [
          [-1, 9],
          [-1.9, 12.5],
        ],
        farLeg: [[1.4, 8.8], [3, 11.7], -20],
      },
      CHEER,
    ),
    // An open coat
    {
      path: 'M201 88Q196 120 196 170Q204 176 211 172L212 90zM232 90Q238 122 242 172Q234 178 227 173L224 90z',
      fill: '#6478A6',
    },
  ],
});

/** The tracker knows where it is. */
export const GPSFixed = picture<{ color?: string }>({
  size: [132, 132],
  // The disc touches all four sides, since its radius is half of 132. Opacity is set on the group
  // rather than on the pin's own shapes, so the pin fades as a whole and overlapping parts don't
  // show through.
  shapes: ({ color }) => [
    { circle: [66, 66, 66], fill: color },
    { opacity: 0.9, group: [pin(66, 101, 1.4, '#FFFFFF')] },
  ],
});

/** Somebody in overalls with a toolbox and a spanner, 130 wide and 230 high. */
export const mechanic: readonly Shape[] = [
  // Toolbox
  {
    path: 'M67.6 143V134Q67.6 131.6 70 131.6H89Q91.4 131.6 91.4 134V143',
    stroke: '#6B6966',
    strokeWidth: 3.3,
  },
  { rect: [48, 143, 64, 44, 3.3], fill: '#6B6966' },
  { rect: [48, 143, 64, 10, 2], fill: '#333333' },
  { rect: [54, 160, 40, 20, 2], fill: '#5C5A58' },
  { path: 'M74 152H86V158H74z', fill: '#ABA8A3' },
  person(
    106,
    32,
    14.8,
    {
      breadth: 0.72,
      facesLeft: false,
      nearArm: [
        [-2.4, 4.4],
        [-1.8, 6.8],
      ],
      farArm: [
        [2.4, 4.4],
        [2.3, 6.8],
      ],
      nearLeg: [
        [-0.8, 9.2],
        [-1.2, 12.5],
      ],
      farLeg: [
        [0.8, 9.2],
        [1.2, 12.5],
      ],
    },
    {
      skin: '#FFB189',
      hair: '#5D4837',
      hairStyle: 'short',
      top: '#59586B',
      trousers: '#888888',
      shoes: '#B1B1B1',
    },
  ),
  // Bib with its straps, belt and cap
  { path: 'M90 76H121L124 126H87z', fill: '#888888' },
  { path: 'M92 78L87 53M119 78L124 53', stroke: '#888888', strokeWidth: 5 },
  { path: 'M96 84H115V99Q105.5 104 96 99z', stroke: '#555555', strokeWidth: 1.2 },
  { rect: [85, 115, 41, 6, 1], fill: '#723400' },
  { rect: [101, 114, 9, 8, 1], stroke: '#ABA8A3', strokeWidth: 1.6 },
  { path: 'M91 24C90 8 121 6 122 22L129 26Q126 29 118 27Q104 23 91 27z', fill: '#2F2E41' },
  // Spanner and the hand around it
  {
    path: 'M124 142L156 128',
    stroke: '#8A8885',
    strokeWidth: 4.4,
    strokeLinecap: 'round',
  },
  {
    path: 'M126.6 144.6A5.6 5.6 0 1 1 120.4 137.4M153.4 125.4A5.6 5.6 0 1 1 159.6 132.6',
    stroke: '#8A8885',
    strokeWidth: 4,
  },
  { ellipse: [140, 134.6, 5, 5.6], fill: '#FFB189' },
  { ellipse: [79.6, 132.6, 5.4, 4.4], fill: '#FFB189' },
];

/** Somebody who knows vehicles should fit this tracker. */
export const MechanicRecommended = picture({
  size: [207, 237],
  // The mechanic is used unshifted, in its own coordinates, so this picture must stay large enough
  // for it. The disc comes first to lie behind, reaching from 26.3 to 184.7 across and from 51.4
  // to 209.8 down. Within the mechanic, the ellipses for the hands sit where the arms end, for
  // example at 106 - 1.8 * 14.8 = 79.4 across, and have to move with the pose.
  shapes: () => [{ circle: [105.5, 130.6, 79.2], fill: '#AAAAAA', fillOpacity: 0.3 }, ...mechanic],
});
