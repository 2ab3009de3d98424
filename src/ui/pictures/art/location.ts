/*
 * Draws a town with a folded map in front, a large ring-shaped pin standing on it and a woman
 * leaning out of the ring. The theme selects one of two palettes, which is handed whole to the
 * helpers for houses and map. Houses are built around their own origin and moved into place, while
 * pins are computed from the position of their tip. Depth comes purely from the order of the final
 * list, from the houses at the back to the woman's arm at the front.
 */
import type { ThemeName } from '../../theme';
import { cloud, windows } from '../parts/city';
import { person } from '../parts/person';
import { oval } from '../parts/place';
import { tube } from '../parts/tube';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/**
 * Helpers take from this what they need, so changing one colour can affect houses, map and pins at
 * once.
 */
interface Colors {
  /**
   * Fills the large pin and the highlighted blocks on the map.
   */
  primary: string;
  /**
   * Also fills the windows on the shaded halves of short and medium houses, where it has to stand
   * out from the shade.
   */
  wall: string;
  /**
   * Not necessarily darker than the wall: in the light palette it is paler. What counts is the
   * contrast between the two. It also tints pins and map at low opacity.
   */
  shade: string;
  /** The shaded halves of tall houses. */
  tall: string;
  /**
   * For tall and medium houses; short ones use the wall colour for their windows.
   */
  window: string;
  clouds: string;
}

/**
 * Also used when no theme is given.
 */
const DARK: Colors = {
  primary: '#FFBE00',
  wall: '#222222',
  shade: '#000000',
  tall: '#111111',
  window: '#333333',
  clouds: '#9E9E9E',
};
const LIGHT: Colors = {
  primary: '#00A8E2',
  wall: '#BBBBBB',
  shade: '#CCCCCC',
  tall: '#EEEEEE',
  window: '#AAAAAA',
  clouds: '#FFFFFF',
};

/** 30 wide and 36 high, with windows on its shaded half. */
const short = (x: number, y: number, { wall, shade }: Colors): Shape => ({
  transform: `translate(${x} ${y})`,
  group: [
    { rect: [2, 1.6, 26, 34], fill: wall },
    { rect: [15, 1.6, 13, 34], fill: shade },
    { rect: [0, 0, 30, 1.3], fill: shade },
    {
      path: windows({ columns: 2, rows: 3, at: [18, 6, 2.3, 5.7], step: [5, 9.6] }),
      fill: wall,
    },
  ],
});

/** 18 wide and 56 high, with seven storeys. */
const tall = (x: number, y: number, { wall, shade, tall: side, window }: Colors): Shape => ({
  transform: `translate(${x} ${y})`,
  group: [
    { rect: [3, 0, 5.7, 5], fill: wall },
    { rect: [7.3, 0, 1.4, 5], fill: shade },
    { rect: [1, 5, 16, 51], fill: wall },
    { rect: [9, 5, 8, 51], fill: side },
    { rect: [0, 4.8, 18, 0.4], fill: shade },
    {
      path: windows({ columns: 1, rows: 7, at: [4.3, 7, 1.4, 2.9], step: [0, 5.6] }),
      fill: window,
    },
    {
      path:
        windows({ columns: 1, rows: 7, at: [12.3, 7, 1.4, 2.9], step: [0, 5.6] }) +
        windows({ columns: 1, rows: 6, at: [1, 11.1, 16, 0.3], step: [0, 5.6] }),
      fill: shade,
    },
  ],
});

/** 26 wide and 44 high, with four storeys. */
const medium = (x: number, y: number, { wall, shade, window }: Colors): Shape => ({
  transform: `translate(${x} ${y})`,
  group: [
    { rect: [4, 0, 8.3, 7.3], fill: wall },
    { rect: [10.3, 0, 2, 7.3], fill: shade },
    { rect: [1, 7, 24, 37], fill: wall },
    { rect: [13, 7, 12, 37], fill: shade },
    { rect: [0, 6.8, 26, 0.5], fill: shade },
    { path: windows({ columns: 1, rows: 4, at: [6, 10, 2, 4.2], step: [0, 7.6] }), fill: window },
    { path: windows({ columns: 1, rows: 4, at: [18, 10, 2, 4.2], step: [0, 7.6] }), fill: wall },
  ],
});

/** With a ring for a head, and a thickness that shows at its right. */
const ringPin = (
  x: number,
  y: number,
  radius: number,
  hole: number,
  color: string,
  shade: string,
): Shape[] => {
  // The tip is at x, y and the head is a circle centred 1.62 radii above it. For the large pin,
  // 119 - 1.62 * 37 puts that centre at about 59.1 and the top at about 22.1. The oval added at
  // the end becomes a hole through the even-odd rule, whichever way it is wound. It needs a hole
  // smaller than the radius: 37 and 27.5 leave a ring 9.5 wide.
  const path =
    `M${x} ${y}C${x - radius * 0.3} ${y - radius * 0.7} ${x - radius} ${y - radius * 1}` +
    ` ${x - radius} ${y - radius * 1.62}A${radius} ${radius} 0 0 1 ${x + radius} ${y - radius * 1.62}` +
    `C${x + radius} ${y - radius * 1} ${x + radius * 0.3} ${y - radius * 0.7} ${x} ${y}z` +
    oval(x, y - radius * 1.62, hole, hole);
  // The visible thickness grows with the pin: 0.06 * 37 is 2.22 for the large one.
  const aside = radius * 0.06;
  // The same outline is painted three times: in full colour, darkened by 30 percent, then in full
  // colour again, moved left. What the last copy leaves uncovered on the right looks like a darker
  // side. Without the first copy that strip would be see-through.
  return [
    { path, fill: color, fillRule: 'evenodd' },
    { path, fill: shade, fillOpacity: 0.3, fillRule: 'evenodd' },
    { path, fill: color, fillRule: 'evenodd', transform: `translate(${-aside} 0)` },
  ];
};

/** A town map that lies on the ground, folded into four. */
const map = ({ primary, wall, shade }: Colors): Shape[] => [
  {
    path: 'M47 77L82 71L117 77.6L152 71L186 77L217 128L152 122L111 137L74 124L16 132z',
    fill: '#444444',
    stroke: '#263238',
    strokeWidth: 0.5,
    strokeLinejoin: 'round',
  },
  {
    path: 'M49 80L66 77L58 90L42 92zM70 76.4L81 74.4L79 87L63 89zM39 96L55 94L46 109L28 112zM26 116L43 113L37 126L21 129zM60 93L78 91L76 104L53 107zM49 111L75 108L74 120L43 125zM156 74L169 76L175 88L157 86zM173 77L184 79L194 95L180 92z',
    fill: wall,
  },
  {
    path: 'M86 74.6L99 77L98 90L84 87zM103 78L115 80L114 94L102 91zM83 91L97 94L95 108L81 103zM101 95L113 98L112 112L100 108zM80 107L94 112L93 122L79 118zM121 80L134 77L138 91L122 95zM138 76L150 74L150 87L142 90zM122 99L139 95L143 108L123 113zM143 94L150 91V104L147 106zM124 117L144 112L148 120L125 129zM159 90L177 92L180 98L161 96z',
    fill: shade,
  },
  {
    path: 'M155 97L181 101L183 114L156 111zM173 110L191 108L204 126L180 124zM90 126L106 130L105 132.4L89 127.6z',
    fill: primary,
  },
  {
    path: 'M82 71L117 77.6L111 137L74 124zM152 71L186 77L217 128L152 122z',
    fill: shade,
    fillOpacity: 0.2,
  },
];

/**
 * Shared by the figure and the arm drawn separately, which must match to look like one body.
 */
const SKIN = '#FFBE9D';

/** Nobody knows yet where on the map the vehicle is. */
export const Location = picture<{ theme?: ThemeName }>({
  size: [232, 145],
  fitsBox: true,
  // Colours are picked when the picture is drawn, so the same component serves all themes.
  shapes({ theme }) {
    const colors = theme === 'Ocean' || theme === 'VerdiLight' ? LIGHT : DARK;
    const { primary, shade, clouds } = colors;
    // Later houses stand in front: the medium one at 60 to 86 overlaps the tall one that starts at
    // 74. The map follows and hides the feet of the houses. The woman comes after the large pin,
    // but her clip ends along the lower rim of its hole, so she seems to stand behind it;
    // unclipped, she would reach about 33 + 13.1 * 10 = 164, past the height of 145. Her resting
    // arm is outside that group so that the clip can't cut it.
    return [
      short(21, 44, colors),
      short(194, 44, colors),
      tall(74, 12, colors),
      tall(15, 24, colors),
      tall(185, 24, colors),
      tall(133, 23, colors),
      short(142, 46, colors),
      medium(60, 38, colors),
      cloud(113, 5, 26, clouds),
      cloud(50, 26, 21, clouds),
      cloud(162, 33, 17, clouds),
      ...ringPin(59, 75, 7.2, 5, '#918A76', shade),
      ...ringPin(170.5, 64, 5.6, 4, '#786324', shade),
      ...map(colors),
      ...ringPin(116.5, 119, 37, 27.5, primary, shade),
      {
        group: [
          person(
            117,
            33,
            10,
            {
              breadth: 0.75,
              nearArm: [
                [-2.6, 4.6],
                [-2.5, 2.4],
              ],
              farArm: [
                [1.9, 4.2],
                [1.6, 5.3],
              ],
            },
            {
              skin: SKIN,
              hair: '#263238',
              hairStyle: 'long',
              top: '#6A696A',
              shortSleeves: true,
              trousers: '#263238',
              shoes: '#263238',
            },
          ),
        ],
        clip: [{ path: 'M76 0H160V60Q146 88 117 88Q96 88 84 74z' }],
      },
      // Her other arm lies on the rim
      {
        path: tube(
          [
            [134, 76],
            [128, 84],
            [106, 82],
          ],
          [4, 3.6, 2.6],
        ),
        fill: SKIN,
      },
      { path: 'M103 86Q118 91 131 88L128 91Q116 94 104 89z', fill: shade, fillOpacity: 0.3 },
    ];
  },
});
