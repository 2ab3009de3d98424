/*
 * Draws scenes about trackers that need attention. Three of them share a room with a large phone:
 * a helper takes the room's colours and the shapes for the screen, and paints the screen's content
 * last so that it lies on the phone. Two of these add the same person plugging in a cable, the
 * third a frowning one. The scene at the pump stands alone and shares only colours and drawing
 * helpers. Coordinates are those of the whole picture, so the screen's content is not moved along
 * if the phone is.
 */
import { lettering } from '../parts/lettering';
import { person } from '../parts/person';
import { phone } from '../parts/phone';
import { plant } from '../parts/things';
import { tube } from '../parts/tube';
import { picture } from '../picture';
import type { Shape } from '../shapes';

const INK = '#111111';
/**
 * Also the colour of the hand at the socket, which is drawn apart from the person and has to
 * match.
 */
const SKIN = '#FFC19D';
const TEAL = '#375A64';

/**
 * The const assertion keeps 'short' a literal type instead of a plain string. The look is shared
 * by the person with the cable and the frowning one, who only adds the frown.
 */
const LOOK = {
  skin: SKIN,
  hair: INK,
  hairStyle: 'short',
  top: '#CEB56D',
  trousers: '#1D1E22',
  shoes: TEAL,
} as const;

/** Two bricks that show on the wall, the upper one filled unless it is open. */
const bricks = (x: number, y: number, isOpen: boolean, fill: string, edge: string): Shape[] => [
  {
    rect: [x + (isOpen ? 9 : 7), y, isOpen ? 10 : 17, 4.6],
    ...(isOpen ? { stroke: edge, strokeWidth: 0.4 } : { fill }),
  },
  { rect: [x, y + 4.6, 17, 4.6], stroke: edge, strokeWidth: 0.4 },
];

interface Room {
  /**
   * Fills the upper brick of a closed pair; open pairs don't use it and show outlines only.
   */
  brick: string;
  edge: string;
  /**
   * The lid's colour also covers the right part of the front, from x 36 to 56.9, and the labels,
   * so the front's own colour shows only on the left.
   */
  box: readonly [lid: string, front: string];
  screen: string;
}

/** A large phone in a room with a plant, 153 wide and 146 high; the screen begins at 14 and 5. */
const room = ({ brick, edge, box, screen }: Room, content: readonly Shape[]): Shape[] => [
  { rect: [15, 129, 43, 3.6], fill: box[0] },
  { rect: [17, 132, 39.9, 13], fill: box[1] },
  { rect: [36, 132, 20.9, 13], fill: box[0] },
  { path: 'M22 134.4h8v1.8h-8zM21 139h10.4v4h-10.4z', fill: box[0] },
  ...bricks(0, 49, false, brick, edge),
  ...bricks(104, 118, false, brick, edge),
  ...bricks(55, 18, true, brick, edge),
  ...bricks(134, 53, true, brick, edge),
  { rect: [0, 144.9, 148, 0.5], fill: '#888888' },
  plant(130, 130, 1.15, '#7B9A7A'),
  { path: 'M119 127H139.6V131.2H119zM121 131H137.8L135.6 145H123.2z', fill: '#69443E' },
  ...phone(12, 3, 54, 108, { frame: INK, screen }),
  ...content,
];

/**
 * Has to come before the plug: that ends at x 132 and its pin at 134.4, both on top of the plate,
 * which begins at 131. The two short strokes become round holes through their caps.
 */
const socket: readonly Shape[] = [
  { rect: [131, 45, 7.7, 7.7, 1.1], fill: '#CCCCCC', stroke: INK, strokeWidth: 0.2 },
  { circle: [134.8, 48.8, 2.6], fill: '#B5B5B5' },
  {
    path: 'M133.8 48.8V48.81M135.8 48.8V48.81',
    stroke: INK,
    strokeWidth: 1,
    strokeLinecap: 'round',
  },
];

/** Somebody plugs the cable of a phone into the wall. */
const charging: readonly Shape[] = [
  ...socket,
  person(
    97,
    14,
    10,
    {
      nearArm: [
        [0.9, 4.3],
        [2.9, 3.7],
      ],
      farArm: [
        [1.4, 3.8],
        [2, 2.6],
      ],
    },
    LOOK,
  ),
  {
    path: 'M118 41C122 48 112 52 114 56C117 61 128 58 127 50',
    stroke: '#E1E1E1',
    strokeWidth: 0.9,
    strokeLinecap: 'round',
  },
  { rect: [116, 31, 5.6, 10, 1], fill: TEAL, transform: 'rotate(18 119 36)' },
  { rect: [116.6, 31.8, 4.4, 8.2, 0.5], fill: INK, transform: 'rotate(18 119 36)' },
  { rect: [126.6, 47.6, 5.4, 2.8, 0.8], fill: '#E1E1E1' },
  { path: 'M132 49H134.4', stroke: INK, strokeWidth: 0.9 },
  {
    path: tube(
      [
        [125, 51.4],
        [129, 50.6],
      ],
      [2, 1.5],
    ),
    fill: SKIN,
  },
];

/**
 * The usual colours of the room; other scenes spread this and replace single entries, so a change
 * here reaches them wherever they don't.
 */
const WALL: Room = {
  brick: '#F5F5F5',
  edge: '#BDBDBD',
  box: ['#555555', '#444444'],
  screen: '#F5F5F5',
};

/** A wireless tracker runs low. */
export const LowBatteryWL = picture({
  size: [153, 146],
  // The bar of remaining charge runs from x 29 to 49.7 inside a battery from 27.2 to 51.5. Battery
  // and texts are centred near 39.3, roughly the middle of the phone, which spans 12 to 66.
  shapes: () => [
    ...room(WALL, [
      { rect: [27.2, 36, 24.3, 41.4, 2.6], stroke: INK, strokeWidth: 1 },
      { path: 'M33.7 36V34Q33.7 33 34.8 33H43.8Q45 33 45 34V36z', fill: INK },
      { path: 'M37.6 47H41L40.6 58H38z', fill: '#F3573F' },
      { circle: [39.3, 61.4, 1.8], fill: '#F3573F' },
      { rect: [29, 73.4, 20.7, 2, 1], fill: '#F3573F' },
      lettering(39.3, 83, 'BATTERY', { size: 3.4, color: INK, weight: 1.5, align: 'middle' }),
      lettering(39.3, 88.6, 'DRAINED', { size: 3.4, color: INK, weight: 1.5, align: 'middle' }),
    ]),
    ...charging,
  ],
});

/** It peeks out of its hole and finds nothing. */
const mole: readonly Shape[] = [
  { ellipse: [39.3, 66, 20.4, 7.4], fill: '#6E6E6E', stroke: '#000000', strokeWidth: 0.6 },
  {
    path: 'M26.6 67.4V54A12.7 12.7 0 0 1 52 54V67.4Q39.3 74 26.6 67.4z',
    fill: '#F9E280',
    stroke: '#000000',
    strokeWidth: 0.7,
  },
  { path: 'M27.4 49.4Q39.3 44.6 51.2 49.4L52 53Q39.3 48 26.6 53z', fill: '#6C6C6C' },
  { circle: [39.3, 48, 3.6], fill: '#FFF9D5', stroke: '#959595', strokeWidth: 1.4 },
  { path: 'M34 56V56.4M44.6 56V56.4', stroke: '#000000', strokeWidth: 2, strokeLinecap: 'round' },
  { ellipse: [31, 59.4, 2.2, 1.4], fill: '#FF958F' },
  { ellipse: [47.6, 59.4, 2.2, 1.4], fill: '#FF958F' },
  { ellipse: [39.3, 61.4, 3, 3.4], fill: '#CC4E4E', stroke: '#000000', strokeWidth: 0.6 },
  { ellipse: [39.3, 63, 1.9, 1.3], fill: '#E2807D' },
  {
    path: 'M24.6 70V67.4M27.2 71V67.6M29.8 71.6V68.2M48.8 71.6V68.2M51.4 71V67.6M54 70V67.4',
    stroke: '#F2C370',
    strokeWidth: 2.4,
    strokeLinecap: 'round',
  },
];

/** A wireless tracker says nothing. */
export const LowBatteryOrDischargedWL = picture({
  size: [153, 146],
  // Only the screen is darker than usual, which sets off the white lettering. Within the mole's
  // shapes the hole comes first and the claws last, so the body rises from the hole and the claws
  // lie over its rim.
  shapes: () => [
    ...room({ ...WALL, screen: '#868686' }, [
      ...mole,
      lettering(39.3, 82, 'NO DATA', { size: 3.6, color: '#FFFFFF', weight: 1.5, align: 'middle' }),
      lettering(39.3, 88, 'FOUND', { size: 3.6, color: '#FFFFFF', weight: 1.5, align: 'middle' }),
    ]),
    ...charging,
  ],
});

/** The SIM card of a tracker is blocked; it was drawn for a smaller picture. */
export const SimBlocked = picture({
  size: [122, 116],
  // The factor brings 153 by 146 down to about 121.6 by 116.1, and everything is in the group so
  // that person and phone shrink together. The band behind the lettering has the screen's colour
  // and spans x 22 to 56, wider than disc and ring, so it looks like a gap through both; if the
  // screen's colour changes, the band has to follow.
  shapes: () => [
    {
      transform: 'scale(.795)',
      group: [
        ...room({ ...WALL, brick: '#AAAAAA', edge: '#777777', box: ['#AAAAAA', '#CCCCCC'] }, [
          { circle: [39, 57, 15.4], stroke: '#E74141', strokeWidth: 0.8 },
          { circle: [39, 57, 13.6], fill: '#E74141' },
          { rect: [22, 52, 34, 10], fill: '#F5F5F5' },
          lettering(39, 54, 'EXPIRED', {
            size: 5.2,
            color: '#E74141',
            weight: 1.6,
            align: 'middle',
          }),
        ]),
        person(
          97,
          14,
          10,
          {
            facesLeft: true,
            nearArm: [
              [0.5, 4.6],
              [-2.4, 3],
            ],
            farArm: [
              [-1.8, 4],
              [-2.6, 2.2],
            ],
          },
          { ...LOOK, frowns: true },
        ),
        { rect: [67.6, 26.4, 5.2, 9.4, 0.9], fill: TEAL, transform: 'rotate(-16 70 31)' },
      ],
    },
  ],
});

/** Somebody fills up at a pump. */
export const NoFuelWL = picture({
  size: [175, 112],
  keepsScale: true,
  // The hose comes first, so that the pump covers its end at x 92 and the nozzle its start at 118
  // 36. The nozzle in turn follows the person and lies over the hand. Both amounts are aligned to
  // the right at 81.4, which leaves 1.8 to the edge of the display at 83.2, so longer numbers grow
  // to the left.
  shapes: () => [
    {
      path: 'M118 36C128 60 112 74 108 88Q102 98 92 92',
      stroke: '#8A8A8A',
      strokeWidth: 1.8,
      strokeLinecap: 'round',
    },
    { path: 'M40.8 104V27.5Q40.8 17 51.3 17H83Q93.5 17 93.5 27.5V104z', fill: '#102B71' },
    { path: 'M44.7 104V22.5Q44.7 12 55.2 12H79.2Q89.7 12 89.7 22.5V104z', fill: '#143078' },
    {
      path: 'M35.4 111V108Q35.4 104 39.4 104H94.5Q98.5 104 98.5 108V111zM44.7 25H89.7V32H44.7z',
      fill: '#6A6262',
    },
    {
      path: 'M51 40H83.2V59H51zM57 79H79V94H57zM56 61.4H71.3V71.9H56zM74 61.4H78.8V71.9H74z',
      fill: '#D9D9D9',
    },
    lettering(81.4, 43.6, '1200.00', { size: 4, color: '#333333', weight: 1.4, align: 'right' }),
    lettering(81.4, 51, '10.23', { size: 4, color: '#333333', weight: 1.4, align: 'right' }),
    {
      path: 'M57.4 63.4H69.8M57.4 66.2H69.8M57.4 68.6H69.8',
      stroke: '#A8A6A6',
      strokeWidth: 1.6,
      strokeDasharray: '2 .8',
    },
    { path: 'M74.4 63H78.4', stroke: '#199816', strokeWidth: 1.3 },
    { path: 'M74.4 64.8H78.4', stroke: '#ECA438', strokeWidth: 1.3 },
    { path: 'M74.4 66.6H78.4', stroke: '#981626', strokeWidth: 1.3 },
    person(
      152,
      10.4,
      7.6,
      {
        facesLeft: true,
        nearArm: [
          [2.1, 4.2],
          [1.2, 5.8],
        ],
        farArm: [
          [-2, 3.7],
          [-4.3, 3],
        ],
      },
      {
        skin: '#FEAFAF',
        hair: INK,
        hairStyle: 'short',
        top: '#1A6C8F',
        shortSleeves: true,
        trousers: '#1D1E22',
        shoes: '#D9D9D9',
      },
    ),
    { path: 'M113.4 20L112 12.6Q112.4 10.6 115 11L120 20z', fill: '#8A8A8A' },
    { path: 'M113 20Q118 18 124 21L121.4 27L120.6 38H115.4L114.6 27z', fill: '#135774' },
    { path: 'M15 67H45V109H15z', fill: '#FFD964' },
    {
      path: 'M15.6 65.6H44.4M15.6 71H44.4M15.6 104.6H44.4M15.6 110H44.4',
      stroke: '#FFAF14',
      strokeWidth: 3.2,
      strokeLinecap: 'round',
    },
    { circle: [30, 87, 6], fill: '#FFFFFF' },
    { path: 'M30 82.6Q33.4 87 33 89A3 3 0 0 1 27 89Q26.6 87 30 82.6z', fill: '#668DF2' },
    { rect: [0, 111, 175, 0.7], fill: '#434343' },
  ],
});
