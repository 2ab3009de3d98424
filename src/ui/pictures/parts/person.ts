import type { Shape } from '../shapes';
import { at } from './place';
import { type Point, tube } from './tube';

type HairStyle = 'short' | 'behind' | 'bob' | 'long' | 'bun' | 'ponytail' | 'curly';

/** How somebody looks; widths follow from the size of the head. */
export interface Clothes {
  skin: string;
  /** Something is wrong; people smile otherwise. */
  frowns?: boolean;
  hair: string;
  hairStyle: HairStyle;
  top: string | undefined;
  /** Ends at the elbows instead of the wrists. */
  shortSleeves?: boolean;
  trousers: string;
  shoes: string;
}

type Arm = readonly [elbow: Point, hand: Point];
type Leg = readonly [knee: Point, ankle: Point, heelLifted?: number];

/**
 * Where the joints are, seen from the middle of the head and measured in half its height. Somebody
 * who stands is 14 high. The far limbs lie behind the body.
 */
interface Pose {
  nearArm: Arm;
  farArm: Arm;
  nearLeg?: Leg;
  farLeg?: Leg;
  shoulders?: Point;
  hips?: Point;
  /** Looks to the left instead of the right; places stay what they are. */
  facesLeft?: boolean;
  /** Half the distance between the two shoulders: small from the side, up to 0.8 from the front. */
  breadth?: number;
  /** What the near hand holds; drawn below its fingers. */
  holds?: readonly Shape[];
}

/** Behind the head and over it, around the origin, for a head of half height 1 that looks right. */
const HAIR: Readonly<Record<HairStyle, readonly [behind: string, over: string]>> = {
  short: [
    '',
    'M-.62 .42C-1.02 .3-1.1-.3-.92-.66C-.74-1.12-.2-1.3.3-1.2C.62-1.24.98-1 .94-.66C.92-.44.8-.34.62-.36C.3-.34.02-.4-.2-.5C-.2-.3-.3-.16-.42-.08C-.56-.16-.7.02-.58.2z',
  ],
  /** Of somebody who turns away. */
  behind: [
    '',
    'M-1.02-.1C-1.06-.9-.6-1.26 .02-1.26C.7-1.26 1.1-.84 1.04-.1C1 .4 .84 .7 .6 .96H-.56C-.86 .7-1 .36-1.02-.1z',
  ],
  bob: [
    'M-.2-1.2C.6-1.3 1 -.8.9-.2L.3 .9C-.2 1.1-.9 1.1-1.16.84C-1.2.2-1.3-.9-.2-1.2z',
    'M.84-.3C.5-.42.2-.56.02-.8C-.02-.4-.24 0-.44.22L-.5.98C-.8 1.08-1.1 1-1.2.82C-1.2.2-1.34-.9-.2-1.22C.5-1.34 1-.86.84-.3z',
  ],
  long: [
    'M-.2-1.2C.6-1.3 1 -.8.9-.2L.2 .9C.2 1.8-.2 2.6-.7 2.9C-1.3 2.9-1.7 2.4-1.6 1.8C-1.5 1.2-1.2.8-1.14.2C-1.16-.6-.9-1.1-.2-1.2z',
    'M.84-.3C.5-.42.2-.56.02-.8C-.02-.4-.24 0-.44.22C-.5 1-.6 1.6-.9 2.2C-1.3 1.8-1.2.9-1.14.2C-1.2-.6-.9-1.12-.2-1.22C.5-1.34 1-.86.84-.3z',
  ],
  curly: [
    'M-.5-1.5A.62.62 0 0 1 .1-2.1A.62.62 0 0 1 .5-1.3A.6.6 0 0 1 1.1-.8A.6.6 0 0 1 .9 0L-.4 1.2A.6.6 0 0 1-1.3 1.2A.6.6 0 0 1-1.7.5A.6.6 0 0 1-1.8-.4A.6.6 0 0 1-1.4-1.2A.6.6 0 0 1-.5-1.5z',
    'M.84-.3A.4.4 0 0 1 .3-.6A.4.4 0 0 1-.2-.4A.36.36 0 0 1-.4.1A.36.36 0 0 1-.5.6A.5.5 0 0 1-1.2.4A.5.5 0 0 1-1.3-.4A.5.5 0 0 1-.9-1.1A.6.6 0 0 1 .1-1.4A.6.6 0 0 1 1-1A.5.5 0 0 1 .84-.3z',
  ],
  bun: [
    'M-1.5-.9A.5.5 0 1 1-.6-1.3A.5.5 0 1 1-1.5-.9z',
    'M.84-.3C.5-.42.2-.56.02-.8C-.02-.4-.24 0-.44.22C-.5.4-.56.52-.62.58C-.96.44-1.08 0-1.04-.3C-1-.9-.7-1.16-.2-1.22C.5-1.34 1-.86.84-.3z',
  ],
  ponytail: [
    'M-.8-.9C-1.5-1.2-2 -.6-1.9.2C-1.8.9-1.9 1.3-2.1 1.7C-1.5 1.6-1.2 1-1.2.4C-1.2 0-1-.2-.8-.4z',
    'M.84-.3C.5-.42.2-.56.02-.8C-.02-.4-.24 0-.44.22C-.5.4-.56.52-.62.58C-.96.44-1.08 0-1.04-.3C-1-.9-.7-1.16-.2-1.22C.5-1.34 1-.86.84-.3z',
  ],
};

const FEATURES = '#263238B3';

const head = (facesLeft: boolean, look: Clothes): Shape => {
  const [behind, over] = HAIR[look.hairStyle];
  return {
    transform: `scale(${facesLeft ? -1 : 1} 1)`,
    group: [
      ...(behind ? [{ path: behind, fill: look.hair }] : []),
      {
        path: 'M-.7-.5C-.6-1 .5-1.2.78-.5C.86-.2.82 0 .98.24C.98.34.9.36.84.38C.84.7.7 1 .36 1C.1 1-.1.9-.3.7C-.6.5-.8.1-.7-.5z',
        fill: look.skin,
      },
      {
        path: 'M.56-.02V.06M.22-.02V.06',
        stroke: FEATURES,
        strokeWidth: 0.11,
        strokeLinecap: 'round',
      },
      {
        path: look.frowns ? 'M.42.66Q.58.5.72.62' : 'M.42.56Q.56.68.7.54',
        stroke: FEATURES,
        strokeWidth: 0.055,
        strokeLinecap: 'round',
      },
      { path: over, fill: look.hair },
      ...(look.hairStyle === 'behind'
        ? []
        : [{ ellipse: [-0.4, 0.16, 0.17, 0.22], fill: look.skin } as const]),
    ],
  };
};

/** A point between two others, so far along the way. */
const between = ([ax, ay]: Point, [bx, by]: Point, part: number): Point => [
  ax + (bx - ax) * part,
  ay + (by - ay) * part,
];

const angleOf = ([ax, ay]: Point, [bx, by]: Point) =>
  Math.round((Math.atan2(by - ay, bx - ax) * 180) / Math.PI);

const arm = (
  shoulder: Point,
  [elbow, hand]: Arm,
  { skin, top, shortSleeves }: Clothes,
  holds: readonly Shape[] = [],
): Shape[] => {
  const bare = shortSleeves
    ? tube([between(shoulder, elbow, 0.7), elbow, hand], [0.36, 0.34, 0.22])
    : tube([between(elbow, hand, 0.8), hand], [0.24, 0.22]);
  const sleeve = shortSleeves
    ? tube([shoulder, between(shoulder, elbow, 0.82)], [0.58, 0.5], true)
    : tube([shoulder, elbow, between(elbow, hand, 0.9)], [0.58, 0.46, 0.34], true);
  return [
    { path: bare, fill: skin },
    ...holds,
    {
      path: 'M-.2-.2C0-.3.2-.34.34-.5C.46-.54.5-.42.42-.3L.36-.2C.56-.2.8-.16.8-.04C.82.14.56.28.3.28C.1.3-.1.24-.2.2z',
      fill: skin,
      transform: `translate(${hand[0]} ${hand[1]}) rotate(${angleOf(elbow, hand)})`,
    },
    { path: sleeve, fill: top },
  ];
};

const leg = (
  hip: Point,
  [knee, ankle, lifted = 0]: Leg,
  side: 1 | -1,
  { skin, trousers, shoes }: Clothes,
): Shape[] => [
  { path: tube([between(knee, ankle, 0.8), ankle], [0.26, 0.22]), fill: skin },
  {
    transform: `translate(${ankle[0]} ${ankle[1]}) scale(${side} 1) rotate(${lifted})`,
    group: [
      {
        path: 'M-.34-.12C-.1 0 .12 0 .3-.14C.5.16.9.2 1.16.34C1.3.42 1.32.6 1.28.7H-.4C-.5.4-.46.1-.34-.12z',
        fill: shoes,
      },
      { path: 'M-.41.58H1.3L1.28.72H-.41z', fill: '#FFFFFF', fillOpacity: 0.6 },
    ],
  },
  { path: tube([hip, knee, between(knee, ankle, 0.88)], [0.68, 0.58, 0.42], true), fill: trousers },
];

/** From the neck to the hem, around an axis that runs down from the shoulders. */
const torsoOf = (long: number, breadth: number) => {
  const shoulder = 0.66 + 0.86 * breadth;
  const waist = 0.74 + 0.46 * breadth;
  const hem = 0.84 + 0.46 * breadth;
  const side = (x: 1 | -1) => {
    const point = (out: number, down: number) => `${(x * out).toFixed(2)} ${down.toFixed(2)}`;
    return [
      point(0.34, -0.5),
      point(shoulder, -0.3),
      point(shoulder, 0.4),
      point(waist, long * 0.55),
      point(hem, long * 1.08),
    ];
  };
  const [a, b, c, d, e] = side(-1);
  const [f, g, h, i, j] = side(1);
  return `M${a}Q${b} ${c}Q${d} ${e}L${j}Q${i} ${h}Q${g} ${f}z`;
};

/** Shows that something lies in the shade, or behind. */
const shaded = (shapes: readonly Shape[]): Shape[] =>
  shapes.flatMap((shape): Shape[] =>
    'path' in shape ? [shape, { ...shape, fill: '#000000', fillOpacity: 0.16 }] : [shape],
  );

/** Somebody in a flat drawing; the middle of the head lies at a place, and half its height is given. */
export function person(x: number, y: number, size: number, pose: Pose, look: Clothes): Shape {
  const { facesLeft = false, breadth = 0.4, shoulders = [0, 1.7], hips = [0, 5.9] } = pose;
  const side = facesLeft ? -1 : 1;
  const {
    nearLeg = [
      [-0.3 * side, 9.1],
      [-0.5 * side, 12.4],
    ],
    farLeg = [
      [0.4 * side, 9.1],
      [0.7 * side, 12.4],
    ],
  } = pose;
  // Who looks right shows the right arm in front, at the left of the picture.
  const near: Point = [shoulders[0] - side * breadth, shoulders[1] + 0.3];
  const far: Point = [shoulders[0] + side * breadth, shoulders[1] + 0.3];
  const apart = side * (0.2 + breadth * 0.35);
  const torso: Shape = {
    path: torsoOf(Math.hypot(hips[0] - shoulders[0], hips[1] - shoulders[1]), breadth),
    transform: `translate(${shoulders[0]} ${shoulders[1]}) rotate(${angleOf(shoulders, hips) - 90})`,
  };
  const nearArm = arm(near, pose.nearArm, look, pose.holds);
  const sleeve = nearArm.at(-1)!;
  return at(x, y, size, [
    ...shaded(arm(far, pose.farArm, look)),
    ...shaded(leg([hips[0] + apart, hips[1]], farLeg, side, look)),
    ...leg([hips[0] - apart, hips[1]], nearLeg, side, look),
    {
      path: tube(
        [
          [0, 0],
          [shoulders[0], shoulders[1] - 0.2],
        ],
        [0.36, 0.42],
      ),
      fill: look.skin,
    },
    { ...torso, fill: look.top },
    {
      group: [
        {
          ...sleeve,
          fill: '#000000',
          fillOpacity: 0.22,
          transform: `translate(${side * 0.16} .1)`,
        },
      ],
      clip: [torso],
    },
    head(facesLeft, look),
    ...nearArm,
  ]);
}
