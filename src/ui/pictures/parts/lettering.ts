/*
 * Writes text as one path of pen strokes instead of using a font. `lettering` looks up each sign,
 * lets `moved` shift its strokes by the width written so far, and joins the results. `moved`
 * relies on FROM_LEFT to know which numbers are horizontal. The table must therefore keep to
 * absolute commands in capitals, with single spaces between numbers, and a new command with
 * horizontal numbers needs an entry in FROM_LEFT. Size, turn and alignment are left to the
 * transform.
 */
import type { Paint, Shape } from '../shapes';

/**
 * The bowl shared by several small letters, from 2 to 7 down. It takes two arcs, since an arc that
 * ends where it starts draws nothing. It opens with its own M, so it can follow any other stroke.
 */
const O = 'M0 4.5A2 2.5 0 1 1 4 4.5A2 2.5 0 1 1 0 4.5';
/**
 * Joins a stem at the left and ends on the line at 3.8, the width of the letters that use it.
 */
const ARCH = 'M0 4A1.9 2 0 0 1 3.8 4V7';

/**
 * Letters as a pen writes them: 7 high from the top of capitals to the line, with their widths. In
 * pictures they are drawn, so that they look the same on every phone.
 */
const LETTERS: Readonly<Record<string, readonly [width: number, strokes: string]>> = {
  a: [4, `M4 2V7${O}`],
  b: [4, `M0 0V7${O}`],
  c: [3.5, 'M3.5 2.9A2 2.5 0 1 0 3.5 6.1'],
  d: [4, `M4 0V7${O}`],
  e: [4, 'M0 4.5H4A2 2.5 0 1 0 3.4 6.2'],
  f: [2.6, 'M2.8 .1Q1.1 -.1 1.1 1.8V7M0 2H2.6'],
  g: [4, `M4 2V7A2 2 0 0 1 .4 8.1${O}`],
  h: [3.8, `M0 0V7${ARCH}`],
  i: [0, 'M0 2.1V7M0 0V.01'],
  j: [0.6, 'M.6 2.1V7.6Q.6 9 -.8 9M.6 0V.01'],
  k: [3.5, 'M0 0V7M3.3 2L0 5M1.1 4L3.5 7'],
  l: [0, 'M0 0V7'],
  m: [6, 'M0 2V7M0 3.8A1.5 1.8 0 0 1 3 3.8V7M3 3.8A1.5 1.8 0 0 1 6 3.8V7'],
  n: [3.8, `M0 2V7${ARCH}`],
  o: [4, O],
  p: [4, `M0 2V9${O}`],
  q: [4, `M4 2V9${O}`],
  r: [2.2, 'M0 2V7M0 4.2Q.2 2 2.2 2.1'],
  s: [
    3.3,
    'M3.1 2.7Q2.6 2 1.6 2Q.1 2 .1 3.2Q.1 4.2 1.7 4.5Q3.3 4.8 3.3 5.8Q3.3 7 1.7 7Q.6 7 0 6.2',
  ],
  t: [2.7, 'M1.1 .4V5.5Q1.1 7.1 2.7 6.9M0 2H2.6'],
  u: [3.8, 'M0 2V5A1.9 2 0 0 0 3.8 5M3.8 2V7'],
  v: [3.8, 'M0 2L1.9 7L3.8 2'],
  w: [6, 'M0 2L1.5 7L3 2.4L4.5 7L6 2'],
  x: [3.5, 'M0 2L3.5 7M3.5 2L0 7'],
  y: [3.8, 'M0 2L2 6.8M3.8 2L1.5 8.2Q1.2 9 0 9'],
  z: [3.4, 'M0 2H3.3L0 7H3.4'],
  A: [5.2, 'M0 7L2.6 0L5.2 7M.9 4.7H4.3'],
  B: [4.2, 'M0 0V7H2.4A1.8 1.8 0 0 0 2.4 3.4H0M0 0H2.2A1.7 1.7 0 0 1 2.2 3.4'],
  C: [5, 'M5 1.3A3 3.5 0 1 0 5 5.7'],
  D: [5, 'M0 0V7H1.8A3.2 3.5 0 0 0 1.8 0H0'],
  E: [3.8, 'M3.8 0H0V7H3.8M0 3.4H3.4'],
  F: [3.7, 'M3.7 0H0V7M0 3.4H3.3'],
  G: [5.4, 'M5 1.3A3 3.5 0 1 0 5.4 4H3.2'],
  H: [4.6, 'M0 0V7M4.6 0V7M0 3.4H4.6'],
  I: [0, 'M0 0V7'],
  J: [2.6, 'M2.6 0V5Q2.6 7 .9 7Q0 7 -.2 6.3'],
  K: [4.4, 'M0 0V7M4.2 0L0 4.2M1.6 2.8L4.4 7'],
  L: [3.5, 'M0 0V7H3.5'],
  M: [5.8, 'M0 7V0L2.9 4.6L5.8 0V7'],
  N: [4.6, 'M0 7V0L4.6 7V0'],
  O: [5.8, 'M0 3.5A2.9 3.5 0 1 1 5.8 3.5A2.9 3.5 0 1 1 0 3.5'],
  P: [4.3, 'M0 7V0H2.3A2 2 0 0 1 2.3 4H0'],
  Q: [5.8, 'M0 3.5A2.9 3.5 0 1 1 5.8 3.5A2.9 3.5 0 1 1 0 3.5M3.6 5L5.8 7.3'],
  R: [4.4, 'M0 7V0H2.3A2 2 0 0 1 2.3 4H0M2 4L4.4 7'],
  S: [4.3, 'M4 1Q3.2 0 2.1 0Q.3 0 .3 1.8Q.3 3 2.1 3.4Q4.3 3.8 4.3 5.2Q4.3 7 2.1 7Q.8 7 0 5.8'],
  T: [4.8, 'M0 0H4.8M2.4 0V7'],
  U: [4.6, 'M0 0V4.6A2.3 2.4 0 0 0 4.6 4.6V0'],
  V: [5, 'M0 0L2.5 7L5 0'],
  W: [7.2, 'M0 0L1.8 7L3.6 1L5.4 7L7.2 0'],
  X: [4.6, 'M0 0L4.6 7M4.6 0L0 7'],
  Y: [4.8, 'M0 0L2.4 3.7L4.8 0M2.4 3.7V7'],
  Z: [4.4, 'M0 0H4.3L0 7H4.4'],
  0: [4.2, 'M0 3.5A2.1 3.5 0 1 1 4.2 3.5A2.1 3.5 0 1 1 0 3.5'],
  1: [1.8, 'M0 1.3L1.8 0V7'],
  2: [4.1, 'M.1 1.8Q.2 0 2 0Q4 0 4 1.9Q4 3 2.8 4.2L0 7H4.1'],
  3: [4, 'M.2 .8Q.9 0 2 0Q3.8 0 3.8 1.7Q3.8 3.3 1.6 3.3Q4 3.4 4 5.1Q4 7 2 7Q.6 7 0 6'],
  4: [4.2, 'M3 7V0L0 4.9H4.2'],
  5: [4, 'M3.7 0H.6L.3 3.2Q1 2.6 2 2.6Q4 2.6 4 4.8Q4 7 1.9 7Q.6 7 0 6'],
  6: [4, 'M3.2 0Q.1 1.6 0 4.8A2 2.2 0 1 0 4 4.8A2 2.2 0 1 0 0 4.8'],
  7: [4, 'M0 0H4L1.4 7'],
  8: [
    4,
    'M.4 1.6A1.6 1.6 0 1 1 3.6 1.6A1.6 1.6 0 1 1 .4 1.6M0 5.1A2 1.9 0 1 1 4 5.1A2 1.9 0 1 1 0 5.1',
  ],
  9: [4, 'M.8 7Q3.9 5.4 4 2.2A2 2.2 0 1 0 0 2.2A2 2.2 0 1 0 4 2.2'],
  '.': [0, 'M0 7V6.99'],
  ',': [0.3, 'M.3 6.8L-.2 8.2'],
  ':': [0, 'M0 3V2.99M0 7V6.99'],
  '!': [0, 'M0 0V4.8M0 7V6.99'],
  '?': [3.4, 'M0 1.4Q.3 0 1.7 0Q3.4 0 3.4 1.7Q3.4 2.7 2.5 3.3Q1.7 3.9 1.7 4.9M1.7 7V6.99'],
  '-': [2, 'M0 4H2'],
  '/': [2.6, 'M0 7.6L2.6 -.4'],
  "'": [0, 'M0 0V1.6'],
  '%': [
    5.6,
    'M0 1.4A1.2 1.4 0 1 1 2.4 1.4A1.2 1.4 0 1 1 0 1.4M3.2 5.6A1.2 1.4 0 1 1 5.6 5.6A1.2 1.4 0 1 1 3.2 5.6M4.6 0L1 7',
  ],
  '+': [3.6, 'M0 4H3.6M1.8 2.2V5.8'],
  ' ': [1.2, ''],
};

/** Which numbers of a command are places from the left. */
const FROM_LEFT: Readonly<Record<string, readonly number[]>> = {
  M: [0],
  L: [0],
  H: [0],
  Q: [0, 2],
  A: [5],
};

/**
 * Shifts strokes to the right: "M0 2L3.5 7" by 5.4 becomes "M5.4 2L8.9 7". Commands not in
 * FROM_LEFT, such as V, keep their numbers.
 */
const moved = (strokes: string, by: number) =>
  strokes.replace(/([A-Z])([^A-Z]*)/g, (_, command: string, numbers: string) => {
    // Places are counted from 0. In "A2 2.5 0 1 1 4 4.5" place 5 is the 4 where the arc ends, so
    // the two flags before it must stay separate numbers.
    const places = numbers.split(' ').map(Number);
    for (const place of FROM_LEFT[command] ?? []) {
      // Rounding keeps the path short and free of long fractions. Each number is off by at most
      // 0.05, and this does not add up, because the running width is not rounded.
      places[place] = Math.round((places[place]! + by) * 10) / 10;
    }
    return command + places.join(' ');
  });

interface Writing {
  /** The height of its capitals. */
  size: number;
  /**
   * When left out, the stroke is undefined and nodesOf writes no stroke attribute.
   */
  color?: Paint;
  /** How thick the pen is; 1 is a plain text, 1.6 a bold one. */
  weight?: number;
  /** Which part of the text stands at its place. */
  align?: 'left' | 'middle' | 'right';
  /** In degrees, around its place. */
  turn?: number;
}

/** A line of text with its upper left corner, or the middle of its upper edge, at a place. */
export function lettering(
  x: number,
  y: number,
  text: string,
  { size, color, weight = 1, align = 'left', turn = 0 }: Writing,
): Shape {
  // A thicker pen spreads into the space between letters, so the gap grows with it: 1.9 for weight
  // 1 and 2.38 for weight 1.6.
  const gap = 1.1 + weight * 0.8;
  let width = 0;
  let path = '';
  for (const sign of text) {
    // A sign that the table lacks is written as a question mark.
    const [wide, strokes] = LETTERS[sign] ?? LETTERS['?']!;
    path += moved(strokes, width);
    width += wide + gap;
  }
  // No gap follows the last sign, or centred and right-aligned text would stand too far left. "Hi"
  // at weight 1 is 4.6 + 1.9 + 0 = 6.5 wide.
  width -= gap;
  const start = { left: 0, middle: -width / 2, right: -width }[align];
  const turned = turn ? ` rotate(${turn})` : '';
  // Transforms apply from right to left: the text is first aligned in units of the table, then
  // scaled, turned and placed. The pen scales too, so weight 1 at size 14 is 2 thick.
  return {
    path,
    stroke: color,
    strokeWidth: weight,
    strokeLinecap: 'round',
    strokeLinejoin: 'round',
    transform: `translate(${x} ${y})${turned} scale(${size / 7}) translate(${start.toFixed(1)} 0)`,
  };
}
