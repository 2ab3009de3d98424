/*
 * Draws the front of a car from the driver's place and marks with an orange frame where the
 * tracker is plugged in. Small functions build the parts that repeat, and `dashboard` and
 * `tracker` are lists put together once, when the module loads. `ObdPort` stacks the street, the
 * dashboard, the port, the tracker and its plug in this order and clips them to one rounded
 * rectangle. The `color` prop reaches just the street; the car and the tracker keep their fixed
 * colors.
 */
import { wordMark } from '../parts/brand';
import { lettering } from '../parts/lettering';
import { oval } from '../parts/place';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/**
 * The three tones are shared by the dashboard, its dials, vents and knobs, so a change to one
 * shows in many places at once.
 */
const DARK = '#2E3D42';
const LIGHT = '#5E757A';
const BLACK = '#0F1719';

/** A crossing ahead, as faint as what lies behind a windscreen. */
const street = (color: string | undefined): Shape => ({
  opacity: 0.5,
  group: [
    { rect: [0, 0, 329, 90], fill: color, fillOpacity: 0.35 },
    {
      path: 'M96 90L128 34H0V10H136L140 0H188L192 10H329V34H200L232 90z',
      fill: color,
      fillOpacity: 0.3,
    },
    {
      path: 'M134 40h9l-2 8h-9zM150 40h9l-1 8h-9zM166 40h9l1 8h-9zM182 40h9l2 8h-9zM112 12h8v5h-8zM112 20h8v5h-8zM112 28h8v5h-8zM208 12h8v5h-8zM208 20h8v5h-8zM208 28h8v5h-8zM142 4h7v3h-7zM154 4h7v3h-7zM166 4h7v3h-7zM178 4h7v3h-7z',
      fill: color,
      fillOpacity: 0.7,
    },
    {
      path: 'M162.6 52V90M165.4 52V90M0 22H100M228 22H329',
      stroke: color,
      strokeOpacity: 0.6,
      strokeWidth: 0.9,
    },
    { path: 'M24.6 0h2.8v14h-2.8zM280.6 0h2.8v70h-2.8z', fill: color, fillOpacity: 0.8 },
    {
      path: 'M292 76Q286 62 296 56Q292 40 304 36Q306 20 318 22Q322 12 329 14V80z',
      fill: color,
      fillOpacity: 0.7,
    },
  ],
});

/**
 * Two filled discs leave a light rim 1.2 wide, and the dashed circle 3 further in makes the tick
 * marks. The needle runs from the middle half a radius left and half a radius up, so `dial(238,
 * 75, 14)` points to (231, 68). The radius has to stay above 3, or the ring of ticks has no valid
 * size.
 */
const dial = (x: number, y: number, radius: number): Shape[] => [
  { circle: [x, y, radius], fill: LIGHT },
  { circle: [x, y, radius - 1.2], fill: DARK },
  {
    path: `M${x} ${y}L${x - radius * 0.5} ${y - radius * 0.5}`,
    stroke: '#C9D6D8',
    strokeWidth: 1,
    strokeLinecap: 'round',
  },
  {
    circle: [x, y, radius - 3],
    stroke: '#849CA0',
    strokeWidth: 1.4,
    strokeDasharray: '.7 2.4',
  },
];

/**
 * Draws one vent with its top left corner at (x, 78), leaning by `tilt` degrees. A positive tilt
 * moves the foot to the right, so 6 on the left and -6 on the right follow the slanted sides of
 * the panel behind them. The six slats lie at y 4.4 to 26.4, inside a height of 31.
 */
const vent = (x: number, tilt: number): Shape => ({
  transform: `translate(${x} 78) skewX(${tilt})`,
  group: [
    { rect: [0, 0, 27, 31, 3], fill: BLACK },
    {
      path: [0, 1, 2, 3, 4, 5].map((i) => `M3.4 ${4.4 + i * 4.4}H23.6`).join(''),
      stroke: LIGHT,
      strokeWidth: 1.6,
      strokeLinecap: 'round',
    },
  ],
});

/**
 * The first ellipse is a shadow, shifted a little to the right and down. The height is fixed, as
 * the knobs stand in one row.
 */
const knob = (x: number): Shape[] => [
  { ellipse: [x + 1, 135.6, 7.4, 6.4], fill: '#000000', fillOpacity: 0.4 },
  { circle: [x, 134.4, 6.6], fill: BLACK },
  { circle: [x, 134.4, 3.6], fill: DARK },
];

/**
 * Painted from back to front, so the steering wheel comes last and covers the dials. The first
 * path has its upper edge between y 60 and 73, while the street reaches down to 90; this overlap
 * keeps a gap from showing between the two.
 */
const dashboard: readonly Shape[] = [
  { path: 'M0 73Q80 60 160 60Q250 60 329 68V206H0z', fill: '#67838F' },
  {
    path: 'M0 73Q80 60 160 60Q250 60 329 68V80Q250 68 160 66Q80 66 0 76z',
    fill: DARK,
    fillOpacity: 0.67,
  },
  // Instruments
  { path: 'M176 96Q178 46 239.5 44Q301 46 303 96z', fill: '#1C2528' },
  ...dial(212, 79, 10),
  ...dial(264.6, 79, 9.6),
  ...dial(238, 75, 14),
  { path: 'M0 160H70L76 206H0zM160 160H316L321 206H152z', fill: '#465860' },
  // Screen and vents
  { path: 'M55 74H176L168 115H64z', fill: DARK },
  vent(62, 6),
  vent(143, -6),
  { rect: [92, 78, 49, 31, 3], fill: '#1A2428' },
  { rect: [95, 81, 43, 25, 1.6], fill: LIGHT },
  { path: 'M95 106L117 81H128L106 106z', fill: '#FFFFFF', fillOpacity: 0.2 },
  // Controls and tunnel
  { path: 'M68 116H162L156 146H76zM82 151H148V206H82z', fill: DARK },
  { rect: [74, 118.6, 82, 7, 2], fill: LIGHT },
  ...knob(82),
  ...knob(115),
  ...knob(148),
  { rect: [93, 161, 44, 45, 3], fill: BLACK },
  { rect: [97, 164, 36, 14, 2], fill: LIGHT },
  // Steering wheel
  { circle: [239, 96.5, 43], stroke: DARK, strokeWidth: 9 },
  {
    path: 'M205 116A39 39 0 0 0 226 133M258 63A39 39 0 0 1 273 78',
    stroke: LIGHT,
    strokeWidth: 2,
    strokeLinecap: 'round',
  },
  {
    path: 'M200 90Q220 94 228 88H250Q258 94 278 90V102Q262 104 254 112Q246 118 246 135H232Q232 118 224 112Q216 104 200 102z',
    fill: '#44585E',
  },
  { circle: [239, 99, 11.4], fill: DARK },
  { path: 'M231 95Q239 88 247 95', stroke: LIGHT, strokeWidth: 1.4, strokeLinecap: 'round' },
];

/**
 * The cable comes first so that the box covers its start. It ends at (295, 149), inside the stem
 * of the plug that `ObdPort` paints afterwards; moving the box or the plug means redrawing this
 * curve. Everything in the group shares the box's own corner as origin and turns with it by 3.9
 * degrees.
 */
const tracker: readonly Shape[] = [
  { path: 'M288 183C306 182 306 160 295 149', stroke: '#222222', strokeWidth: 1.8 },
  {
    transform: 'translate(246.4 168) rotate(3.9)',
    group: [
      { rect: [41, 9, 4, 5.4, 0.6], fill: '#40403F' },
      { rect: [0, 0, 41.1, 24.3, 3.6], fill: '#333333', stroke: '#4A4A4A', strokeWidth: 0.5 },
      lettering(3, 3, 'THIS SIDE MUST FACE SKY', { size: 1, color: '#FFFFFF66' }),
      wordMark(10.4, 10, 4.2, '#FFBE00'),
    ],
  },
];

/** Where the port for diagnosis sits in a car, and how the tracker's plug fits into it. */
export const ObdPort = picture<{ color?: string }>({
  size: [329, 206],
  // The port has two rows of six holes, from x 290.6 to 301.6. They are ovals in the same path as
  // the outline, and `evenodd` turns them into openings; without it they could fill up with the
  // same black. The orange frame turns by 2 degrees around (295, 136), close to its own middle, so
  // it tilts without moving away.
  shapes: ({ color }) => [
    {
      group: [
        street(color),
        ...dashboard,
        {
          path: `M287 121H305L302.6 130H298.4V128.6H293.6V130H289.4z${[0, 1, 2, 3, 4, 5]
            .map(
              (i) =>
                oval(290.6 + i * 2.2, 123.4, 0.55, 0.7) + oval(290.6 + i * 2.2, 126.6, 0.55, 0.7),
            )
            .join('')}`,
          fill: '#1A1A1A',
          fillRule: 'evenodd',
        },
        ...tracker,
        {
          path: 'M289.4 133H300.6V138H302L301 146H297.4V150H292.8V146H288.8L287.8 138H289.4z',
          fill: '#333333',
        },
        {
          path: 'M291 139.6H299M291.4 141.4H298.6M291.8 143.2H298.2',
          stroke: '#555555',
          strokeWidth: 0.6,
        },
        {
          rect: [279.2, 118, 31.7, 35.2, 2.5],
          stroke: '#F64D18',
          strokeWidth: 1.8,
          transform: 'rotate(2 295 136)',
        },
      ],
      clip: [{ rect: [0, 0, 328.3, 206, 12] }],
    },
  ],
});
