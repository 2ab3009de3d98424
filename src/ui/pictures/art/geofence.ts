/*
 * Draws a fence on the map of a large phone, with a town behind it and somebody walking past. One
 * function builds the whole scene from a palette, and the two pictures differ only in palette,
 * size and scale. Position and layout are fixed, so a theme can change nothing but colours. The
 * list runs from the towers at the back to the person and the ground in front; the streets are
 * clipped to the map, while fence, rider and bell are free to lie over it.
 */
import { cloud, windows } from '../parts/city';
import { person } from '../parts/person';
import { phone } from '../parts/phone';
import { oval } from '../parts/place';
import { ringingBell } from '../parts/signs';
import { pin } from '../parts/things';
import { picture } from '../picture';
import type { Shape } from '../shapes';

interface Colors {
  /**
   * The upper place with its first line of text, the first line of the lower one, the bell and the
   * walker's jumper.
   */
  accent: string;
  /**
   * The faces turned to the viewer, and a small box on the roof of the low tower.
   */
  front: string;
  /**
   * The faces at the right of both towers, which give them depth.
   */
  side: string;
  /** Windows of the tall and of the low tower. */
  tallWindows: string;
  /**
   * Also fills a block on top of the low tower.
   */
  lowWindows: string;
  roof: string;
  /**
   * The small one is used once, the large one for both wide clouds.
   */
  clouds: readonly [small: string, large: string];
  frame: string;
  /**
   * Also passed to the pins, so it has to stay the colour of the surface they lie on.
   */
  screen: string;
  /**
   * The lines run past the map, for example up to y = 33 and out to x = 172, and the clip cuts
   * them at 44 and 170.4.
   */
  street: string;
  block: string;
  /** Lines of text and the way between two places. */
  faint: string;
  /**
   * The pin of the lower place only; its text uses accent and faint.
   */
  place: string;
  /**
   * The shape of the rider has no fill of its own; scene adds this one. Its evenodd rule leaves a
   * ring open around the head.
   */
  vehicle: string;
  /**
   * Only the line at the bottom. Hair and trousers have the same value in both palettes but are
   * set in scene and don't follow it.
   */
  ground: string;
}

/**
 * Also the base for AbsentGf, which replaces the ground. The blue of the fence is in neither
 * palette, since it is the same in both themes.
 */
const DARK: Colors = {
  accent: '#FFBE00',
  front: '#222222',
  side: '#333333',
  tallWindows: '#181818',
  lowWindows: '#111111',
  roof: '#444444',
  clouds: ['#AAAAAA', '#CCCCCC'],
  frame: '#383F43',
  screen: '#222222',
  street: '#060606',
  block: '#444444',
  faint: '#383F43',
  place: '#455A64',
  vehicle: '#FFBE00',
  ground: '#263238',
};

const LIGHT: Colors = {
  accent: '#00A8E2',
  front: '#CCCCCC',
  side: '#BBBBBB',
  tallWindows: '#DDDDDD',
  lowWindows: '#EEEEEE',
  roof: '#AAAAAA',
  clouds: ['#DDDDDD', '#EEEEEE'],
  frame: '#CCCCCC',
  screen: '#DDDDDD',
  street: '#EEEEEE',
  block: '#BBBBBB',
  faint: '#CCCCCC',
  place: '#AAAAAA',
  vehicle: '#023142',
  ground: '#263238',
};

/**
 * The low tower starts at x = 208.1 and the tall one ends at 212.9, so the low one has to come
 * later to stand in front. Both end at y = 228.5, just above the ground line at 228.6.
 */
const towers = (colors: Colors): Shape[] => {
  // Shared by front and side, so the floors line up around the corner. With steps of 9.57 from
  // 85.6 the last row starts at about 210, still above the foot of the tower.
  const tall = { columns: 3, rows: 14 };
  const low = { columns: 2, rows: 14 };
  return [
    { rect: [162.6, 80.8, 28.2, 147.7], fill: colors.front },
    { rect: [190.7, 80.8, 22.2, 147.7], fill: colors.side },
    {
      path:
        windows({ ...tall, at: [166.9, 85.6, 5.48, 5.64], step: [7, 9.57] }) +
        windows({ ...tall, at: [194.6, 85.6, 4.52, 5.64], step: [5.76, 9.57] }),
      fill: colors.tallWindows,
    },
    { rect: [214.9, 104.8, 17.7, 21], fill: colors.lowWindows },
    { path: 'M232.6 104.8h11.2v21.7h-11.2zM244.6 114h7v12.5h-7z', fill: colors.roof },
    { rect: [233.4, 114, 11.2, 12.5], fill: colors.front },
    { rect: [208.1, 124.4, 28.7, 104.1], fill: colors.front },
    { rect: [236.7, 124.4, 23.2, 104.1], fill: colors.side },
    {
      path:
        windows({ ...low, at: [211.4, 128.8, 9, 3.7], step: [11.5, 6.25] }) +
        windows({ ...low, at: [240.8, 128.8, 7.4, 3.7], step: [9.46, 6.25] }),
      fill: colors.lowWindows,
    },
  ];
};

/** A place with three lines of text beside it. */
const stop = (
  y: number,
  color: string,
  [first, second, third]: readonly number[],
  colors: Colors,
) => [
  pin(92.7, y + 5.3, 0.106, color, colors.screen),
  ...[first, second, third].map(
    (length = 0, i): Shape => ({
      rect: [98.4, y + 0.8 + i * 2.2, length, 0.7, 0.35],
      fill: i === 0 ? colors.accent : colors.faint,
    }),
  ),
];

/** A motorcycle with its rider from above, with its nose to the left: 27 wide and 12 high. */
const rider: Shape = {
  path:
    'M138.5 139.6C139.6 137.6 143 136.8 146.4 137.2L147.6 134.2L146.2 133.5H148.6L149.6 136.4C151.4 135.2 154.6 134.8 156.6 136.6C159.4 136.4 161.2 137 165.4 137.4V138.6H161.6V140.6H165.4V141.8C161.2 142.2 159.4 142.8 156.6 142.6C154.6 144.4 151.4 144 149.6 142.8L148.6 145.7H146.2L147.6 145L146.4 142C143 142.4 139.6 141.6 138.5 139.6z' +
    `${oval(152.6, 139.6, 2.5, 2.3)}${oval(152.9, 139.6, 1.7, 1.5)}M141.6 139.6L145 138.4V140.8z`,
  fillRule: 'evenodd',
};

/** A fence on the map of a phone, and somebody who walks past. */
const scene = (colors: Colors): Shape[] => [
  ...towers(colors),
  cloud(223.1, 19.9, 35, colors.clouds[0]),
  cloud(61, 16.4, 55, colors.clouds[1]),
  cloud(174.8, 34, 54, colors.clouds[1]),
  ...phone(75.8, 27, 99, 201.7, { frame: colors.frame, screen: colors.screen }),
  {
    group: [
      {
        path: 'M80 52L118 60L172 47M80 92L124 101L172 86M80 128L112 136L172 120M80 158L130 171L172 154M98 33L92 190M124 46L118 190M150 42L156 190',
        stroke: colors.street,
        strokeWidth: 3.4,
      },
      {
        path: 'M80 74L120 80M122 118L172 104M96 144L126 152M122 60L152 76M112 33V58M138 90L140 172M80 176L118 184M104 100L106 134',
        stroke: colors.street,
        strokeWidth: 1.6,
      },
      {
        path: 'M100 36L109.6 36V56L98 53.6zM139 62L154 58L156 76L141 79zM92 108L101.6 106L103 131L91.6 128zM142 128L157 125L158 141L143 144zM126 106L137 104L138 114L127 117zM91.6 166L116 171.6L115.4 188H91z',
        fill: colors.block,
      },
      {
        path: 'M118 62V80L102.4 86L101.6 148L138 174H160V184',
        stroke: colors.street,
        strokeWidth: 1.6,
      },
    ],
    clip: [{ rect: [80.5, 44, 89.9, 145.6] }],
  },
  ...stop(194.6, colors.accent, [40.4, 57.1, 22.1], colors),
  ...stop(210.8, colors.place, [28.6, 47.1, 7.6], colors),
  { path: 'M92.7 201.4V210', stroke: colors.faint, strokeWidth: 0.6, strokeDasharray: '1.5 1.4' },
  { circle: [125, 130, 28.25], fill: '#2A79C2', fillOpacity: 0.4 },
  { circle: [125, 130, 28.25], stroke: '#2A79C2', strokeWidth: 1.5 },
  { ...rider, fill: colors.vehicle },
  ringingBell(102.4, 72.4, 1, colors.accent),
  person(
    62,
    67,
    12.3,
    {
      shoulders: [-0.5, 1.8],
      hips: [-0.9, 6],
      nearArm: [
        [-2.4, 4.2],
        [-1, 5.7],
      ],
      farArm: [
        [0.9, 4.2],
        [2.1, 2.3],
      ],
      nearLeg: [[-1.7, 9], [-3.5, 11.9], 32],
      farLeg: [[0.9, 8.9], [2, 12], -14],
    },
    {
      skin: '#FFBE9D',
      hair: '#263238',
      hairStyle: 'short',
      top: colors.accent,
      trousers: '#263238',
      shoes: '#AAAAAA',
    },
  ),
  // Collar and stripes of the jumper, and the phone in the raised hand
  { path: 'M50.6 83.4L62 83L63 89.6Q56 92.4 49.6 89.6z', fill: colors.accent },
  {
    path: 'M45.4 98.6Q54 101.6 64 98.8M44.6 103Q54 106 64.4 103.2M44 107.4Q54 110.4 64.6 107.6',
    stroke: '#F5F5F5',
    strokeWidth: 1.3,
    strokeLinecap: 'round',
  },
  {
    rect: [-1.8, -7.4, 3.6, 14.8, 1],
    fill: '#263238',
    transform: 'translate(92.6 89.4) rotate(52)',
  },
  { rect: [0, 228.6, 282, 0.5], fill: colors.ground },
];

/** No fence so far. */
export const GeofenceSVG = picture<{ isDarkTheme?: boolean }>({
  size: [282, 245],
  // Light is also the result when isDarkTheme is left out.
  shapes: ({ isDarkTheme }) => scene(isDarkTheme ? DARK : LIGHT),
});

/** No fence to choose from, for the dark sheet of safe parking. */
export const AbsentGf = picture({
  size: [214, 174],
  keepsScale: true,
  // The width of 282 becomes about 214. The height is 174 and not 186, because the drawing ends
  // with the ground line at 229.1, which scales to about 174. The ground is white at about 30
  // percent here, in place of the dark tone of the palette.
  shapes: () => [{ transform: 'scale(.76)', group: scene({ ...DARK, ground: '#FFFFFF4D' }) }],
});
