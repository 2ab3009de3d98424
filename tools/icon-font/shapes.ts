import type { Recipe } from './recipe';

const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;

const box = (x: number, y: number, width: number, height: number, r: number) =>
  `M${x + r} ${y}h${width - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${height - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}` +
  `h${2 * r - width}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - height}a${r} ${r} 0 0 1 ${r} ${-r}Z`;

/** Dots that grow towards the middle of a square of five by five. */
const heat = [-2, -1, 0, 1, 2].flatMap((x) =>
  [-2, -1, 0, 1, 2].map((y) => circle(12 + 4.4 * x, 12 + 4.4 * y, 2.1 - 0.45 * Math.hypot(x, y))),
);

/** What the icon sets lack: our own marks and the parts that several glyphs share. */
export const shapes: Record<string, Recipe> = {
  disc: { fill: circle(12, 12, 10) },
  ring: { line: circle(12, 12, 9) },
  tile: { fill: box(2, 2, 20, 20, 5) },
  card: { fill: box(2, 4, 20, 16, 2.5) },
  plate: { fill: box(1.5, 6, 21, 12, 2.5) },

  // The service's mark: a map pin that holds a T, whose stem runs down to the place itself.
  pin: {
    fill: 'M12 23C9 20.6 3.5 15.6 3.5 9.5C3.5 4.8 7.3 1 12 1C16.7 1 20.5 4.8 20.5 9.5C20.5 15.6 15 20.6 12 23Z',
  },
  letterT: { line: 'M8 7.6h8M12 7.6v7.9', width: 2.6 },
  mark: ['pin', { use: 'letterT', cut: true }],
  tracker: [
    { fill: box(3, 2, 18, 15, 3) },
    { line: 'M8 17v5M12 17v5M16 17v5', width: 1.8 },
    { use: 'letterT', at: [12, 9.6], size: 0.95, cut: true },
  ],
  waves: {
    line: 'M5.8 5.5a9 9 0 0 0 0 13M2.4 3a13 13 0 0 0 0 18M18.2 5.5a9 9 0 0 1 0 13M21.6 3a13 13 0 0 1 0 18',
    width: 1.9,
  },

  // Things
  phone: [
    { fill: box(5, 1.5, 14, 21, 3) },
    { fill: box(7, 4.5, 10, 13.5, 0.8), cut: true },
    { line: 'M11 20.2h2', width: 1.4, cut: true },
  ],
  autorickshaw: ['electric-rickshaw', { fill: 'M0 17.6h24V24H0Z', cut: true }],
  car: 'mdi:car-side',
  compactCamera: [
    { fill: box(2, 6, 20, 14, 2.5) },
    { fill: 'M5 3.5h5a1 1 0 0 1 1 1V7H4V4.5a1 1 0 0 1 1-1Z' },
    { fill: circle(13, 13, 4.4), cut: true },
    { fill: circle(13, 13, 2.4) },
    { line: 'M5 9.5h1', width: 1.8, cut: true },
  ],
  jerrycan: ['mdi:fuel', { fill: box(6.6, 8, 11.6, 12, 0.5) }],
  tank: [
    { line: box(3, 3, 13, 18, 3) },
    { fill: 'M5.5 12.5c1.4-1.3 2.8-1.3 4 0s2.6 1.3 4 0V17.5a1 1 0 0 1-1 1h-6a1 1 0 0 1-1-1Z' },
    { line: 'M21 5v14M19.2 6.5L21 4.7l1.8 1.8M19.2 17.5l1.8 1.8l1.8-1.8', width: 1.6 },
  ],
  speedLimit: [
    { line: circle(12, 12, 9.5), width: 2.6 },
    {
      line: `${box(7.2, 8.4, 3.6, 3.6, 1.6)}${box(7.2, 12, 3.6, 3.8, 1.6)}${box(13.4, 8.4, 3.6, 7.4, 1.7)}`,
      width: 1.6,
    },
  ],
  uprightDial: [
    'speed',
    { line: 'M12 15l5-6', width: 4.4 },
    { fill: 'M11.1 7a.9.9 0 0 1 1.8 0l1.3 7.3a2.2 2.2 0 1 1-4.4 0Z', cut: true },
  ],
  closedLock: ['lock', { fill: circle(12, 15, 2.5) }],
  openLock: ['lock-open', { fill: circle(12, 15, 2.5) }],
  heat: { fill: heat.join('') },
  co2Letters: {
    line: 'M7 8.5A2.5 2.5 0 0 0 2.2 9.5v5A2.5 2.5 0 0 0 7 15.5M10.5 9.5a2.4 2.4 0 0 1 4.8 0v5a2.4 2.4 0 0 1-4.8 0ZM18.6 14.5a1.5 1.5 0 1 1 2.9.6L18.6 19H22',
    width: 2.3,
  },
  ride: [
    { line: 'M5 5.5h10.5a3.25 3.25 0 0 1 0 6.5h-7a3.25 3.25 0 0 0 0 6.5H19' },
    { line: 'M5 5.5h.01M19 18.5h.01', width: 6.5 },
  ],
  riderFromBehind: [
    { fill: circle(12, 3.6, 2.8) },
    {
      fill: 'M6.5 9.5a2.2 2.2 0 0 1 2.2-2.2h6.6a2.2 2.2 0 0 1 2.2 2.2c0 3-1 6-3 7h-5c-2-1-3-4-3-7Z',
    },
    { fill: box(10.2, 13, 3.6, 9.5, 1.8), gap: 1.1 },
  ],

  // Signs that stay clear at half size
  bigPlus: { line: 'M12 4v16M4 12h16', width: 4.2 },
  bigShare: [
    { line: 'M6 12L18 5.5M6 12l12 6.5', width: 3 },
    { fill: circle(6, 12, 4.2) + circle(18, 5, 4.2) + circle(18, 19, 4.2) },
  ],
  record: ['disc', { line: circle(12, 12, 6.3), width: 2.6, cut: true }],
  faster: { line: 'M4 5l7 7l-7 7M13 5l7 7l-7 7', width: 4 },
  halt: [{ fill: 'M8 2h8l6 6v8l-6 6H8l-6-6V8Z' }, { line: 'M8 12h8', width: 3.4, cut: true }],
  bend: { line: 'M5 21v-8a5 5 0 0 1 5-5h9M14.5 3l5 5l-5 5', width: 4 },

  // Arrow heads for places where a glyph is only a few points high
  chevron: { line: 'M4 8.5l8 7.5l8-7.5', width: 3 },
  caret: {
    fill: 'M3.2 7.5h17.6c1 0 1.5 1.2.8 1.9l-8.5 8.2c-.6.6-1.6.6-2.2 0L2.4 9.4c-.7-.7-.2-1.9.8-1.9Z',
  },
};
