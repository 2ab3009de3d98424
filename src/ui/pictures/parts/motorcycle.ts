/*
 * Builds a motorcycle from many small shapes, painted from back to front and placed as one group.
 * Helpers return the parts that repeat or take the dark colour: wheels, fork legs, grips and the
 * engine; `drawn` puts them in order. The shapes are made anew for each call, since `dark` runs
 * through nearly all parts. Coordinates start at 26 across and 53 down, and `motorcycle` takes
 * these off, multiplied by the scale: 52 and 106 at scale 2. The rear tyre sets the left edge
 * (47.55 - 21.55 = 26), and the tyres set the lower one.
 */
import type { Shape } from '../shapes';
import { at, oval } from './place';

/**
 * This and the next three colours stay the same whatever `dark` is. Tyres keep their own
 * near-black, so they do not follow the colour of frame and engine.
 */
const TYRE = '#252525';
const STEEL = '#AAAAAA';
/**
 * Serves for highlights as well as for the thin lines that separate dark parts from each other.
 */
const LIGHT = '#FFFFFF';
/**
 * Shared by mudguards, side panel and exhaust; the tank is drawn in LIGHT and STEEL instead.
 */
const PAINT = '#CFDED6';

/**
 * The default width is a hairline for seams. Round ends matter for more than looks: the bolts on
 * the fork are strokes only 0.1 long, and the ends make them dots.
 */
const line = (path: string, stroke: string, strokeWidth = 0.25): Shape => ({
  path,
  stroke,
  strokeWidth,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
});

/**
 * Sets the spacing too: 16 spokes stand 22.5 degrees apart.
 */
const SPOKES = 16;

/** Long wedges that narrow towards the rim, whose oval they follow. */
const spokes = (cx: number, cy: number) =>
  Array.from({ length: SPOKES }, (_, i) => {
    const angle = (i * 2 * Math.PI) / SPOKES;
    // A unit vector along the spoke. Turned by a right angle it becomes (-dy, dx), which `point`
    // uses to step across the spoke.
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    // Goes `out` along the spoke and `aside` across it. Only the way out is narrowed by 0.72
    // horizontally, which turns the circle of tips into an upright oval. Around a hub at 41.5,
    // 103.4 the first spoke has a tip corner at "54.8 104.1": 41.5 + 18.5 * 0.72 across and 103.4
    // + 0.7 down. The spoke that points down reaches the full 18.5.
    const point = (out: number, aside: number) =>
      `${(cx + dx * out * 0.72 - dy * aside).toFixed(1)} ${(cy + dy * out + dx * aside).toFixed(1)}`;
    // A wedge 4 wide at the hub and 1.4 at the tip. Its inner end is left open, which does not
    // show because the hub is painted over it.
    return `M${point(3, 2)}L${point(18.5, 0.7)}L${point(18.5, -0.7)}L${point(3, -2)}`;
  }).join('');

/** A wheel seen a little from the front, so that the tread shows at its right. */
const wheel = (x: number, hubX: number, hub: number): Shape[] => {
  // `hub` scales the hub alone, not the tyre: 1 gives radii of 6.3 and 8.65, and 0.8 gives 5.04
  // and 6.92.
  const [rx, ry] = [6.3 * hub, 8.65 * hub];
  // Spokes come before the tyre, which hides their tips, and the hub comes last over their inner
  // ends. The tyre is two ovals in one path, and the evenodd rule leaves the inner one open so
  // that the spokes show through. That oval sits 3.8 further left, so the black is about 7 wide on
  // the left and 15 on the right, where the tread shows. The ellipse before the spokes is the far
  // side of the hub.
  return [
    { ellipse: [hubX + 4.9, 103.8, rx, ry], fill: TYRE },
    line(spokes(hubX, 103.4), LIGHT, 0.3),
    {
      path: oval(x, 103.8, 21.55, 23.9) + oval(x - 3.8, 103.9, 10.45, 14),
      fill: TYRE,
      fillRule: 'evenodd',
    },
    line(oval(x - 2.4, 103.3, 14.3, 17.7), LIGHT, 0.2),
    { ellipse: [hubX + 1.9, 103.8, rx, ry], fill: TYRE },
    { ellipse: [hubX + 1.2, 103.8, rx, ry], fill: STEEL },
    {
      path: `M${hubX + 1.2 - rx * 0.7} 101a${rx * 0.8} ${ry * 0.75} 0 0 1 ${rx * 1.4} 0a${rx} ${ry} 0 0 0 ${-rx * 1.4} 0z`,
      fill: LIGHT,
    },
    { ellipse: [hubX + 1.6, 104.3, 2.8 * hub, 4.2 * hub], fill: TYRE },
    line(oval(hubX + 1.2, 104.1, 2.8 * hub, 4.2 * hub), LIGHT, 0.2),
  ];
};

/** A telescopic leg of the fork, raked forward; the other one stands beside it. */
const forkLeg = (x: number, dark: string): Shape => ({
  transform: `translate(${x} 0)`,
  group: [
    { path: 'M120.3 58.8H124L139 107.9H134.6z', fill: dark },
    { path: 'M124.1 72.6H128L131.5 85.3H127.7z', fill: LIGHT },
    { path: 'M126.4 72.6H128L131.5 85.3H129.8z', fill: STEEL },
    {
      path: 'M130.6 85.5L135 85.3L141 105.5Q141.4 108.2 138.6 108.4Q135.6 108.8 134.7 106z',
      fill: dark,
    },
    { path: 'M121.2 60L122 60L136 106L135.2 106z', fill: LIGHT },
    {
      path: 'M119.8 58.8h4.4l.8 2.8h-4.4zM123.2 71.3h4.4l.8 2.6h-4.4zM127 84.2h4.6l.8 2.6h-4.6z',
      fill: dark,
    },
    line('M137.6 103.4h.1M139 104.9h.1M138.2 106.5h.1M136.6 105.4h.1', LIGHT, 0.7),
  ],
});

/** A grip with its lever, rising to the right. */
const handlebarEnd = (x: number, y: number, dark: string): Shape => ({
  transform: `translate(${x} ${y})`,
  group: [
    line('M-1.5 7.6Q4 5.6 11 4.4', LIGHT, 0.9),
    line('M-3 5.9L0 4.4', STEEL, 3),
    line('M0 4.6L9.4 -.3', dark, 3),
    line('M.6 3.6L8.8 -.7', STEEL, 0.7),
    line('M9.9 -1.6L10.7 0', LIGHT, 1.2),
  ],
});

/** The engine between the wheels, with its cylinder, cooling fins and side cover. */
const engine = (dark: string): Shape[] => [
  {
    path: 'M62 84.2L116 83.8Q113 94 107.5 103Q106.4 106 103 106.2L61 105.2Q55.5 104 55.4 98L58 90z',
    fill: dark,
  },
  line('M62.4 85L70.6 90.9M114.6 85.4Q112 94.5 107 102.6', LIGHT),
  line('M74 90L84 85.4L79.2 96.6', LIGHT, 1.5),
  line(
    [0, 1, 2, 3, 4]
      .map((i) => `M${95.4 - i * 0.7} ${84.9 + i * 1.75}h7M${87.4 - i * 0.7} ${84.9 + i * 1.75}h7`)
      .join(''),
    STEEL,
    0.8,
  ),
  { rect: [70.6, 92, 4.9, 1.2, 0.4], fill: LIGHT },
  { rect: [70.6, 94, 4.9, 1.2, 0.4], fill: LIGHT },
  { rect: [70.6, 96, 4.9, 1.2, 0.4], fill: LIGHT },
  { rect: [70.6, 98, 4.9, 1.2, 0.4], fill: LIGHT },
  { rect: [70.6, 100, 4.9, 1.2, 0.4], fill: LIGHT },
  { rect: [70.6, 102, 4.9, 1.2, 0.4], fill: LIGHT },
  { ellipse: [94.7, 99.8, 8.2, 6.3], fill: dark },
  line(
    'M93 94.9h6M93 96.3h8M94 97.7h8.2M94 99.1h8.6M94 100.5h8.5M94 101.9h8M93 103.3h7M93 104.7h4.6',
    LIGHT,
    0.5,
  ),
  { ellipse: [89.5, 99.8, 8.2, 6.3], fill: STEEL },
  line(oval(89.5, 99.8, 8.2, 6.3), LIGHT, 0.35),
  { path: 'M82.6 102.8a8.2 6.3 0 0 0 13.8 0a10 6 0 0 1 -13.8 0z', fill: dark },
  { path: 'M83 97.2q2-3 5.4-2.7q-3.6 1-5.4 2.7z', fill: LIGHT },
  { ellipse: [88, 99.6, 2, 1.7], fill: dark },
];

/** A tube of the frame from the steering head around the engine to the rear hub. */
const RAIL =
  'M125 73L106.2 106.6Q105.2 108.4 103 108.3L54.5 106.3Q52.4 106 52.4 103.5V98.5Q52.4 97 53.6 96L86 81.2';

/**
 * The order gives the depth, so paired parts are kept apart on purpose. One fork leg and grip come
 * before the front wheel, the others near the end, after wheel and tank; the wheel thus stands
 * between the legs. RAIL is used twice as well: once behind the engine, then again in front of it,
 * shifted by 9.4 to the left and with a short piece added at the steering head. The rear wheel
 * lies under its mudguard, engine and exhaust. A new part belongs where its depth is, not at the
 * end.
 */
const drawn = (dark: string): Shape[] => [
  // Stand and the posts that hold the tank
  line('M76 107.5L82.6 126.8H84M87.8 107.5L94.4 126.8H95.8', dark, 1.8),
  line('M77 108.5L82.8 125.5M88.8 108.5L94.6 125.5', LIGHT, 0.4),
  line('M79.4 116.8L90.4 116.4', dark, 1),
  { path: 'M87.3 80h1.4v4.5h-1.4zM102.7 80h1.4v4.5h-1.4zM114.7 77.3h1.4v7.2h-1.4z', fill: dark },
  line(RAIL, dark, 1.5),
  ...wheel(47.55, 41.5, 1),
  {
    path: 'M35.3 80.2C46 77.4 57 79.8 63.4 87C67.6 92 69.8 98 69.9 104.3L66.4 103.8C65.6 97.6 62.4 91.6 57.6 87.2C51.4 82 43 80.4 35.3 80.2z',
    fill: PAINT,
  },
  {
    path: 'M38.9 79.9C47.6 78.6 57.4 81.4 62.9 88C66.6 92.4 69 98 69.3 103.4C67.6 97.6 65 92.6 61 88.6C55 82.6 47 80.4 38.9 79.9z',
    fill: LIGHT,
  },
  ...engine(dark),
  { transform: 'translate(-9.4 -.5)', group: [line(`${RAIL}M125 73L131.5 72.6`, dark, 1.6)] },
  line('M62.5 87.3L66 107', dark, 1.6),
  { path: 'M103 104.4L110.4 84.8H111.4L105.2 102.4z', fill: LIGHT },
  // Side panel
  { path: 'M55.4 98.2L70.6 90.9V104.7L55.4 103.8z', fill: PAINT },
  line('M55.4 98.2L70.6 90.9V104.7L55.4 103.8z', LIGHT, 0.3),
  { ellipse: [57.4, 100.4, 0.9, 1.75], fill: dark },
  { ellipse: [61.7, 99.4, 1.05, 2], fill: dark },
  { ellipse: [66.6, 98, 1.3, 2.5], fill: dark },
  // Exhaust
  line(
    'M100.2 101Q107.6 100.6 107.6 105.4Q107.6 110.6 103 111.2C94 115.4 84 116.4 72 113.6',
    PAINT,
    2.2,
  ),
  { path: 'M75 108.9V114.8Q62 116 47 113.9L36 110.9Q36 109.2 38 109L47 108z', fill: PAINT },
  { path: 'M74.4 109.4V111.6L47 110.9L38 110L47 108.6z', fill: LIGHT },
  { ellipse: [38.4, 110.5, 2.3, 1], fill: dark },
  { path: 'M46.8 108h.9v6h-.9zM66.3 108.6h.9v6.8h-.9z', fill: dark },
  // Seat
  { path: 'M67.9 77L81.9 76.8V81.2L70 81.7z', fill: dark },
  {
    path: 'M44.3 71.4Q44.4 69 47.2 69.2L60 70.2Q72 70.8 79.5 73.2V78.2Q74 81.5 68 81.5Q60 80.6 55 77.4Q46 76.6 44.6 74.6z',
    fill: dark,
  },
  line('M45.6 72.8Q60 72.6 68 75.2Q74 76.4 78.6 75.2M60 71.2L58.6 77.6M68 72L67.4 78.8', LIGHT),
  handlebarEnd(124, 54.1, dark),
  forkLeg(0, dark),
  ...wheel(138.45, 131.4, 0.8),
  {
    path: 'M115.7 101.6C115.6 92 119.6 82.6 128.4 79.2C133.4 77.4 139 77.4 143.3 78.1C143.6 80.4 142 82.2 139.6 82.6C128 82.4 119.6 89.4 117.8 101z',
    fill: PAINT,
  },
  {
    path: 'M116.2 100.4C116.4 91 120.4 83 129 79.8L132.8 79.2C123.6 83.4 118.4 90.4 117.2 100.6z',
    fill: LIGHT,
  },
  {
    path: 'M137.1 78.6Q140.6 78 143.5 78.4Q143.6 81.8 139.4 82.8Q139 80.4 137.1 78.6z',
    fill: TYRE,
  },
  // Filler cap, headlamp
  { path: 'M102.5 61.1Q103 58.4 108.6 58.3Q114 58.4 114.6 61.1z', fill: dark },
  { path: 'M104.6 59.8Q108.6 58.6 112.6 59.8L112.2 60.6H105z', fill: STEEL },
  {
    path: 'M125.6 57.8Q130.5 58.8 130.4 65Q130.2 71.4 125.2 72Q117.8 71.2 117.8 64.8Q118 58.6 125.6 57.8z',
    fill: LIGHT,
  },
  {
    path: 'M123 58.4Q118 59.8 117.8 64.8Q118 70.4 123 71.7Q120.8 68.4 121 64.8Q121 61 123 58.4z',
    fill: STEEL,
  },
  { ellipse: [126.9, 65, 3.4, 6.2], fill: dark },
  { ellipse: [127.2, 65, 2.7, 5.3], fill: LIGHT },
  { ellipse: [127.5, 65.4, 1.8, 3.8], fill: STEEL },
  { ellipse: [126.8, 63.4, 0.7, 1.2], fill: LIGHT },
  // Tank
  { path: 'M100.2 64L117 61.1L119.6 72Q119 79.6 112 80.8L100 80z', fill: dark },
  {
    path: 'M76.4 75.6C79 71.6 85 66.4 92 62.8C99 59.6 109 58.6 114 61.2C119.6 64.4 118.8 74.6 113 78.2C106 81.6 88 81.8 80 80.6Q76 79.4 76.4 75.6z',
    fill: LIGHT,
  },
  {
    path: 'M114 61.2C119.6 64.4 118.8 74.6 113 78.2C106 81.6 88 81.8 80 80.6C92 80.4 103 79 108.4 75.4C112.6 72.2 114.6 66 114 61.2z',
    fill: STEEL,
  },
  line('M81 79.6C93 80 105 78.6 109.4 76.4C114 73.6 116.4 67 114.6 62.4', dark, 0.25),
  { path: 'M84.7 69.4C89 65.4 95.4 62.8 102 62.8C96 64.6 91 67.4 87.6 69.2z', fill: dark },
  forkLeg(-6.3, dark),
  // Handlebar with the cable of its brake
  line('M109.6 62L121.4 57.6M118.6 61.6L119 71', dark, 2.8),
  handlebarEnd(101.2, 61.4, dark),
  line('M116.5 61.5C121 74 123 88 132.7 103.4', dark, 0.4),
];

/**
 * A classic motorcycle from the right, standing on its centre stand: 134 wide and 74.7 high, with
 * its upper left corner at a place. Frame, engine and seat are dark.
 */
export const motorcycle = (x: number, y: number, scale: number, dark = '#1A2E33'): Shape =>
  at(x - 26 * scale, y - 53 * scale, scale, drawn(dark));
