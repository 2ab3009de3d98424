/*
 * Draws a large phone during a call, with a person holding a small phone beside it and some
 * furniture around them. The scene is split into fixed lists for the room, the chest and the call,
 * built when the module loads and joined from back to front in the picture. The person and the
 * small phone follow at the end, so that the hand can cover the phone it holds. Small helpers keep
 * line ends and call buttons uniform.
 */
import { lettering } from '../parts/lettering';
import { person } from '../parts/person';
import { phone } from '../parts/phone';
import { picture } from '../picture';
import type { Shape } from '../shapes';

const NAVY = '#1A2E35';
const TEAL = '#375A64';
const GREEN = '#C3ECA3';
const BLUE = '#C7E6F0';
/**
 * Both the button that ends the call and the person's top and shoes.
 */
const RED = '#FF4F5B';

const pen = (path: string, stroke: string, strokeWidth: number): Shape => ({
  path,
  stroke,
  strokeWidth,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
});

/**
 * Four drawers of height 18 start every 24, which leaves gaps of 6; the last ends at 207, inside
 * the body that reaches to 218. The feet start at 217 and are drawn first, so the body overlaps
 * them by 1.
 */
const chest: readonly Shape[] = [
  { path: 'M4 217H8V222H4zM50 217H54V222H50z', fill: BLUE },
  { rect: [2, 111, 57, 107], fill: '#769FA2' },
  ...[117, 141, 165, 189].flatMap((y): Shape[] => [
    { rect: [6, y, 48, 18], stroke: BLUE, strokeWidth: 0.8 },
    { path: `M20 ${y}h18v1.6q0 2-2 2h-14q-2 0-2-2z`, fill: GREEN },
  ]),
  { rect: [0, 106, 61, 5.4], fill: GREEN },
  // A photo
  { path: 'M20 77H42L40 106H18z', fill: GREEN },
  { path: 'M23 81H38.6L37 102H21.4z', fill: '#AAAAAA' },
  { path: 'M25.6 85H36L34.8 98H24.4z', fill: BLUE },
];

/**
 * The icon has to be drawn around 0 0, since the group moves that point to the centre of the disc.
 */
const button = (x: number, y: number, icon: Shape): Shape[] => [
  { circle: [x, y, 8.4], fill: TEAL },
  { transform: `translate(${x} ${y})`, group: [icon] },
];

/**
 * Nine strokes of length 0.01 in a grid with steps of 3. The round caps of the pen turn each into
 * a dot as wide as the stroke, here 1.5; with flat caps they would all but vanish.
 */
const dots = [-3, 0, 3].flatMap((y) => [-3, 0, 3].map((x) => `M${x} ${y}v.01`)).join('');

/**
 * The phone comes first because its white screen would cover the rest. It spans x 40 to 125, so
 * the texts and the middle buttons are centred on 82.5, with the outer buttons 22.1 to either
 * side.
 */
const call: readonly Shape[] = [
  ...phone(40, 44, 85, 181, { frame: NAVY, screen: '#FFFFFF', border: 0.018 }),
  pen('M50 68.6V63.6L53.6 60.6L57.2 63.6V68.6z', NAVY, 0.8),
  pen('M108 62H115.6M108 64.8H115.6M108 67.6H115.6', NAVY, 0.9),
  lettering(82.5, 80, 'TARVO', { size: 5.4, color: '#333333', weight: 1.4, align: 'middle' }),
  lettering(82.5, 91, '04:56', { size: 3.6, color: NAVY, align: 'middle' }),
  ...button(
    60.4,
    120,
    pen(
      'M0-4.4A1.7 1.7 0 0 1 1.7-2.7V-.6A1.7 1.7 0 0 1-1.7-.6V-2.7A1.7 1.7 0 0 1 0-4.4M-3.2-.6A3.2 3.2 0 0 0 3.2-.6M0 2.7V4.4',
      '#FFFFFF',
      0.9,
    ),
  ),
  ...button(82.5, 120, pen(dots, '#FFFFFF', 1.5)),
  ...button(
    104.6,
    120,
    pen(
      'M-4.4-1.4H-2.6L0-3.6V3.6L-2.6 1.4H-4.4zM2-1.6Q3 0 2 1.6M3.8-3Q5.6 0 3.8 3',
      '#FFFFFF',
      0.9,
    ),
  ),
  ...button(60.4, 147, pen('M-3.8 0H3.8M0-3.8V3.8', '#FFFFFF', 1.3)),
  ...button(82.5, 147, {
    path: 'M-4.6-2.6H1.6V2.6H-4.6zM2.4-.8L5-2.4V2.4L2.4 .8z',
    fill: '#ECECEC',
  }),
  ...button(104.6, 147, {
    path: 'M0-4.4A2.2 2.2 0 0 1 0 0A2.2 2.2 0 0 1 0-4.4zM-4.2 4.2Q-4 .8 0 .8Q4 .8 4.2 4.2z',
    fill: '#ECECEC',
  }),
  { circle: [82.5, 181, 12.4], fill: RED },
  {
    path: 'M75 183.6Q74.4 178.4 82.5 178.2Q90.6 178.4 90 183.6Q87.4 185 85.8 183.4L85.6 181.2Q82.5 180.4 79.4 181.2L79.2 183.4Q77.6 185 75 183.6z',
    fill: '#FFFFFF',
  },
];

/**
 * The pot follows the trunk and hides its foot below y 184. The slanted lines of the picture frame
 * join the corners of the two rectangles, for instance 206 41 and 200 35.6, so they have to change
 * together with them.
 */
const room: readonly Shape[] = [
  {
    path: 'M192 108C186 116 184 122 186 130C178 126 174 130 174 138C176 146 182 150 188 150C180 150 172 156 174 166C178 176 186 180 192 182C198 180 208 176 211 166C212 156 204 150 196 150C202 150 208 146 210 138C210 130 206 126 198 130C200 122 198 116 192 108z',
    fill: GREEN,
  },
  pen('M192 192V122M192 144L183 136M192 144L201 136M192 166L181 158M192 166L203 158', BLUE, 1),
  { path: 'M184.4 184H199.6L194.6 222H189.4z', fill: BLUE },
  pen(
    'M186 190Q192 194 198.6 190M187 197Q192 201 197.6 197M188 204Q192 207 196.6 204M189 211Q192 214 195.6 211',
    '#769FA2',
    0.8,
  ),
  { rect: [153, 2, 53, 39], fill: '#CEB56D', stroke: BLUE, strokeWidth: 0.8 },
  { rect: [159, 7.6, 41, 28], stroke: BLUE, strokeWidth: 0.8 },
  pen('M153 2L159 7.6M206 2L200 7.6M153 41L159 35.6M206 41L200 35.6', BLUE, 0.6),
  {
    path: 'M170 17Q166 12 170 10Q175 12 173 17zM183 27Q186 33 181 33Q178 30 180 27zM172 28Q166 32 166 27Q169 24 173 25z',
    fill: GREEN,
  },
  { circle: [176, 21.6, 5.6], fill: '#769FA2' },
  { circle: [186.4, 24, 4], fill: '#769FA2' },
  pen(
    'M176 21.6a1.6 1.6 0 1 1 1.6 1.6a3.2 3.2 0 1 1-3.2-3.2M186.4 24a1.2 1.2 0 1 1 1.2 1.2',
    BLUE,
    0.6,
  ),
];

/** Somebody calls a vehicle. */
export const VMCallImage = picture({
  size: [211, 225],
  // Both rectangles of the held phone turn around the same point, 130 55, which keeps the screen
  // inside the case. The ellipse at the end is the hand and has the skin colour given to the
  // person.
  shapes: () => [
    ...room,
    ...chest,
    ...call,
    person(
      143,
      52,
      13.1,
      {
        breadth: 0.55,
        nearArm: [
          [-2, 3.9],
          [-1.1, 1],
        ],
        farArm: [
          [1.9, 4.4],
          [-0.2, 4.9],
        ],
        nearLeg: [
          [0.2, 9.1],
          [0.9, 12.4],
        ],
        farLeg: [
          [0.1, 9.1],
          [-0.7, 12.4],
        ],
      },
      {
        skin: '#FFBF9D',
        hair: NAVY,
        hairStyle: 'long',
        top: RED,
        trousers: NAVY,
        shoes: RED,
      },
    ),
    { rect: [127.4, 48, 6.4, 14, 1.6], fill: NAVY, transform: 'rotate(-14 130 55)' },
    { rect: [128.4, 49.4, 4.4, 10, 1], fill: '#769FA2', transform: 'rotate(-14 130 55)' },
    { ellipse: [129.4, 62.4, 4, 3.2], fill: '#FFBF9D' },
  ],
});
